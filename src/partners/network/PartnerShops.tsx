import './PartnerShops.css'
import { useSignal } from '@preact/signals'
import { useState } from 'preact/hooks'
import { useSync } from '../../common/use_sync'
import type { PARTNERRec } from '../../core_service/tables'
import { useBackKey } from '../../runtime/back_key'
import { guarded } from '../../runtime/errors'
import { call } from '../../runtime/server_action'
import { locale, t } from '../../runtime/texts'
import { IconButton } from '../../widgets/buttons/IconButton'
import { lazily } from '../../widgets/lazily'
import { Icon } from '../../widgets/pictures/Icon'
import { GetApiKeyGoogleMaps } from '../endpoints'
import { PartnerSign } from './PartnerSign'
import { ShopList } from './ShopList'
import type { MapSource } from './ShopMap'
import { distanceText, type PartnerLocation, placeOf, type ShopRow, shortestWay } from './shops'
import { useShops } from './use_shops'

const ShopMap = lazily(async () => (await import('./ShopMap')).ShopMap)

interface PartnerShopsProps {
  readonly partner: PARTNERRec
  readonly rows: readonly ShopRow[]
  readonly onClose: () => void
}

/** "5 lojas, a mais próxima a 400 m" */
function summary(shops: readonly PartnerLocation[]): string {
  const distance = distanceText(shortestWay(shops), locale.value)
  if (shops.length === 1)
    return distance ? t('PARTNERS-3-1', '1 loja, a {distance}', { distance }) : t('PARTNERS-3-2', '1 loja')
  return distance
    ? t('PARTNERS-3-3', '{count} lojas, a mais próxima a {distance}', { count: shops.length, distance })
    : t('PARTNERS-3-4', '{count} lojas', { count: shops.length })
}

/** Nothing while it is on its way; one that was lost there is asked for again. */
function useMapSource(): MapSource | undefined {
  const source = useSignal<MapSource | undefined>(undefined)
  useSync(async () => {
    source.value ??= await guarded('Location.GetApiKeyGoogleMaps', undefined, () => call(GetApiKeyGoogleMaps, {}))
    return source.value !== undefined
  })
  return source.value
}

/** A partner's shops on the map, or in a list: its head leads from one to the other. */
export function PartnerShops({ partner, rows, onClose }: PartnerShopsProps) {
  useBackKey(onClose)
  const { shops, me, centre } = useShops(rows)
  const source = useMapSource()
  // Where the club has no map, or knows not a single shop's place, the list serves alone.
  const hasMap = source?.TileAddress !== '' && shops.some(shop => placeOf(shop))
  const [isExpanded, setExpanded] = useState(false)
  const [chosen, choose] = useState<PartnerLocation>()
  const showOnMap = (shop: PartnerLocation) => {
    choose(shop)
    setExpanded(false)
  }
  const isMap = hasMap && !isExpanded
  return (
    <section class="partner-shops edge-to-edge">
      {isMap && (
        <div class="partner-shops-map">
          <ShopMap shops={shops} chosen={chosen} me={me} centre={centre} source={source} onChoose={choose} />
          <span class="partner-shops-close">
            <IconButton icon="close" label={t('PARTNERS-3-5', 'Fechar o mapa')} onTap={onClose} />
          </span>
        </div>
      )}
      <button type="button" class="partner-shops-head" aria-expanded={!isMap} onClick={() => setExpanded(!isExpanded)}>
        <PartnerSign partner={partner} />
        <span>
          <span class="heading">{partner.Name}</span>
          <br />
          <span class="small soft">{summary(shops)}</span>
        </span>
        {hasMap && <Icon name={isExpanded ? 'down' : 'up'} />}
      </button>
      {!isMap && (
        <div class="partner-shops-list">
          <ShopList shops={shops} onChoose={hasMap ? showOnMap : undefined} />
        </div>
      )}
    </section>
  )
}
