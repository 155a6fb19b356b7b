import { useRef, useState } from 'preact/hooks'
import { type StoreDetails as route, StoreList } from '../../common/routes'
import { useSync } from '../../common/use_sync'
import { guarded } from '../../runtime/errors'
import { back, go, type InputsOf, noted } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Button } from '../../widgets/buttons/Button'
import { Layout } from '../../widgets/frame/Layout'
import { Empty } from '../../widgets/lists/Empty'
import { Pending } from '../../widgets/lists/Pending'
import { askAhead } from '../comments/comments'
import type { ProductDetail } from '../product_records'
import { areComplete, completeExtras, GetProductDetail, noExtras, type Offer } from '../products'
import { ProductPage } from './ProductPage'
import { ProductPreview } from './ProductPictures'

/**
 * All is asked for at once, and the product shows as soon as it has come. What can go onto a shirt stays while the rest is
 * asked anew.
 */
function useOffer(id: string) {
  const [offer, setOffer] = useState<Offer>()
  const [isGone, setGone] = useState(false)
  const isFirst = useRef(true)
  const extras = useRef(noExtras)
  const load = useSync(() =>
    guarded('StoreDetails.OnReady', false, async () => {
      const coming = GetProductDetail(id)
      const asked = completeExtras(extras.current).then(found => {
        extras.current = found
      })
      if (isFirst.current) askAhead({ TopicType: 'product', TopicId: id })
      isFirst.current = false
      const product = await coming
      setGone(!product)
      if (!product) return true
      setOffer({ ...(product.IsCustomizable ? extras.current : noExtras), product })
      if (!product.IsCustomizable) return true
      await asked
      setOffer({ ...extras.current, product })
      return areComplete(extras.current)
    }),
  )
  return { offer, isGone, load }
}

/** One product of the store. */
export default function StoreDetails({ LocalStoreProductId }: InputsOf<typeof route>) {
  const { offer, isGone, load } = useOffer(LocalStoreProductId)
  // From the shelves, it is known what it looks like; what it costs and what there is of it, the club tells.
  const [known] = useState(() => noted<ProductDetail | undefined>('product', undefined))
  if (offer && !isGone) return <ProductPage offer={offer} onAgain={load.again} />
  return (
    <Layout heading={known?.Title ?? t('MENU-1-8', 'Loja')} onBack={() => back(StoreList)}>
      {known && !isGone && <ProductPreview product={known} />}
      {isGone ? (
        <Empty title={t('BASKET-2-3', 'Este artigo já não está à venda.')}>
          <Button kind="quiet" onTap={() => go(StoreList)}>
            {t('BASKET-1-11', 'Ver a loja')}
          </Button>
        </Empty>
      ) : (
        <Pending refresh={load} height={269} />
      )}
    </Layout>
  )
}
