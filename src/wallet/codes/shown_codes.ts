import { computed, signal } from '@preact/signals'
import { useLayoutEffect } from 'preact/hooks'

const shown = signal(0)

/** Whether the wallet shows a code for the gate. Without a connection, people want to know whether it still opens it. */
export const isCodeShown = computed(() => shown.value > 0)

/** Counts a code for as long as it is the one that the wallet shows. */
export function useShownCode(isShown: boolean): void {
  useLayoutEffect(() => {
    if (!isShown) return
    shown.value++
    return () => {
      shown.value--
    }
  }, [isShown])
}
