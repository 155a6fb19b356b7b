import './OfflineBar.css'
import { isOnline } from '../common/connectivity'
import { Wallet } from '../common/routes'
import { hasSignInEnded } from '../common/sign_in'
import { t } from '../runtime/texts'
import { isCodeShown } from '../wallet/codes/shown_codes'
import { signIn } from '../widgets/buttons/SignIn'
import { Icon } from '../widgets/pictures/Icon'
import { isHere } from './frame_state'

const SignInEnded = () => (
  <>
    <Icon name="person" />
    {/* The codes open the gate all the same. */}
    <span>
      {isHere(Wallet)
        ? t('WALLET-CODE-8', 'A sessão terminou. Podem faltar bilhetes novos.')
        : t('SIGNIN-1-2', 'A sessão terminou.')}
    </span>
    <button type="button" class="text-link" onClick={signIn}>
      {t('MENU-4-2', 'Entrar')}
    </button>
  </>
)

/** Says that there is no connection, or no sign-in any more, for as long as that is so. */
export function OfflineBar() {
  const hasEnded = isOnline.value && hasSignInEnded.value
  return (
    <div class="offline-bar" data-stays role="status" hidden={isOnline.value && !hasEnded}>
      {hasEnded ? (
        <SignInEnded />
      ) : (
        <>
          <Icon name="offline" />
          {/* In front of the gate, people only want to know whether the code still opens it. */}
          {isCodeShown.value
            ? t('WALLET-CODE-7', 'Sem rede. O código funciona na mesma.')
            : t('LOADING-1-3', 'Ligação à Internet Indisponível. Aplicação em modo offline.')}
        </>
      )}
    </div>
  )
}
