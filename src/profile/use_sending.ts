import { useState } from 'preact/hooks'
import { CheckOnline, tellOffline } from '../common/connectivity'

/** For a form that goes to the club: once at a time, and only with a connection. What was typed stays in any case. */
export function useSending(send: () => Promise<void>) {
  const [busy, setBusy] = useState(false)
  async function onSubmit(event: Event): Promise<void> {
    event.preventDefault()
    if (busy) return
    if (!CheckOnline()) return tellOffline()
    setBusy(true)
    await send().finally(() => setBusy(false))
  }
  return { busy, onSubmit }
}
