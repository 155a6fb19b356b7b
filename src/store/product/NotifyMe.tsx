import { useState } from 'preact/hooks'
import { isSignedIn } from '../../common/sign_in'
import { tell } from '../../runtime/messages'
import { t } from '../../runtime/texts'
import { Button } from '../../widgets/buttons/Button'
import { noAnswer } from '../basket/basket'
import type { ProductDetail } from '../product_records'
import { NotifyProduct } from '../products'

interface NotifyMeProps {
  readonly product: ProductDetail
  /** The club writes to members only. */
  readonly onSignedOut: () => void
}

/** Asks the club to write when there is something new about a product. */
export function NotifyMe({ product, onSignedOut }: NotifyMeProps) {
  const [state, setState] = useState<'off' | 'asking' | 'on'>('off')
  async function Notify_Product(): Promise<void> {
    if (!isSignedIn.value) return onSignedOut()
    setState('asking')
    const isOn = await NotifyProduct(product.ProductId)
    setState(isOn ? 'on' : 'off')
    if (!isOn) tell(noAnswer(), 'error')
  }
  return (
    <Button kind="quiet" icon="mail" busy={state === 'asking'} onTap={Notify_Product}>
      {state === 'on' ? t('SHOP-2-7-1-2', 'Notificação Activa') : t('SHOP-2-7-1-1', 'Notificar-me')}
    </Button>
  )
}
