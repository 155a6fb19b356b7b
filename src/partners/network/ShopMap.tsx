import 'leaflet/dist/leaflet.css'
import './ShopMap.css'
import { DivIcon, LatLngBounds, LeafletMap, Marker, TileLayer } from 'leaflet'
import { useEffect, useRef } from 'preact/hooks'
import type { Str_MyLocation } from '../../common/distance'
import { giveFocus } from '../../runtime/focus'
import { t } from '../../runtime/texts'
import { type PartnerLocation, placeOf, shortestWay } from './shops'

/** Where the map's pictures come from. */
export interface MapSource {
  readonly ApiKey: string
  /** With {z}, {x}, {y} and {key}. */
  readonly TileAddress: string
}

interface ShopMapProps {
  readonly shops: readonly PartnerLocation[]
  readonly chosen: PartnerLocation | undefined
  readonly me: Str_MyLocation | undefined
  /** Where the person is, once the map may move there. */
  readonly centre: Str_MyLocation | undefined
  /** Nothing while it is on its way: the shops stand on an empty ground. */
  readonly source: MapSource | undefined
  readonly onChoose: (shop: PartnerLocation) => void
}

const pin =
  '<svg viewBox="0 0 30 42" stroke-width="2"><path d="M15 41C10 31 1 25 1 15a14 14 0 0 1 28 0c0 10-9 16-14 26z"/><circle cx="15" cy="15" r="4.5" stroke="none"/></svg>'

function iconOf(shop: PartnerLocation, isChosen: boolean): DivIcon {
  const drawing = document.createElement('div')
  drawing.innerHTML = pin
  if (isChosen) {
    const name = drawing.appendChild(document.createElement('span'))
    name.className = 'shop-map-name'
    name.textContent = shop.Address
  }
  const className = `shop-map-pin${isChosen ? ' shop-map-chosen' : ''}`
  return new DivIcon({ className, html: drawing, iconSize: [30, 42], iconAnchor: [15, 42] })
}

const pointOf = ({ Latitude, Longitude }: Str_MyLocation): [number, number] => [Latitude, Longitude]

/** In kilometres: what lies further from the person than the nearest shop by this is not worth a smaller map. */
const nearby = 2

/** The person and the shops nearby, or else all shops. */
function viewOf(shops: readonly PartnerLocation[], me: Str_MyLocation | undefined): LatLngBounds {
  const furthest = shortestWay(shops) + nearby
  const near = me ? shops.filter(({ DistanceTo }) => DistanceTo <= furthest) : shops
  return new LatLngBounds([...(me ? [me] : []), ...near.flatMap(shop => placeOf(shop) ?? [])].map(pointOf))
}

/** The shops of a partner around the person. */
export function ShopMap({ shops, chosen, me, centre, source, onChoose }: ShopMapProps) {
  const frame = useRef<HTMLDivElement>(null)
  const map = useRef<LeafletMap>(undefined)
  /** Whoever chooses by keyboard goes on from the same shop, whose pin is drawn anew, or was a row of the list before. */
  const isByKeyboard = useRef(chosen !== undefined)
  /** The shop that the map has gone to: whoever has moved on from there is not taken back when the pins are drawn anew. */
  const reached = useRef<PartnerLocation>(undefined)

  const show = (place: Str_MyLocation | undefined) =>
    map.current?.fitBounds(viewOf(shops, place), { padding: [60, 60], maxZoom: 16 })

  useEffect(() => {
    if (!frame.current) return
    const drawn = new LeafletMap(frame.current, { attributionControl: false, zoomControl: false })
    drawn.getContainer().setAttribute('aria-label', t('PARTNERS-3-6', 'Mapa das lojas'))
    map.current = drawn
    show(me)
    return () => drawn.remove()
  }, [])

  useEffect(() => {
    if (!map.current || !source) return
    new TileLayer(source.TileAddress, { maxZoom: 18, key: source.ApiKey }).addTo(map.current)
  }, [source])

  useEffect(() => {
    if (!map.current || !me) return
    const icon = new DivIcon({ className: 'shop-map-me', iconSize: [20, 20] })
    const marker = new Marker(pointOf(me), { icon, interactive: false, keyboard: false }).addTo(map.current)
    return () => void marker.remove()
  }, [me])

  useEffect(() => {
    if (centre) show(centre)
  }, [centre])

  useEffect(() => {
    const isReached = reached.current === chosen
    reached.current = chosen
    const markers = shops.flatMap(shop => {
      const place = placeOf(shop)
      if (!place) return []
      const isChosen = shop.Id === chosen?.Id
      const options = { icon: iconOf(shop, isChosen), title: shop.Address, zIndexOffset: isChosen ? 1000 : 0 }
      const marker = new Marker(pointOf(place), options)
      marker.on('click', () => {
        isByKeyboard.current = marker.getElement() === document.activeElement
        onChoose(shop)
      })
      if (map.current) marker.addTo(map.current)
      if (isChosen && !isReached && isByKeyboard.current) giveFocus(marker.getElement())
      return [marker]
    })
    const place = chosen && placeOf(chosen)
    if (place && !isReached) map.current?.setView(pointOf(place), Math.max(map.current.getZoom(), 15))
    return () => {
      for (const marker of markers) marker.remove()
    }
  }, [shops, chosen])

  return <div ref={frame} class="shop-map" />
}
