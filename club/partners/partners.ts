/** Answers what the app asks about partners and what they are sought by. */

import { holds } from '../../src/common/search'
import * as endpoints from '../../src/partners/endpoints'
import { ZoltenCard } from '../../src/partners/pop_endpoints'
import * as records from '../../src/partners/records'
import { blank, type RecordOf } from '../../src/runtime/record'
import { inLanguage, type Titles } from '../common/in_language'
import { memberOf } from '../common/members'
import { pictureOf } from '../common/pictures'
import { regions } from '../common/places'
import { answer } from '../server/answers'
import { Refusal } from '../server/refusal'
import { categories, discountKinds } from './kinds'
import { type Discount, type Partner, partners, type Shop } from './network'
import { signOf } from './signs'

/** The number of a category or a region, by its place in the list. */
const idAt = (place: number) => String(place + 1)

const categoryOf = (place: number, language: string) =>
  blank(records.CategoryItem, {
    Id: idAt(place),
    Name: inLanguage(categories[place]?.name ?? '', language),
    IconImage: signOf(categories[place]?.kinds[0]?.[1] ?? '', 6),
  })

export const discountTypeOf = (kind: Discount['kind'], language: string) => {
  const { name, sign } = discountKinds[kind]
  return { Id: kind, Name: inLanguage(name, language), IconImage: signOf(sign, 6) }
}

const shopOf = ({ id, phone, address, zipCode, region, latitude, longitude }: Shop, { name }: Partner) =>
  blank(records.LocationItem2, {
    Id: id,
    Name: name,
    Address: address,
    ZipCode: zipCode,
    City: regions[region] ?? '',
    Phone: phone,
    Latitude: latitude,
    Longitude: longitude,
    Region: blank(records.Types, { Id: idAt(region), Name: regions[region] ?? '' }),
  })

const discountOf = ({ id, kind, value, condition }: Discount, language: string) =>
  blank(records.DiscountItem, {
    Id: id,
    Value: inLanguage(value, language),
    Description: inLanguage(condition, language),
    DiscountType: discountTypeOf(kind, language),
  })

export function recordOf(partner: Partner, language: string) {
  const { id, name, category, sign, phone, domain, shops, discounts } = partner
  return blank(records.ApiV_versionGetPartnersHighlighted, {
    Id: id,
    PartnerId: id,
    Name: name,
    LogoImage: sign ? signOf(sign, Number(id)) : '',
    ThumbnailImage: pictureOf('harbour-and-lighthouse-at-dusk'),
    Phone: phone,
    Email: `ola@${domain}`,
    WebsiteUrl: `https://${domain}`,
    Categories: [categoryOf(category, language)],
    Discounts: discounts.map(discount => discountOf(discount, language)),
    Locations: shops.map(shop => shopOf(shop, partner)),
  })
}

type Asked = RecordOf<(typeof endpoints.ApiV_versionGetPartners)['inputs']>

const isAskedFor = ({ category, discounts, shops, name }: Partner, asked: Asked): boolean =>
  holds(name, asked.queryText) &&
  (!asked.filterByCategoryId || asked.filterByCategoryId === idAt(category)) &&
  (!asked.filterByDiscountTypeId || discounts.some(({ kind }) => kind === asked.filterByDiscountTypeId)) &&
  (!asked.filterByRegionId || shops.some(({ region }) => idAt(region) === asked.filterByRegionId))

answer(endpoints.ApiV_versionGetPartners, asked => {
  memberOf(asked.Authorization)
  const found = partners.filter(partner => isAskedFor(partner, asked))
  return { Response: found.map(partner => recordOf(partner, asked.language)) }
})

answer(endpoints.ApiV_versionGetPartnersHighlighted, ({ Authorization, language }) => {
  memberOf(Authorization)
  const highlighted = partners.filter(({ isHighlighted }) => isHighlighted)
  return { Response: highlighted.map(partner => recordOf(partner, language)) }
})

answer(endpoints.ApiV_versionGetPartnerById, ({ Authorization, language, Id }) => {
  memberOf(Authorization)
  const partner = partners.find(({ id }) => id === Id)
  if (!partner) throw new Refusal(422)
  return { Response: recordOf(partner, language) }
})

answer(endpoints.ApiV_versionGetCategories, ({ Authorization, language }) => {
  memberOf(Authorization)
  return { Response: categories.map((_, place) => categoryOf(place, language)) }
})

answer(endpoints.ApiV_versionGetDiscountsTypes, ({ Authorization }) => {
  memberOf(Authorization)
  const kinds = Object.keys(discountKinds) as (keyof typeof discountKinds)[]
  // It is the one list that is asked for without a language.
  return { Response: kinds.map(kind => discountTypeOf(kind, 'pt-PT')) }
})

answer(endpoints.ApiV_versionGetRegions, ({ Authorization }) => {
  memberOf(Authorization)
  return { Response: regions.map((name, place) => blank(records.Sport, { id: idAt(place), name })) }
})

const shopCount = partners.flatMap(({ shops }) => shops).length

const numbers: readonly Titles[] = [
  [
    `${partners.length} parceiros, ${shopCount} lojas`,
    `${partners.length} partners, ${shopCount} shops`,
    `${partners.length} comercios, ${shopCount} tiendas`,
  ],
  ['Cada sócio poupa 96 € por ano', 'Each member saves €96 a year', 'Cada socio ahorra 96 € al año'],
]

answer(endpoints.ApiV_versionGetPartnersContent, ({ Authorization, language }) => {
  memberOf(Authorization)
  const cards = numbers.map((title, place) =>
    blank(ZoltenCard, {
      Index: place + 1,
      Title: inLanguage(title, language),
      ImageUrl: pictureOf(place ? 'ticket-and-coffee' : 'harbour-and-lighthouse-at-dusk'),
    }),
  )
  return { Response: cards }
})
