import { useEffect, useState } from 'preact/hooks'
import type { Str_MyLocation } from '../../common/distance'
import { MyLocation } from '../../common/position'
import { t } from '../../runtime/texts'
import { ShopList } from './ShopList'
import { GetPartnerLocation } from './shops'

/** Without a connection there is no map, but the phone still knows the shops, and where it is itself. */
export function OfflineShops({ rows }: { readonly rows: Parameters<typeof GetPartnerLocation>[0] }) {
  const [me, setMe] = useState<Str_MyLocation>()
  useEffect(() => {
    MyLocation().then(setMe)
  }, [])
  return (
    <div>
      <p>{t('LOADING-1-3', 'Ligação à Internet Indisponível. Aplicação em modo offline.')}</p>
      <ShopList shops={GetPartnerLocation(rows, me)} />
    </div>
  )
}
