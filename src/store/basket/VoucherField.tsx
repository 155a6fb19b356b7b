import './VoucherField.css'
import { useState } from 'preact/hooks'
import { refused } from '../../common/ending'
import { markMember } from '../../common/sign_in'
import { useSending } from '../../common/use_sending'
import { tell } from '../../runtime/messages'
import { t } from '../../runtime/texts'
import { resting } from '../../widgets/buttons/resting'
import { FieldFrame } from '../../widgets/fields/FieldFrame'
import { basket, CheckVoucher } from './basket'

interface VoucherFieldProps {
  /** A promotional voucher, or else a gift cheque. */
  readonly isVoucher: boolean
  readonly label: string
  /** What the member hears when the club has taken the code. */
  readonly added: string
}

/** Takes a code; what it saves then stands in the basket. */
export function VoucherField({ isVoucher, label, added }: VoucherFieldProps) {
  const [typed, setTyped] = useState('')
  /** The club may have taken it, and its answer was lost. */
  const isTaken = () =>
    basket.value?.adjustments.some(
      ({ type, description }) => type === (isVoucher ? '0' : '1') && description === typed.trim().toUpperCase(),
    )
  const { busy, refusal, onSubmit, clear } = useSending(async () => {
    if (typed.trim() === '') return refused(t('WIDGETS-MISSING', 'Falta preencher.'))
    const isStillHere = markMember()
    const why = await CheckVoucher(typed, isVoucher)
    if (!isStillHere()) return undefined
    if (why && !isTaken()) return refused(why)
    tell(added)
    return undefined
  })

  return (
    <form class="voucher-field" onSubmit={onSubmit}>
      <FieldFrame label={label} isLabelHidden error={isTaken() ? undefined : refusal}>
        {ties => (
          <>
            <input
              {...ties}
              placeholder={label}
              autocapitalize="characters"
              autocomplete="off"
              value={typed}
              onInput={event => {
                setTyped(event.currentTarget.value)
                clear()
              }}
            />
            <button type="submit" aria-busy={busy} {...resting(busy)}>
              {t('SHOP-2-7-5-1-4', 'Validar')}
            </button>
          </>
        )}
      </FieldFrame>
    </form>
  )
}
