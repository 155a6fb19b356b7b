import { boolean, currency, decimal, integer, list, type RecordOf, record, shape, text } from '../runtime/record'

/** The variant of a product that the page shows. */
export const SelectedVariant = shape({
  Image: text(),
  Selected_color: text(),
  Selected_Size: text(),
  Title: text(),
  VariantId: text(),
  Price_member: currency(),
  Price_public: currency(),
  isPromotion: boolean(),
})
export type SelectedVariant = RecordOf<typeof SelectedVariant>

/** What the buyer has chosen for a product: colour and size, and for a shirt what is printed on it. */
export const ShirtPersonalization = shape({
  color: text(),
  group: text(),
  // The player whose name and number are printed.
  id: text(),
  name: text(),
  number: text(),
  size: text(),
  badgesID: list(text()),
  badges: list(integer()),
  isActive: boolean(),
})
export type ShirtPersonalization = RecordOf<typeof ShirtPersonalization>

/** A picture of the product; the class places the badges on it. */
export const ProductImage = shape({ Classe: text(), Url: text() })
export type ProductImage = RecordOf<typeof ProductImage>

/** A badge's pictures for its three places on the shirt. */
export const BadgeImageSet = shape({ center: text(), left: text(), right: text() })
export type BadgeImageSet = RecordOf<typeof BadgeImageSet>

export const PersonalizationBadge = shape({
  badge: text(),
  classes: text(),
  // Only badges of one group go together.
  group: text(),
  name: text(),
  productID: text(),
  variantID: text(),
  value_member: decimal(),
  value_public: decimal(),
  images: record(BadgeImageSet),
  isActive: boolean(),
})
export type PersonalizationBadge = RecordOf<typeof PersonalizationBadge>

/** The pictures laid over the shirt, and their classes. */
export const BadgePreviewSlots = shape({
  back_center: text(),
  back_left: text(),
  back_right: text(),
  class_back_center: text(),
  class_back_left: text(),
  class_back_right: text(),
  class_front_center: text(),
  class_front_left: text(),
  class_front_right: text(),
  front_center: text(),
  front_left: text(),
  front_right: text(),
})
export type BadgePreviewSlots = RecordOf<typeof BadgePreviewSlots>

/** The codes typed in the basket. */
export const BasketDiscountCodes = shape({ giftcard: text(), voucher: text() })
export type BasketDiscountCodes = RecordOf<typeof BasketDiscountCodes>

/** The member whose prices the basket shows. */
export const BasketMemberPricing = shape({ member_identification: text(), member_number: text(), isSaved: boolean() })
export type BasketMemberPricing = RecordOf<typeof BasketMemberPricing>
