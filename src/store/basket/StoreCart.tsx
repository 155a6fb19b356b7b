import './StoreCart.css'
import { useState } from 'preact/hooks'
import { price } from '../../common/formats'
import { StoreList } from '../../common/routes'
import { openShop } from '../../common/shop'
import { isSignedIn } from '../../common/sign_in'
import { useSync } from '../../common/use_sync'
import { tell } from '../../runtime/messages'
import { go } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { SignInButton } from '../../wallet/SignIn'
import { Button } from '../../widgets/Button'
import { Empty } from '../../widgets/Empty'
import { NotLoaded } from '../../widgets/NotLoaded'
import { Placeholder } from '../../widgets/Placeholder'
import { Question } from '../../widgets/Question'
import type { ProductBasket_Line } from '../basket_records'
import { basket, ClearBasket, GetBasket, noAnswer, UpdateBasketItem } from './basket'
import { DiscountSection } from './DiscountSection'
import { Layout_StoreCart } from './Layout_StoreCart'
import { MemberSection } from './MemberSection'
import { ShipmentSection } from './ShipmentSection'
import { Store_Car_Product_item } from './Store_Car_Product_item'

/** Says why something was not done, if it wasn't. */
async function told(reason: Promise<string>): Promise<void> {
  const text = await reason
  if (text) tell(text, 'error')
}

const countOf = (lines: number) =>
  lines === 1 ? `1 ${t('SHOP-2-7-2-1', 'Item')}` : `${lines} ${t('SHOP-2-7-2-3', 'Items')}`

/** The member's basket, and the way to the club's site, where it is paid. */
export default function StoreCart() {
  const refresh = useSync(GetBasket)
  /** What is to be taken out, if the member says so. */
  const [doubted, setDoubted] = useState<ProductBasket_Line | 'all'>()
  const [isSplit, setSplit] = useState(false)
  const [isLeaving, setLeaving] = useState(false)
  const shown = basket.value
  const lines = shown?.lines ?? []
  const count = lines.filter(({ quantity }) => quantity > 0).length

  async function Go_To_Checkout(): Promise<void> {
    setLeaving(true)
    // The site charges what the club knows, so all taps have to be there first.
    if (await GetBasket()) await openShop(`/loja/checkout/entrega${isSplit ? '?dividir=sim' : ''}`, GetBasket)
    else tell(noAnswer(), 'error')
    setLeaving(false)
  }

  return (
    <Layout_StoreCart
      footer={
        <div class="store-cart-foot">
          <p>
            <span class="small-strong">{t('SHOP-2-7-9-1', 'Total')}</span>
            <strong>{price(shown?.totalAmount ?? 0)}</strong>
          </p>
          <Button busy={isLeaving} disabled={count === 0} onTap={Go_To_Checkout}>
            {t('SHOP-2-7-9-2', 'Comprar')}
          </Button>
        </div>
      }
      overlay={
        doubted && (
          <Question
            heading={
              doubted === 'all'
                ? t('BASKET-1-6', 'Apagar tudo?')
                : t('BASKET-1-7', 'Apagar {title}?', { title: doubted.title })
            }
            detail={
              doubted === 'all' ? t('BASKET-1-13', 'O teu cesto fica vazio.') : t('BASKET-1-8', 'Sai do teu cesto.')
            }
            confirm={t('BASKET-1-9', 'Apagar')}
            onConfirm={() => {
              setDoubted(undefined)
              told(doubted === 'all' ? ClearBasket() : UpdateBasketItem(doubted.externalCartLineId, 0))
            }}
            onClose={() => setDoubted(undefined)}
          />
        )
      }
    >
      {!shown && !isSignedIn.value && (
        // The club may end a sign-in at any time.
        <Empty title={noAnswer()}>
          <SignInButton />
        </Empty>
      )}
      {!shown &&
        isSignedIn.value &&
        (refresh.isOver ? <NotLoaded onAgain={refresh.again} /> : <Placeholder rows={3} height={120} />)}
      {shown && count === 0 && (
        <Empty
          title={t('SHOP-2-7-2-2', 'Sem Items')}
          detail={t('BASKET-1-10', 'O que escolheres na loja aparece aqui.')}
        >
          <Button kind="quiet" onTap={() => go(StoreList)}>
            {t('BASKET-1-11', 'Ver a loja')}
          </Button>
        </Empty>
      )}
      {shown && lines.length > 0 && (
        <div class="store-cart">
          <div class="between">
            <h2 class="small-strong">{countOf(count)}</h2>
            <button type="button" class="store-cart-clear" onClick={() => setDoubted('all')}>
              {t('BASKET-1-12', 'Apagar tudo')}
            </button>
          </div>
          {lines.map(line => (
            <Store_Car_Product_item
              key={line.externalCartLineId}
              line={line}
              onChange={quantity => {
                if (quantity < 1) setDoubted(line)
                else told(UpdateBasketItem(line.externalCartLineId, quantity))
              }}
            />
          ))}
          <p class="between store-cart-totals">
            <span>
              {t('SHOP-1-3-1', 'PVP')} {price(shown.publicTotalAmount)}
            </span>
            <span>
              {t('SHOP-1-3-2', 'Sócio')} <strong>{price(shown.memberTotalAmount)}</strong>
            </span>
          </p>
          <MemberSection discount={shown.memberDiscountAmount} />
          <DiscountSection {...shown} />
          <ShipmentSection estimate={shown.estimatedShipping} isSplit={isSplit} onSplit={setSplit} />
        </div>
      )}
    </Layout_StoreCart>
  )
}
