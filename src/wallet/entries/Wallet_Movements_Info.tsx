import { price } from '../../common/formats'
import { useFirst } from '../../core_service/live'
import { t } from '../../runtime/texts'
import { Icon } from '../../widgets/pictures/Icon'
import { balance } from '../queries'

interface WalletMovementsInfoProps {
  /** Nobody spends the balance before the fees are paid, so it is not told until then. */
  readonly isOverdue: boolean
  /** Leads to the card's movements. */
  readonly onTap: () => void
}

/** What the member's loyalty card holds, as far as the device knows. */
export function Wallet_Movements_Info({ isOverdue, onTap }: WalletMovementsInfoProps) {
  const held = useFirst(balance)
  return (
    <button type="button" class="card-balance" onClick={onTap}>
      {isOverdue ? (
        <strong>{t('WALLET-BALANCE-2', 'Movimentos do cartão Zolten')}</strong>
      ) : (
        <span>
          <span class="small">{t('WALLET-BALANCE-1', 'Saldo do cartão Zolten')}</span>
          <strong class="heading">{held ? price(held.AvailableBalance) : '–'}</strong>
        </span>
      )}
      <Icon name="forward" />
    </button>
  )
}
