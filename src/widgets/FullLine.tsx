import './FullLine.css'
import { useLayoutEffect, useRef } from 'preact/hooks'

const ceiling = 168

/** The empty space that the typeface leaves before a letter and after it, in parts of its size. */
export const spaceBefore = (letter = '') =>
  ({ '1': 0.1, '€': 0.005 })[letter] ?? (/[BDEFHIKLMNPRU]/.test(letter) ? 0.08 : 0.045)
export const spaceAfter = (letter = '') => ({ '1': 0.065, '4': 0.012, '7': 0.027 })[letter] ?? 0.042

interface FullLineProps {
  /** A word or a figure; a screen has one at most. */
  readonly children: string
  /** For a score with two digits on one side. */
  readonly isNarrow?: boolean
}

/** The one thing of a screen, as large as the space between the margins allows. */
export function FullLine({ children, isNarrow }: FullLineProps) {
  const line = useRef<HTMLSpanElement>(null)
  const text = useRef<HTMLSpanElement>(null)
  const before = spaceBefore(children[0])
  const after = spaceAfter(children.at(-1))
  useLayoutEffect(() => {
    const adjust = () => {
      if (!line.current || !text.current) return
      const { style, clientWidth } = line.current
      // Measured at one fixed size: the outcome must not depend on the one before.
      style.fontSize = '100px'
      style.wordSpacing = ''
      const { letterSpacing } = getComputedStyle(line.current)
      const widthPerSize = (text.current.offsetWidth - Number.parseFloat(letterSpacing)) / 100 - before - after
      const size = Math.min(ceiling, clientWidth / widthPerSize)
      style.fontSize = `${size}px`
      // On a wide screen the words of a short line move apart instead, so that it still meets both margins.
      const gaps = children.split(' ').length - 1
      const rest = clientWidth - widthPerSize * size
      if (gaps > 0 && rest > 1) style.wordSpacing = `calc(-0.08em + ${rest / gaps}px)`
    }
    adjust()
    const observer = new ResizeObserver(adjust)
    for (const element of [line.current, text.current]) if (element) observer.observe(element)
    return () => observer.disconnect()
  }, [children])
  return (
    <span ref={line} class={isNarrow ? 'full-line narrow' : 'full-line'}>
      <span ref={text} style={{ marginLeft: `${-before}em` }}>
        {children}
      </span>
    </span>
  )
}
