/**
 * A screen's refresh from the club's server: it runs when the screen appears, and again on request.
 * What it brings shows by itself, through the live queries.
 *
 *   const refresh = useSync(() => LocalSync_KeyMessage())
 *   <Layout onPullToRefresh={refresh.again}> … {refresh.isOver && rows.length === 0 && t('…', 'Sem conteúdo')}
 */
import { type ReadonlySignal, signal } from '@preact/signals'
import { useEffect, useState } from 'preact/hooks'

interface Refresh {
  /** Whether the first run has ended, well or not: what is missing then stays missing for now. */
  readonly isOver: ReadonlySignal<boolean>
  /** Asked during a run, it starts no other and answers when that one ends. */
  again(): Promise<void>
}

export function refreshBy(work: () => Promise<unknown>): Refresh {
  const isOver = signal(false)
  let running: Promise<void> | undefined
  const run = async () => {
    await work()
  }
  return {
    isOver,
    again: () => {
      running ??= run().finally(() => {
        running = undefined
        isOver.value = true
      })
      return running
    },
  }
}

export function useSync(work: () => Promise<unknown>): { readonly isOver: boolean; again(): Promise<void> } {
  const [refresh] = useState(() => refreshBy(work))
  useEffect(() => {
    refresh.again()
  }, [])
  return { isOver: refresh.isOver.value, again: refresh.again }
}
