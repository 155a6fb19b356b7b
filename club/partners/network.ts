/** The businesses where the loyalty card counts, most of them in the club's own town. */
import { regions } from '../common/places'
import { categories, type Offer, offers } from './kinds'

export interface Shop {
  readonly id: string
  readonly phone: string
  readonly address: string
  readonly zipCode: string
  /** A place in the list of regions. */
  readonly region: number
  readonly latitude: number
  readonly longitude: number
}

export interface Discount extends Offer {
  readonly id: string
}

export interface Partner {
  readonly id: string
  readonly name: string
  /** A place in the list of categories. */
  readonly category: number
  /** Nothing for a partner that has sent none. */
  readonly sign: string | undefined
  readonly phone: string
  /** What its web site and its e-mail address end in. */
  readonly domain: string
  readonly isHighlighted: boolean
  readonly shops: readonly Shop[]
  readonly discounts: readonly Discount[]
}

/** After what the partners are named. */
const places = [
  ...['Molhe', 'Serra Lume', 'Cais', 'Lota', 'Farol', 'Maré', 'Foz', 'Redes', 'Barra', 'Salinas', 'Moinho', 'Ribeira'],
  ...['Duna', 'Gaivota', 'Enseada', 'Nortada', 'Bússola', 'Âncora', 'Pinhal', 'Outeiro', 'Ponte', 'Praça', 'Boia'],
]

const streets = [
  ...['Rua do Molhe', 'Largo da Lota', 'Avenida do Farol', 'Rua das Redes', 'Praça do Cais', 'Travessa das Salinas'],
  ...['Rua Nova da Foz', 'Alameda do Pinhal', 'Rua dos Remadores', 'Largo da Ribeira', 'Rua do Moinho'],
]

/** The stadium's town, and others that partners have shops in. */
const towns = [
  { region: 'Setúbal', zipCode: 2900, latitude: 38.5229, longitude: -8.8931 },
  { region: 'Lisboa', zipCode: 1200, latitude: 38.7139, longitude: -9.1394 },
  { region: 'Évora', zipCode: 7000, latitude: 38.5714, longitude: -7.9135 },
  { region: 'Porto', zipCode: 4000, latitude: 41.1496, longitude: -8.6109 },
  { region: 'Faro', zipCode: 8000, latitude: 37.0194, longitude: -7.9304 },
  { region: 'Coimbra', zipCode: 3000, latitude: 40.2111, longitude: -8.4291 },
] as const

/** The first shop answers for the partner. */
const phoneOf = (partner: number, shop: number): string =>
  `200 ${String(shop).padStart(3, '0')} ${String(partner).padStart(3, '0')}`

/** The partner's shops lie around the middle of the town, each a little further out than the one before. */
function shopOf(partner: number, shop: number): Shop {
  const isAway = shop > 1 && partner % 3 === 2
  const town = towns[isAway ? 1 + ((partner + shop) % (towns.length - 1)) : 0] ?? towns[0]
  const way = partner * 2.4 + shop * 1.9
  const distance = 0.0035 + shop * 0.0028 + (partner % 7) * 0.0009
  return {
    id: `${partner}-${shop}`,
    phone: phoneOf(partner, shop),
    address: `${streets[(partner + shop) % streets.length]}, ${12 + ((partner * 7 + shop * 29) % 90)}`,
    zipCode: `${town.zipCode}-${String(100 + ((partner * 13 + shop) % 800))}`,
    region: regions.indexOf(town.region),
    // Five places after the point are a metre.
    latitude: Number((town.latitude + Math.sin(way) * distance).toFixed(5)),
    longitude: Number((town.longitude + Math.cos(way) * distance * 1.28).toFixed(5)),
  }
}

const discountsOf = (partner: number): Discount[] =>
  [partner, partner + 2].slice(partner % 2).flatMap((number, place) => {
    const offer = offers[number % offers.length]
    return offer ? [{ ...offer, id: `${partner}-${place}` }] : []
  })

const domainOf = (name: string): string =>
  `${name.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase().replace(/\W+/g, '-')}.example`

const ofEachKind = 5

const businesses = categories
  .flatMap(({ kinds }, category) => kinds.map((kind, place) => ({ kind, category, place })))
  .flatMap(({ kind: [kind, sign], category, place }, number) =>
    Array.from({ length: ofEachKind }, (_, turn) => ({
      name: `${kind} ${places[(category + turn * 4 + place * 3) % places.length]}`,
      category,
      sign: (number + turn) % 9 === 8 ? undefined : sign,
      // Two in each category, all the first ones before the second.
      order: turn === 0 && place < 2 ? place : 2,
    })),
  )
  .slice(0, 214)

/** Those that the club recommends come first. */
export const partners: readonly Partner[] = businesses
  .toSorted((one, other) => one.order - other.order)
  .map(({ order, ...business }, number) => ({
    ...business,
    isHighlighted: order < 2,
    id: String(7001 + number),
    phone: phoneOf(number, 0),
    domain: domainOf(business.name),
    shops: Array.from({ length: number === 0 ? 5 : 1 + (number % 4) }, (_, shop) => shopOf(number, shop)),
    discounts: discountsOf(number),
  }))
