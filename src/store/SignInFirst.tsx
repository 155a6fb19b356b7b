import { Login, StoreDetails } from '../common/routes'
import { addressOf, go, place } from '../runtime/router'
import { t } from '../runtime/texts'
import type { ShirtPersonalization } from '../structures/store'
import { Button } from '../widgets/Button'
import { Sheet } from '../widgets/Sheet'

/** What a visitor had chosen before the sign-in. */
let left: { readonly productId: string; readonly choice: ShirtPersonalization } | undefined

/** What was chosen for a product before the sign-in, once: whoever comes back finds it again. */
export function chosenBefore(productId: string): ShirtPersonalization | undefined {
  const choice = left?.productId === productId ? left.choice : undefined
  left = undefined
  return choice
}

interface SignInFirstProps {
  readonly productId: string
  readonly choice: ShirtPersonalization
  readonly onClose: () => void
}

/** Tells a visitor why the next step needs an account, and leads there and back. */
export function SignInFirst({ productId, choice, onClose }: SignInFirstProps) {
  const signIn = () => {
    left = { productId, choice }
    go(Login, { ReturnTo: addressOf(place(StoreDetails, { LocalStoreProductId: productId })) })
  }
  return (
    <Sheet
      heading={t('STORE-4-1', 'Entrar na tua conta?')}
      detail={t('STORE-4-2', 'O clube guarda o cesto e os avisos na tua conta. Depois voltas a este produto.')}
      onClose={onClose}
    >
      <Button onTap={signIn}>{t('MENU-4-2', 'Entrar')}</Button>
      <Button kind="quiet" onTap={onClose}>
        {t('STORE-4-3', 'Continuar a ver')}
      </Button>
    </Sheet>
  )
}
