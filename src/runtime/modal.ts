import { useLayoutEffect, useRef } from 'preact/hooks'
import { useBackKey } from './back_key'
import { giveFocus, lastTapped } from './focus'

/** Opens a dialog over everything else while it is drawn; the back key and Escape ask to close it: `<dialog {...useModal(onClose)}>`. */
export function useModal(onClose: () => void) {
  const ref = useRef<HTMLDialogElement>(null)
  useBackKey(onClose)
  useLayoutEffect(() => {
    const dialog = ref.current
    const opener = lastTapped()
    dialog?.showModal()
    return () => {
      dialog?.close()
      // Browsers give the focus back to what had it. On iPhones nothing had, after a tap, which shows once the dialog has gone.
      queueMicrotask(() => document.activeElement === document.body && giveFocus(opener))
    }
  }, [])
  const onCancel = (event: Event) => {
    event.preventDefault()
    onClose()
  }
  return { ref, onCancel }
}
