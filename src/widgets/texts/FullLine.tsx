import './FullLine.css'
import { useLayoutEffect, useRef } from 'preact/hooks'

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

/** The widths of texts that were measured, in parts of their size: a screen that comes again need not be laid out for them. */
const widths = new Map<string, number>()

/** The one thing of a screen, as large as the space between the margins allows. */
export function FullLine({ children, isNarrow = false }: FullLineProps) {
  const line = useRef<HTMLSpanElement>(null)
  const text = useRef<HTMLSpanElement>(null)
  const before = spaceBefore(children[0])
  const after = spaceAfter(children.at(-1))
  const name = `${children} ${isNarrow}`
  useLayoutEffect(() => {
    const measure = () => {
      if (!line.current || !text.current) return
      const { style } = line.current
      // At one fixed size: the outcome must not depend on the one before.
      Object.assign(style, { fontSize: '100px', wordSpacing: '-0.08em' })
      const { letterSpacing } = getComputedStyle(line.current)
      const width = (text.current.offsetWidth - Number.parseFloat(letterSpacing)) / 100 - before - after
      Object.assign(style, { fontSize: '', wordSpacing: '' })
      style.setProperty('--width', String(width))
      if (document.fonts.status === 'loaded') widths.set(name, width)
    }
    if (!widths.has(name)) measure()
    document.fonts.addEventListener('loadingdone', measure)
    return () => document.fonts.removeEventListener('loadingdone', measure)
  }, [name])
  return (
    <span class={isNarrow ? 'full-line narrow' : 'full-line'}>
      <span ref={line} style={{ '--width': widths.get(name), '--gaps': children.split(' ').length - 1 || 1 }}>
        <span ref={text} style={{ marginLeft: `${-before}em` }}>
          {children}
        </span>
      </span>
    </span>
  )
}
