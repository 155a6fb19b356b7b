import './KeepCodes.css'
import { storage } from '../../phone/storage'
import { t } from '../../runtime/texts'

/** For a tab that forgets: home matches lie further apart than that. */
export const KeepCodes = () =>
  storage.endsWithoutVisits() ? (
    <p class="keep-codes small soft">
      {t(
        'WALLET-KEEP-1',
        'Para guardar os códigos mais de uma semana, adiciona a aplicação ao ecrã principal, em Partilhar.',
      )}
    </p>
  ) : null
