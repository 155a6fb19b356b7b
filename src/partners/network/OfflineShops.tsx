import { useEffect, useState } from 'preact/hooks'
import type { Str_MyLocation } from '../../common/distance'
import { MyLocation } from '../../common/position'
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
      <ShopList shops={GetPartnerLocation(rows, me)} />
    </div>
  )
}
