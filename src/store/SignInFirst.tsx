import { t } from '../runtime/texts'
import { Button } from '../widgets/buttons/Button'
import { signIn } from '../widgets/buttons/SignIn'
import { Sheet } from '../widgets/frame/Sheet'

interface SignInFirstProps {
  /** Why the next step needs an account, and what is kept meanwhile. */
  readonly reason: string
  /** Runs when the person goes to sign in. */
  readonly onLeave?: () => void
  readonly onClose: () => void
}

/** Tells a visitor why the next step needs an account, and leads there and back. */
export function SignInFirst({ reason, onLeave, onClose }: SignInFirstProps) {
  const leave = () => {
    onLeave?.()
    signIn()
  }
  return (
    <Sheet heading={t('STORE-4-1', 'Entrar na tua conta?')} detail={reason} onClose={onClose}>
      <Button onTap={leave}>{t('MENU-4-2', 'Entrar')}</Button>
      <Button kind="quiet" onTap={onClose}>
        {t('STORE-4-3', 'Continuar a ver')}
      </Button>
    </Sheet>
  )
}
