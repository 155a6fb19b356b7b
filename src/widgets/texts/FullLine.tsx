import './FullLine.css'
import { useLayoutEffect, useRef } from 'preact/hooks'

/** The empty space that the typeface leaves before a letter and after it, in parts of its size. */
export const spaceBefore = (letter = '') =>
  ({ '1': 0.1, '€': 0.005 })[letter] ?? (/[BDEFHIKLMNPRU]/.test(letter) ? 0.08 : 0.045)
export const spaceAfter = (letter = '') =>
  ({ '1': 0.065, '4': 0.012, '7': 0.027, g: 0, r: 0.01, v: 0.005, y: 0.005, z: 0.03 })[letter] ?? 0.042

/** In pixels. */
const sampleSize = 100

/** Of a letter that was not measured yet, in parts of its size: rather too much, or the line would widen the page. */
const usualWidth = 0.65

interface FullLineProps {
  /** A word or a figure; a screen has one at most. */
  readonly children: string
  /** For a score with two digits on one side. */
  readonly isNarrow?: boolean
}

/** The widths of texts that were measured, in parts of their size: a screen that comes again need not be laid out twice. */
const widths = new Map<string, number>()

/** The one thing of a screen, as large as the space between the margins allows. */
export function FullLine({ children, isNarrow = false }: FullLineProps) {
  const line = useRef<HTMLSpanElement>(null)
  const sample = useRef<HTMLSpanElement>(null)
  const before = spaceBefore(children[0])
  const after = spaceAfter(children.at(-1))
  const name = `${children} ${isNarrow}`
  useLayoutEffect(() => {
    // Styles and letters may come later than the text. Either changes the sample's size, and no event tells of both.
    const observer = new ResizeObserver(([seen]) => {
      const size = seen?.borderBoxSize[0]?.inlineSize
      if (!size) return
      const width = size / sampleSize - before - after
      widths.set(name, width)
      line.current?.style.setProperty('--width', String(width))
    })
    if (sample.current) observer.observe(sample.current)
    return () => observer.disconnect()
  }, [name])
  const kinds = [isNarrow && 'narrow', /[gjpqyç]/.test(children) && 'hanging'].filter(Boolean)
  return (
    <span class={['full-line', ...kinds].join(' ')}>
      <span ref={line} style={{ '--width': widths.get(name) ?? children.length * usualWidth }}>
        <span style={{ marginLeft: `${-before}em` }}>{children}</span>
        <span ref={sample} class="full-line-sample" style={{ fontSize: `${sampleSize}px` }} data-text={children} />
      </span>
    </span>
  )
}
