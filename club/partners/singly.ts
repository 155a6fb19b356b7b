/** Shops and discounts that are asked for by themselves, not with all that the club tells of a partner. */
import * as endpoints from '../../src/partners/older/endpoints'
import { ApiV_versionGetPartners } from '../../src/partners/records'
import { blank } from '../../src/runtime/record'
import { inLanguage } from '../common/in_language'
import { memberOf } from '../common/members'
import { regions } from '../common/places'
import { answer } from '../server/answers'
import { type Discount, type Partner, partners } from './network'
import { discountTypeOf } from './partners'

const withId = (wanted: string) => partners.filter(({ id }) => id === wanted)

const briefly = ({ id, name }: Partner) => blank(ApiV_versionGetPartners, { Id: id, Name: name })

const discountOf = (partner: Partner, { id, kind, value, condition }: Discount, language: string) =>
  blank(endpoints.Highlighted2, {
    Id: id,
    Value: inLanguage(value, language),
    Description: inLanguage(condition, language),
    DiscountType: discountTypeOf(kind, language).Name,
    Partner: briefly(partner),
  })

const discountsOf = (some: readonly Partner[], language: string) =>
  some.flatMap(partner => partner.discounts.map(discount => discountOf(partner, discount, language)))

answer(endpoints.ApiV_versionGetLocations, ({ Authorization, id }) => {
  memberOf(Authorization)
  const shops = withId(id).flatMap(partner =>
    partner.shops.map(shop =>
      blank(endpoints.ApiV_versionGetLocationsResponse, {
        Id: shop.id,
        Address: shop.address,
        ZipCode: shop.zipCode,
        City: regions[shop.region] ?? '',
        Latitude: String(shop.latitude),
        Longitude: String(shop.longitude),
        Partner: briefly(partner),
      }),
    ),
  )
  return { Response: shops }
})

answer(endpoints.GetDiscountsHighlighted, ({ Authorization, language }) => {
  memberOf(Authorization)
  const highlighted = partners.filter(({ isHighlighted }) => isHighlighted)
  return { Response: discountsOf(highlighted, language) }
})

answer(endpoints.GetDiscountsByPartnerId, ({ Authorization, language, PartnerId }) => {
  memberOf(Authorization)
  return { Response: discountsOf(withId(PartnerId), language) }
})

answer(endpoints.GetDiscountByPartnerIdAndDiscountId, ({ Authorization, language, partnerId, discountId }) => {
  memberOf(Authorization)
  const found = discountsOf(withId(partnerId), language).find(({ Id }) => Id === discountId)
  return { Response: found ?? blank(endpoints.Highlighted2) }
})
