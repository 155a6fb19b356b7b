/** Records of the store that nothing uses yet. Those in use stand in `src/store`. */
import { boolean, currency, decimal, type RecordOf, record, shape, text } from '../../runtime/record'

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

/** A picture of the product; the class places the badges on it. */
export const ProductImage = shape({ Classe: text(), Url: text() })
export type ProductImage = RecordOf<typeof ProductImage>

/** A picture whose class is still to be found. */
export const ProductImageUrl = shape({ Url: text() })
export type ProductImageUrl = RecordOf<typeof ProductImageUrl>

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

/** What a variant costs with all that goes onto it. */
export const VariantPriceSummary = shape({
  variantID: text(),
  total_value: decimal(),
  value_member: decimal(),
  value_public: decimal(),
  isActive: boolean(),
})
export type VariantPriceSummary = RecordOf<typeof VariantPriceSummary>

/** The codes typed in the basket. */
export const BasketDiscountCodes = shape({ giftcard: text(), voucher: text() })
export type BasketDiscountCodes = RecordOf<typeof BasketDiscountCodes>

/** The member whose prices the basket shows. */
export const BasketMemberPricing = shape({ member_identification: text(), member_number: text(), isSaved: boolean() })
export type BasketMemberPricing = RecordOf<typeof BasketMemberPricing>
