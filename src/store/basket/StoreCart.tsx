import './StoreCart.css'
import { useState } from 'preact/hooks'
import { price } from '../../common/formats'
import { StoreList } from '../../common/routes'
import { openShop } from '../../common/shop'
import { isSignedIn } from '../../common/sign_in'
import { useSync } from '../../common/use_sync'
import { goOnFrom } from '../../runtime/focus'
import { go } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Button } from '../../widgets/buttons/Button'
import { SignInButton } from '../../widgets/buttons/SignIn'
import { Question } from '../../widgets/frame/Question'
import { Empty } from '../../widgets/lists/Empty'
import { Pending } from '../../widgets/lists/Pending'
import { Plate } from '../../widgets/surfaces/Plate'
import { nameOf, type ProductBasket_Line } from '../basket_records'
import {
  basket,
  ClearBasket,
  GetBasket,
  isAsking,
  isUnsure,
  makeSure,
  noAnswer,
  refreshBasket,
  UpdateBasketItem,
} from './basket'
import { Layout_StoreCart } from './Layout_StoreCart'
import { mayBePaid, notePayment } from './payment'
import { countOf, Store_Car_Content } from './Store_Car_Content'
import { tellWhyNot } from './tell_why_not'

/** The member's basket, and the way to the club's site, where it is paid. */
export default function StoreCart() {
  // The basket asks again by itself.
  const refresh = useSync(() => refreshBasket().then(() => true))
  /** What is to be taken out, if the member says so. */
  const [doubted, setDoubted] = useState<ProductBasket_Line | 'all'>()
  const [isSplit, setSplit] = useState(false)
  const shown = basket.value
  const isEmpty = shown?.lines.length === 0
  const hasItems = shown !== undefined && countOf(shown) > 0
  const isUnknown = !shown || (isUnsure.value && (isEmpty || mayBePaid()))

  function comeBack(): void {
    // While the page was open, the club may have told of a basket that was not paid yet.
    notePayment()
    GetBasket()
  }
  async function Go_To_Checkout(): Promise<void> {
    // What is paid has to be known before the tap: browsers open a page of another host only right after one.
    if (isUnsure.value) return tellWhyNot(makeSure())
    if (await openShop(`/loja/checkout/entrega${isSplit ? '?dividir=sim' : ''}`, comeBack)) notePayment()
  }

  return (
    <Layout_StoreCart
      footer={
        !isUnknown && (
          <div class="store-cart-foot">
            <p>
              <span class="small-strong">{t('SHOP-2-7-9-1', 'Total')}</span>
              <strong>{price(shown.totalAmount)}</strong>
            </p>
            {/* The site charges what the club knows, so all taps have to be there first. */}
            <Button busy={isAsking.value && hasItems} disabled={!hasItems} onTap={Go_To_Checkout}>
              {t('SHOP-2-7-9-2', 'Comprar')}
            </Button>
          </div>
        )
      }
      overlay={
        doubted && (
          <Question
            heading={
              doubted === 'all'
                ? t('BASKET-1-6', 'Remover tudo?')
                : t('BASKET-1-7', 'Remover {title}?', { title: nameOf(doubted) })
            }
            detail={
              doubted === 'all'
                ? t('BASKET-1-13', 'O teu carrinho fica vazio.')
                : t('BASKET-1-8', 'Sai do teu carrinho.')
            }
            confirm={t('BASKET-1-9', 'Remover')}
            onConfirm={async () => {
              setDoubted(undefined)
              await tellWhyNot(doubted === 'all' ? ClearBasket() : UpdateBasketItem(doubted.externalCartLineId, 0))
              goOnFrom()
            }}
            onClose={() => setDoubted(undefined)}
          />
        )
      }
    >
      {!shown && !isSignedIn.value && (
        <Empty title={noAnswer()}>
          <SignInButton />
        </Empty>
      )}
      {shown?.soldMeanwhile && (
        <p role="status">
          <Plate>{shown.soldMeanwhile}</Plate>
        </p>
      )}
      {isUnknown && isSignedIn.value && <Pending refresh={refresh} height={120} />}
      {isEmpty && !isUnknown && (
        <Empty
          title={t('SHOP-2-7-2-2', 'Sem Items')}
          detail={t('BASKET-1-10', 'O que escolheres na loja aparece aqui.')}
        >
          {mayBePaid() && <Button onTap={Go_To_Checkout}>{t('BASKET-1-14', 'Ver a encomenda')}</Button>}
          <Button kind="quiet" onTap={() => go(StoreList)}>
            {t('BASKET-1-11', 'Ver a loja')}
          </Button>
        </Empty>
      )}
      {!isUnknown && !isEmpty && (
        <Store_Car_Content basket={shown} onDoubt={setDoubted} isSplit={isSplit} onSplit={setSplit} />
      )}
    </Layout_StoreCart>
  )
}
