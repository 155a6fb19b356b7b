import type { TargetedEvent } from 'preact'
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
  // Pressed several times in a row, Escape closes a dialog without asking. Whether it goes is up to its owner all the same.
  const onClosed = ({ currentTarget: dialog }: TargetedEvent<HTMLDialogElement>) => {
    if (!dialog.isConnected) return
    dialog.showModal()
    dialog.focus()
    onClose()
  }
  return { ref, onCancel, onClose: onClosed }
}
