import './StoreList.css'
import type { ComponentChildren } from 'preact'
import { useEffect, useState } from 'preact/hooks'
import { InAppBrowserOpen } from '../../common/browser'
import { isWithin } from '../../common/present_time'
import { StoreDetails } from '../../common/routes'
import { storeHelpLine } from '../../common/settings'
import { openShop } from '../../common/shop'
import { useSync } from '../../common/use_sync'
import { guarded } from '../../runtime/errors'
import { go, note, noted } from '../../runtime/router'
import { locale, t } from '../../runtime/texts'
import { Button } from '../../widgets/buttons/Button'
import { Layout } from '../../widgets/frame/Layout'
import { Empty } from '../../widgets/lists/Empty'
import { Pending } from '../../widgets/lists/Pending'
import { Icon, type IconName } from '../../widgets/pictures/Icon'
import { Html } from '../../widgets/texts/Html'
import type { ProductDetail } from '../product_records'
import { GetAdsList, GetProductsList, GetPromosList } from '../products'
import { ItemAds, ProductItem } from './ProductItem'
import { ListOrderProducts } from './product_list'

const openPage = (Link: string) => InAppBrowserOpen({ Link, IsBuy: true })

interface Shelves {
  readonly advert: string
  readonly items: readonly ProductDetail[]
}

async function loadShelves(): Promise<Shelves> {
  const [adverts, promotions, { Items }] = await Promise.all([GetAdsList(), GetPromosList(), GetProductsList(0, '20')])
  return { advert: adverts[0]?.text ?? '', items: ListOrderProducts(Items, promotions) }
}

/** The shelves that were seen last, in which language and when: prices of a moment ago are hardly others now. */
let seen: { readonly shelves: Shelves; readonly language: string; readonly on: Date } | undefined
const aMoment = 5 * 60_000

const justSeen = () => (seen?.language === locale.value && isWithin(seen.on, aMoment) ? seen.shelves : undefined)

/** What the club offers now. Whoever comes back from a product finds the shelves as they were. */
function useShelves() {
  const [shelves, setShelves] = useState(() => noted('shelves', justSeen()))
  const load = useSync(() =>
    guarded('StoreList.OnReady', false, async () => {
      setShelves(await loadShelves())
      return true
    }),
  )
  useEffect(() => {
    if (!shelves) return
    note('shelves', shelves)
    seen = { shelves, language: locale.value, on: new Date() }
  }, [shelves])
  return { shelves, load }
}

interface InformationProps {
  readonly icon: IconName
  readonly children: ComponentChildren
}

const Information = ({ icon, children }: InformationProps) => (
  <li>
    <Icon name={icon} size={32} />
    <span>{children}</span>
  </li>
)

/** The way to all that the web site sells, and what speaks for buying here. */
const AboutStore = () => (
  <>
    <section class="store-list-banner">
      <h2>{t('SHOP-1-1-1', 'Equipa-te Para Toda a Época com a Orbela Quelmar')}</h2>
      <Button kind="quiet" icon="external" onTap={() => openShop('/loja/produtos')}>
        {t('SHOP-1-1-2', 'Ver produtos oficiais')}
      </Button>
    </section>
    <ul class="store-list-information">
      <Information icon="verified">{t('SHOP-1-2-1', 'Produtos Oficiais')}</Information>
      <Information icon="lock">{t('SHOP-1-2-2', 'Pagamento Seguro em todas as transações')}</Information>
      <Information icon="discount">{t('SHOP-1-2-3', 'Descontos e ofertas exclusivos online')}</Information>
      <Information icon="telephone">
        <a href={`tel:${storeHelpLine.replaceAll(' ', '')}`}>{storeHelpLine}</a>
        <br />
        {t('SHOP-1-2-4', 'Todos os dias, das 9h às 20h')}
      </Information>
    </ul>
  </>
)

/** The club's store: promotions, products and what is advertised between them. */
export default function StoreList() {
  const { shelves, load } = useShelves()
  const draw = (product: ProductDetail) =>
    product.IsAds ? (
      <ItemAds key={product.ProductUrl} product={product} onTap={() => openPage(product.ProductUrl)} />
    ) : (
      <ProductItem
        key={product.ProductId}
        product={product}
        // What it costs from now on, the club knows.
        onPromotionEnd={load.again}
        onTap={() => go(StoreDetails, { LocalStoreProductId: product.ProductId }, { knows: { product } })}
      />
    )
  return (
    <Layout heading={t('MENU-1-8', 'Loja')} onPullToRefresh={load.again}>
      {shelves?.advert && <Html text={shelves.advert} />}
      {!shelves && <Pending refresh={load} height={269} />}
      {shelves?.items.length === 0 && <Empty title={t('STORE-1-7', 'A loja está a mudar as prateleiras.')} />}
      {shelves && <div class="store-list-shelves">{shelves.items.map(draw)}</div>}
      {shelves && <AboutStore />}
    </Layout>
  )
}
