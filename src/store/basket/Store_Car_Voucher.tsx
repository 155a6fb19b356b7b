import './Store_Car_Voucher.css'
import { useRef, useState } from 'preact/hooks'
import { markMember } from '../../common/sign_in'
import { goOnFrom } from '../../runtime/focus'
import { tell } from '../../runtime/messages'
import { t } from '../../runtime/texts'
import { IconButton } from '../../widgets/buttons/IconButton'
import { Icon } from '../../widgets/pictures/Icon'
import type { Commerce_CartAdjus } from '../basket_records'
import { RemoveVoucher } from './basket'

interface Store_Car_VoucherProps {
  readonly code: Commerce_CartAdjus
  readonly isVoucher: boolean
  /** What the member hears when the code has gone. */
  readonly removed: string
}

/** A voucher or a gift cheque that the basket has. */
export function Store_Car_Voucher({ code: { description, amount }, isVoucher, removed }: Store_Car_VoucherProps) {
  const [isLoading, setLoading] = useState(false)
  const voucher = useRef<HTMLDivElement>(null)

  async function remove(): Promise<void> {
    const section = voucher.current?.closest('details')?.querySelector('summary')
    setLoading(true)
    const isStillHere = markMember()
    const reason = await RemoveVoucher(description, isVoucher)
    setLoading(false)
    if (!isStillHere()) return
    tell(reason || removed, reason ? 'error' : 'information')
    goOnFrom(section)
  }

  return (
    <div ref={voucher} class="store-car-voucher" aria-busy={isLoading}>
      <Icon name={isVoucher ? 'tag' : 'gift'} />
      <strong>{description}</strong>
      <span class="small-strong">– {amount}</span>
      <IconButton
        icon="close"
        label={t('BASKET-1-5', 'Remover {code}', { code: description })}
        disabled={isLoading}
        onTap={remove}
      />
    </div>
  )
}
