import { ShopList } from './ShopList'
import type { ShopRow } from './shops'
import { useShops } from './use_shops'

/** Without a connection there is no map, but the phone still knows the shops, and where it is itself. */
export const OfflineShops = ({ rows }: { readonly rows: readonly ShopRow[] }) => (
  <div>
    <ShopList shops={useShops(rows).shops} />
  </div>
)
