import { useEffect, useLayoutEffect, useRef, useState } from 'preact/hooks'
import { lastTapped } from '../../runtime/focus'
import { pause } from '../../runtime/in_time'

/** What is sent together with an element, with its button. */
const formOf = (element?: Element | null) => element?.closest('form, dialog, .layout')

function announce(frame: HTMLElement): void {
  const form = formOf(frame)
  const wrong = form?.querySelector<HTMLElement>('[aria-invalid="true"]')
  const isAlone = form?.querySelectorAll('.field').length === 1
  if (isAlone || !lastTapped() || frame.contains(document.activeElement)) {
    frame.querySelector('.field-note')?.setAttribute('role', 'alert')
  } else if (wrong && frame.contains(wrong)) {
    wrong.focus()
  }
}

/**
 * Lets a screen reader know that a field is wrong, after each try to send it. Where there are several, the first wrong one
 * takes the focus, and its note is read out with it; but nobody is taken out of the field that they are typing in.
 */
export function useHeardError(error: string | undefined) {
  const frame = useRef<HTMLDivElement>(null)
  const [tries, setTries] = useState(0)
  useEffect(() => {
    if (!error) return
    const follow = async () => {
      const button = lastTapped()
      if (!button?.matches('.button, [type=submit]') || formOf(button) !== formOf(frame.current)) return
      const note = frame.current?.querySelector('.field-note')
      // What the tap sends is no longer wrong by then, or is told anew already.
      await pause(0)
      if (note?.isConnected) setTries(before => before + 1)
    }
    addEventListener('click', follow)
    return () => removeEventListener('click', follow)
  }, [error])
  useLayoutEffect(() => {
    if (error && frame.current) announce(frame.current)
  }, [error, tries])
  return { frame, tries }
}
