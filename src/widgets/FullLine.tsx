import './FullLine.css'
import { useLayoutEffect, useRef } from 'preact/hooks'

const ceiling = 168

/** How much of its size the typeface leaves empty before a letter; on the right, the narrow spacing makes up for it. */
function spaceBefore(text: string): number {
  if (text.startsWith('1')) return 0.1
  return /^[BDEFHIKLMNPRU]/.test(text) ? 0.08 : 0.045
}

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
  const indent = spaceBefore(children)
  useLayoutEffect(() => {
    const adjust = () => {
      if (!line.current || !text.current) return
      const size = Number.parseFloat(getComputedStyle(line.current).fontSize)
      const widthPerSize = text.current.offsetWidth / size - indent
      line.current.style.fontSize = `${Math.min(ceiling, line.current.clientWidth / widthPerSize)}px`
    }
    adjust()
    const observer = new ResizeObserver(adjust)
    for (const element of [line.current, text.current]) if (element) observer.observe(element)
    return () => observer.disconnect()
  }, [indent])
  return (
    <span ref={line} class={isNarrow ? 'full-line narrow' : 'full-line'}>
      <span ref={text} style={{ marginLeft: `${-indent}em` }}>
        {children}
      </span>
    </span>
  )
}
