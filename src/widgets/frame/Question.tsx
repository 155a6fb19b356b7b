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

/** Asks before something that nobody does by the way. */
export const Question = ({ heading, detail, confirm, busy = false, onConfirm, onClose }: QuestionProps) => (
  <Sheet heading={heading} detail={detail} onClose={onClose}>
    <Button busy={busy} onTap={onConfirm}>
      {confirm}
    </Button>
    <Button kind="quiet" onTap={onClose}>
      {t('WIDGETS-CANCEL', 'Cancelar')}
    </Button>
  </Sheet>
)
