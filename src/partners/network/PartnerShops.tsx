import './PartnerShops.css'
import { useState } from 'preact/hooks'
import type { Str_MyLocation } from '../../common/distance'
import type { PARTNERRec } from '../../core_service/tables'
import { useBackKey } from '../../runtime/back_key'
import { locale, t } from '../../runtime/texts'
import { IconButton } from '../../widgets/buttons/IconButton'
import { lazily } from '../../widgets/lazily'
import { Icon } from '../../widgets/pictures/Icon'
import { PartnerSign } from './PartnerSign'
import { ShopList } from './ShopList'
import { distanceText, type PartnerLocation, placeOf } from './shops'

const ShopMap = lazily(async () => (await import('./ShopMap')).ShopMap)

/** Where the map's pictures come from. */
export interface MapSource {
  readonly ApiKey: string
  readonly TileAddress: string
}

interface PartnerShopsProps {
  readonly partner: PARTNERRec
  readonly shops: readonly PartnerLocation[]
  readonly me: Str_MyLocation | undefined
  /** Nothing where the club has no map: the list serves alone. */
  readonly source: MapSource | undefined
  readonly onClose: () => void
}

/** "5 lojas, a mais próxima a 400 m" */
function summary(shops: readonly PartnerLocation[]): string {
  const distance = shops[0] ? distanceText(shops[0], locale.value) : ''
  if (shops.length === 1)
    return distance ? t('PARTNERS-3-1', '1 loja, a {distance}', { distance }) : t('PARTNERS-3-2', '1 loja')
  return distance
    ? t('PARTNERS-3-3', '{count} lojas, a mais próxima a {distance}', { count: shops.length, distance })
    : t('PARTNERS-3-4', '{count} lojas', { count: shops.length })
}

/** A partner's shops on the map, or in a list: its head leads from one to the other. */
export function PartnerShops({ partner, shops, me, source, onClose }: PartnerShopsProps) {
  useBackKey(onClose)
  // Without a single shop's place there is nothing to show on it.
  const map = shops.some(shop => placeOf(shop)) ? source : undefined
  const [isExpanded, setExpanded] = useState(false)
  const [chosen, choose] = useState<PartnerLocation>()
  const showOnMap = (shop: PartnerLocation) => {
    choose(shop)
    setExpanded(false)
  }
  const isMap = map !== undefined && !isExpanded
  return (
    <section class="partner-shops edge-to-edge">
      {isMap && (
        <div class="partner-shops-map">
          <ShopMap
            shops={shops}
            chosen={chosen}
            me={me}
            tiles={map.TileAddress}
            apiKey={map.ApiKey}
            onChoose={choose}
          />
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
        {map && <Icon name={isExpanded ? 'down' : 'up'} />}
      </button>
      {!isMap && (
        <div class="partner-shops-list">
          <ShopList shops={shops} onChoose={map && showOnMap} />
        </div>
      )}
    </section>
  )
}
