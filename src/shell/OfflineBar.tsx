import './OfflineBar.css'
import { isOnline } from '../common/connectivity'
import { Wallet } from '../common/routes'
import { t } from '../runtime/texts'
import { Icon } from '../widgets/pictures/Icon'
import { isHere } from './frame_state'

/** Says that there is no connection, for as long as there is none. */
export function OfflineBar() {
  return (
    <p class="offline-bar" role="status" hidden={isOnline.value}>
      <Icon name="offline" />
      {/* In front of the gate, people only want to know whether the code still opens it. */}
      {isHere(Wallet)
        ? t('WALLET-CODE-7', 'Sem rede. O código funciona na mesma.')
        : t('LOADING-1-3', 'Ligação à Internet Indisponível. Aplicação em modo offline.')}
    </p>
  )
}
