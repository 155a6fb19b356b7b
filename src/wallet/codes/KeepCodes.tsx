import './KeepCodes.css'
import { storage } from '../../phone/storage'
import { t } from '../../runtime/texts'

/**
 * In a tab, iPhones delete the codes after a week without a visit, and home matches often lie further apart. On the home
 * screen the app has a store of its own, without codes until the member signs in there.
 */
export const KeepCodes = () =>
  storage.endsWithoutVisits() ? (
    <p class="keep-codes small soft">
      {t(
        'WALLET-KEEP-1',
        'Para guardar os códigos mais de uma semana, adiciona a aplicação ao ecrã principal, em Partilhar, e entra lá uma vez.',
      )}
    </p>
  ) : null
