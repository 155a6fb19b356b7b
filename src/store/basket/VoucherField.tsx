import './VoucherField.css'
import { useState } from 'preact/hooks'
import { tell } from '../../runtime/messages'
import { t } from '../../runtime/texts'
import { FieldFrame } from '../../widgets/fields/FieldFrame'
import { CheckVoucher } from './basket'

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
  const [refusal, setRefusal] = useState('')
  const [isLoading, setLoading] = useState(false)

  async function check(): Promise<void> {
    if (typed.trim() === '') return
    setLoading(true)
    const reason = await CheckVoucher(typed, isVoucher)
    setLoading(false)
    setRefusal(reason)
    if (!reason) tell(added)
  }

  return (
    <form
      class="voucher-field"
      onSubmit={event => {
        event.preventDefault()
        check()
      }}
    >
      <FieldFrame label={label} isLabelHidden error={refusal}>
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
                setRefusal('')
              }}
            />
            <button type="submit" disabled={isLoading} aria-busy={isLoading}>
              {t('SHOP-2-7-5-1-4', 'Validar')}
            </button>
          </>
        )}
      </FieldFrame>
    </form>
  )
}
