import { price } from '../common/formats'
import { useFirst } from '../core_service/live'
import { t } from '../runtime/texts'
import { Icon } from '../widgets/Icon'
import { balance } from './queries'

/** What the member's loyalty card holds, as far as the device knows; it leads to the card's movements. */
export function Wallet_Movements_Info({ onTap }: { readonly onTap: () => void }) {
  const held = useFirst(balance, { remember: 'wallet-balance' })
  return (
    <button type="button" class="card-balance" onClick={onTap}>
      <span>
        <span class="small">{t('WALLET-BALANCE-1', 'Saldo do cartão Zolten')}</span>
        <strong class="heading">{held ? price(held.AvailableBalance) : '–'}</strong>
      </span>
      <Icon name="forward" />
    </button>
  )
}
