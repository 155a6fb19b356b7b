import { useEffect, useRef, useState } from 'preact/hooks'
import { CheckOnline, tellOffline } from './connectivity'
import { type Ending, tellWhy } from './ending'
import { holdBack } from './new_version'

let sending = 0
holdBack(() => sending > 0)

/**
 * For a form or a button that sends something to the club: once at a time, and only with a connection. What was typed
 * stays in any case.
 *
 *   const { busy, refusal, onSubmit } = useSending(async () => changePassword(typed))
 *
 * Why the club refuses stands in `refusal` until the next try or `clear`. Who has left the screen meanwhile reads it as a
 * message, like all that is not known yet.
 */
export function useSending(send: () => Promise<Ending | undefined>) {
  const [busy, setBusy] = useState(false)
  const [refusal, setRefusal] = useState('')
  const isHere = useRef(true)
  useEffect(
    () => () => {
      isHere.current = false
    },
    [],
  )

  async function run(): Promise<void> {
    if (busy) return
    if (!CheckOnline()) return tellOffline()
    setBusy(true)
    setRefusal('')
    sending++
    try {
      const ending = await send()
      if (ending?.state === 'refused' && isHere.current) setRefusal(ending.why)
      else if (ending) tellWhy(ending)
    } finally {
      sending--
      setBusy(false)
    }
  }

  return {
    busy,
    refusal,
    run,
    onSubmit: (event: Event) => {
      event.preventDefault()
      return run()
    },
    clear: () => setRefusal(''),
  }
}
