import { useLayoutEffect, useRef } from 'preact/hooks'
import { useBackKey } from '../../runtime/back_key'

/** Opens a dialog over everything else while it is drawn; the back key and Escape ask to close it: `<dialog {...useModal(onClose)}>`. */
export function useModal(onClose: () => void) {
  const ref = useRef<HTMLDialogElement>(null)
  useBackKey(onClose)
  useLayoutEffect(() => {
    const dialog = ref.current
    dialog?.showModal()
    return () => dialog?.close()
  }, [])
  const onCancel = (event: Event) => {
    event.preventDefault()
    onClose()
  }
  return { ref, onCancel }
}
