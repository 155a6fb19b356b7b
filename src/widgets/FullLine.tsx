import './FullLine.css'
import { useLayoutEffect, useRef } from 'preact/hooks'

const ceiling = 168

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
  useLayoutEffect(() => {
    const adjust = () => {
      if (!line.current || !text.current) return
      const size = Number.parseFloat(getComputedStyle(line.current).fontSize)
      const perPixel = text.current.offsetWidth / size
      line.current.style.fontSize = `${Math.min(ceiling, line.current.clientWidth / perPixel)}px`
    }
    adjust()
    const observer = new ResizeObserver(adjust)
    for (const element of [line.current, text.current]) if (element) observer.observe(element)
    return () => observer.disconnect()
  }, [])
  return (
    <span ref={line} class={isNarrow ? 'full-line narrow' : 'full-line'}>
      <span ref={text}>{children}</span>
    </span>
  )
}
