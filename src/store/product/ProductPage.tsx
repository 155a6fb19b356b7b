import './ProductPage.css'
import { useRef, useState } from 'preact/hooks'
import { isClubMember, member as memberRow } from '../../common/account/member_row'
import { tellWhy } from '../../common/ending'
import { StoreList } from '../../common/routes'
import { isSignedIn } from '../../common/sign_in'
import { useFirst } from '../../core_service/live'
import { pause } from '../../runtime/in_time'
import { blank } from '../../runtime/record'
import { back } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Button } from '../../widgets/buttons/Button'
import { Layout } from '../../widgets/frame/Layout'
import { Html } from '../../widgets/texts/Html'
import { AddProductBasket, basket } from '../basket/basket'
import { Comment_structure } from '../comments/Comment_structure'
import type { Offer } from '../products'
import { SignInFirst } from '../SignInFirst'
import { AnimateExpand } from './AnimateExpand'
import { DetailPrice } from './DetailPrice'
import { leaveChoice, leftChoice } from './left_choice'
import { NotifyMe } from './NotifyMe'
import { Badges, Personalization } from './Personalization'
import { ProductFacts } from './ProductFacts'
import { ProductOptions } from './ProductOptions'
import { ProductPictures } from './ProductPictures'
import { canBeOrdered, fitUnits, isPrintInForce, orderName, orderOf, pricedAsChosen, variantOf } from './product_choice'
import { ShirtPersonalization } from './shirt_records'
import { UnitsCounter } from './UnitsCounter'

interface ProductPageProps {
  readonly offer: Offer
  /** Asks the club for the product as it is now. */
  readonly onAgain: () => Promise<void>
}

/** A product with all that can be chosen about it, and what others say. */
export function ProductPage({ offer, onAgain }: ProductPageProps) {
  const { product, players, badges } = offer
  const member = useFirst(memberRow)
  // Whoever has proved a membership pays as a member, too: then the basket does.
  const isMember = isClubMember(member?.MemberNumber) || basket.value?.cartPricingType === 'Member'
  const [left] = useState(() => leftChoice(product.ProductId))
  const [choice, setChoice] = useState(
    () => left?.choice ?? blank(ShirtPersonalization, { color: product.Variants[0]?.Color ?? '' }),
  )
  const [units, setUnits] = useState(left?.units ?? 1)
  const [state, setState] = useState<'choosing' | 'adding' | 'signedOut'>('choosing')
  const [sizeMissed, setSizeMissed] = useState(0)
  const [rating, setRating] = useState({ value: product.CustomerAverageRating, votes: 0 })
  const comments = useRef<HTMLDivElement>(null)
  const variant = variantOf(product, choice)

  const choose = (next: ShirtPersonalization) => {
    setChoice(next)
    setUnits(fitUnits(units, product, next))
    setSizeMissed(0)
  }

  async function AddToCart(): Promise<void> {
    const order = orderOf(offer, choice, units, isMember)
    if (!order) return setSizeMissed(sizeMissed + 1)
    if (!isSignedIn.value) return setState('signedOut')
    setState('adding')
    // Whoever taps twice wants one.
    const [ending] = await Promise.all([AddProductBasket([order], orderName(offer, choice)), pause(500)])
    setState('choosing')
    tellWhy(ending)
    // There may be fewer of it than the page says, or none.
    if (ending.state === 'refused') onAgain()
  }

  const notify = <NotifyMe product={product} onSignedOut={() => setState('signedOut')} />
  const isForSale = product.Variants.some(each => canBeOrdered(product, each))
  const isSizeGone = isForSale && !product.Variants.every(each => canBeOrdered(product, each))
  return (
    <Layout
      heading={<span class="product-page-name">{variant?.Title || product.Title}</span>}
      onBack={() => back(StoreList)}
      footer={
        isForSale ? (
          <Button busy={state === 'adding'} onTap={AddToCart}>
            {t('STORE-3-2', 'Adicionar ao carrinho')}
          </Button>
        ) : (
          notify
        )
      }
      overlay={
        state === 'signedOut' && (
          <SignInFirst
            reason={t('STORE-4-2', 'O clube guarda o carrinho e os avisos na tua conta. Depois voltas a este produto.')}
            onLeave={() => leaveChoice({ productId: product.ProductId, choice, units })}
            onClose={() => setState('choosing')}
          />
        )
      }
    >
      <ProductPictures product={product} choice={choice} badges={badges} />
      <DetailPrice
        product={pricedAsChosen(offer, choice)}
        variant={variant}
        isMember={isMember}
        isForSale={isForSale}
        onPromotionEnd={onAgain}
      />
      <ProductFacts
        product={product}
        {...rating}
        onVotes={() => comments.current?.scrollIntoView({ behavior: 'smooth' })}
      />
      {isForSale && product.IsCustomizable && <Personalization choice={choice} onChoice={choose} players={players} />}
      <ProductOptions product={product} choice={choice} onChoice={choose} sizeMissed={sizeMissed} />
      {isForSale && badges.length > 0 && (
        <Badges choice={choice} onChoice={choose} badges={badges} isMember={isMember} />
      )}
      {isForSale && (
        <div class="product-page-units">
          <UnitsCounter
            units={units}
            disabled={isPrintInForce(choice)}
            onChange={change => setUnits(fitUnits(units + change, product, choice))}
          />
          {isSizeGone && notify}
        </div>
      )}
      <AnimateExpand>
        <Html text={product.Description} />
      </AnimateExpand>
      <div ref={comments} class="product-page-comments">
        <Comment_structure
          TopicType="product"
          TopicId={product.ProductId}
          ShareTitle={product.Title}
          SharePath={product.ProductUrl}
          Share_Rating={(value, votes) => setRating({ value, votes })}
        />
      </div>
    </Layout>
  )
}
