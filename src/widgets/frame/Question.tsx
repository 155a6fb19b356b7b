import { useState } from 'preact/hooks'
import { BackStep } from '../../runtime/back_key'
import { t } from '../../runtime/texts'
import { Button } from '../buttons/Button'
import { Sheet } from './Sheet'

interface QuestionProps {
  readonly heading: string
  /** One sentence on what follows from it. */
  readonly detail: string
  /** What the button says: "Terminar sessão". */
  readonly confirm: string
  /** What was confirmed is being done. */
  readonly busy?: boolean
  readonly onConfirm: () => void
  readonly onClose: () => void
}

/** Asks before something that nobody does by the way. While that is being done, nothing takes it back. */
export function Question({ heading, detail, confirm, busy = false, onConfirm, onClose }: QuestionProps) {
  /** How often somebody wanted it gone meanwhile: each press of the back key takes a step that has to be made anew. */
  const [tries, setTries] = useState(0)
  const close = busy ? () => setTries(tries + 1) : onClose
  return (
    <Sheet heading={heading} detail={detail} onClose={close}>
      {tries > 0 && <BackStep key={tries} onBack={close} />}
      <Button busy={busy} onTap={onConfirm}>
        {confirm}
      </Button>
      <Button kind="quiet" disabled={busy} onTap={onClose}>
        {t('WIDGETS-CANCEL', 'Cancelar')}
      </Button>
    </Sheet>
  )
}
