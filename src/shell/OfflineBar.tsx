import './OfflineBar.css'
import { isOnline } from '../common/connectivity'
import { t } from '../runtime/texts'
import { Icon } from '../widgets/Icon'

/** Says that there is no connection, for as long as there is none. */
export function OfflineBar() {
  return (
    <p class="offline-bar" role="status" hidden={isOnline.value}>
      <Icon name="offline" />
      {t('LOADING-1-3', 'Ligação à Internet Indisponível. Aplicação em modo offline.')}
    </p>
  )
}
