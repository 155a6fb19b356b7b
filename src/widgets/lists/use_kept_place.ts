import type { RefObject } from 'preact'
import { useLayoutEffect, useRef } from 'preact/hooks'

/** Whether the browser itself holds what is read in its place when something comes in above it. Safari doesn't. */
const isHeld = globalThis.CSS?.supports('overflow-anchor', 'auto')

/** The first row that is in view, and where it stands. */
function firstInView(list: Element | null | undefined) {
  for (const row of list?.children ?? []) {
    const { top, bottom } = row.getBoundingClientRect()
    if (bottom > 0) return { row, top }
  }
  return undefined
}

/** Keeps the row under the eyes where it is when others come in above it; `rows` are those that are drawn now. */
export function useKeptPlace(frame: RefObject<HTMLElement | null>, rows: unknown): void {
  // While this runs, the page still shows the rows from before.
  const before = useRef<ReturnType<typeof firstInView>>(undefined)
  before.current = isHeld || scrollY === 0 ? undefined : firstInView(frame.current?.querySelector('.list'))
  useLayoutEffect(() => {
    const { row, top = 0 } = before.current ?? {}
    if (row?.isConnected) scrollBy(0, row.getBoundingClientRect().top - top)
  }, [rows])
}
