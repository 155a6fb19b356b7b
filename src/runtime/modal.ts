import { useLayoutEffect, useRef } from 'preact/hooks'
import { useBackKey } from './back_key'
import { lastTapped, returnFrom } from './focus'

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
      returnFrom(dialog, opener)
    }
  }, [])
  const onCancel = (event: Event) => {
    event.preventDefault()
    onClose()
  }
  return { ref, onCancel }
}
