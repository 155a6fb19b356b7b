import './MissingCodes.css'
import { isOnline } from '../../common/connectivity'
import { isSignedIn } from '../../common/sign_in'
import { t } from '../../runtime/texts'

interface MissingCodesProps {
  readonly onRetry: () => void
}

/** The club has not told of everything, and the phone holds nothing of that from before. */
export const MissingCodes = ({ onRetry }: MissingCodesProps) =>
  isOnline.value && isSignedIn.value ? (
    <p class="missing-codes between small" role="status">
      {t('WALLET-CODE-9', 'Podem faltar códigos: o clube não respondeu.')}
      <button type="button" class="text-link" onClick={onRetry}>
        {t('WALLET-EMPTY-3', 'Tentar de novo')}
      </button>
    </p>
  ) : null
