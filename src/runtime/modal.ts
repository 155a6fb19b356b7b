import type { TargetedEvent } from 'preact'
import { useLayoutEffect, useRef } from 'preact/hooks'
import { useBackKey } from './back_key'
import { useWayBack } from './focus'

function show(dialog: HTMLDialogElement): void {
  dialog.showModal()
  // Only a field begins with the focus: a button could be tapped by a key pressed too soon, and iPhones draw a frame around it.
  if (!document.activeElement?.matches('input')) dialog.focus()
}

/** Opens a dialog over everything else while it is drawn; the back key and Escape ask to close it: `<dialog {...useModal(onClose)}>`. */
export function useModal(onClose: () => void) {
  const ref = useRef<HTMLDialogElement>(null)
  useBackKey(onClose)
  useLayoutEffect(() => {
    const dialog = ref.current
    if (dialog) show(dialog)
    return () => dialog?.close()
  }, [])
  useWayBack(ref)
  const onCancel = (event: Event) => {
    event.preventDefault()
    onClose()
  }
  // Pressed several times in a row, Escape closes a dialog without asking. Whether it goes is up to its owner all the same.
  const onClosed = ({ currentTarget: dialog }: TargetedEvent<HTMLDialogElement>) => {
    if (!dialog.isConnected) return
    show(dialog)
    onClose()
  }
  return { ref, tabIndex: -1, onCancel, onClose: onClosed }
}
