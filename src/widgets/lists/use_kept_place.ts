import type { RefObject } from 'preact'
import { useLayoutEffect, useRef } from 'preact/hooks'

/** Whether the browser itself holds what is read in its place when something comes in above it. Safari doesn't. */
const isHeld = globalThis.CSS?.supports('overflow-anchor', 'auto')

/** One row may go, or be drawn anew in another shape; then the next one tells how far all have moved. */
const enough = 4

/** The first rows in view, and where they stand. */
function rowsInView(list: Element | null | undefined) {
  const found: { readonly row: Element; readonly top: number }[] = []
  for (const row of list?.children ?? []) {
    const { top, bottom } = row.getBoundingClientRect()
    if (bottom > 0) found.push({ row, top })
    if (found.length === enough) break
  }
  return found
}

/** Keeps the rows under the eyes where they are when others come in above them; `rows` are those that are drawn now. */
export function useKeptPlace(frame: RefObject<HTMLElement | null>, rows: unknown): void {
  // While this runs, the page still shows the rows from before.
  const before = useRef<ReturnType<typeof rowsInView>>([])
  before.current = isHeld || scrollY === 0 ? [] : rowsInView(frame.current?.querySelector('.list'))
  useLayoutEffect(() => {
    const held = before.current.find(({ row }) => row.isConnected)
    if (held) scrollBy(0, held.row.getBoundingClientRect().top - held.top)
  }, [rows])
}
