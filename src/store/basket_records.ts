/** The basket as the store's service keeps it, and what changes it. */
import {
  boolean,
  camelShape,
  currency,
  dateTime,
  decimal,
  integer,
  list,
  longInteger,
  named,
  type RecordOf,
  record,
  shape,
  text,
} from '../runtime/record'

/** A seat in the stadium, for tickets and season passes. */
export const Seat = shape({
  MemberNumber: longInteger(),
  Stand: named('StandName', text()),
  floor: named('FloorName', text()),
  zone: named('ZoneName', text()),
  sector: named('SectorName', text()),
  row: named('Row', text()),
  place: named('Place', text()),
  door: named('Door', text()),
  Value: decimal(),
})

/** What makes a line differ from others of its product, as it is ordered. */
export const CustomData = shape({
  Size: text(),
  Color: text(),
  MemberNumber: longInteger(),
  MemberCreate: text(),
  // What is printed on the shirt: "BARROCAS 8".
  Customization: named('customization', text()),
  CustumizationProduct: boolean(),
  PriceOverride: text(),
  MonthlyPayment: text(),
  Validity: text(),
  Seat: record(Seat),
})

export const MemberCreate_Raw_Json = shape({ name: text(), email: text() })

/** The same, as it comes back. */
export const CustomDatum = shape({
  Size: text(),
  Color: text(),
  MemberNumber: longInteger(),
  MemberCreate: text(),
  Costumization: named('costumization', text()),
  CustumizationProduct: boolean(),
  PriceOverride: text(),
  MonthlyPayment: text(),
  Validity: text(),
  Seat_raw: named('Seat', text()),
  SeatArray: record(Seat),
  MemberCreateArray: record(MemberCreate_Raw_Json),
})

export const ApiV_Commerce_Basket_CustomData = shape({ customization: text() })

/** What goes with a product: the print on a shirt, its badges. */
export const ApiV_Commerce_Basket_Bundle = camelShape({
  productId: text(),
  variantId: text(),
  quantity: decimal(),
  CustomData: record(ApiV_Commerce_Basket_CustomData),
  cartPricingType: text(),
})
export type ApiV_Commerce_Basket_Bundle = RecordOf<typeof ApiV_Commerce_Basket_Bundle>

/** A product that is put into the basket. */
export const ApiV_Commerce_Basket_Add = camelShape({
  ProductId: text(),
  VariantId: text(),
  Quantity: longInteger(),
  CustomData: record(CustomData),
  CartPricingType: text(),
  bundledProducts: list(ApiV_Commerce_Basket_Bundle),
})
export type ApiV_Commerce_Basket_Add = RecordOf<typeof ApiV_Commerce_Basket_Add>

export const ProductBasket_Line = shape({
  externalCartLineId: text(),
  productId: text(),
  variantId: text(),
  // "Merchandising" is sold in the app; all else ("Vantix", "Ticketing" …) on the club's web site.
  productType: text(),
  title: text(),
  // Of a printed shirt it is the back.
  imageUrl: text(),
  customData: record(CustomDatum),
  // The names of those on a shirt.
  badges: list(text()),
  quantity: integer(),
  stockCount: integer(),
  // With print and badges, at the prices that count for this basket.
  productPrice: currency(),
  totalPrice: currency(),
  // The app's own: the line is being changed.
  isLoading: boolean(),
})
export type ProductBasket_Line = RecordOf<typeof ProductBasket_Line>

/** What tells a line from others of its product: "M, RUI 7, Campeonato". */
export const particularsOf = ({ customData, badges }: ProductBasket_Line): string =>
  [customData.Size, customData.Costumization, ...badges].filter(Boolean).join(', ')

/** The whole name of a line: "Camisola principal, M, RUI 7, Campeonato". */
export const nameOf = (line: ProductBasket_Line): string => [line.title, particularsOf(line)].filter(Boolean).join(', ')

/** A voucher or a gift cheque in the basket. */
export const Commerce_CartAdjus = shape({
  // "0" for a voucher, "1" for a gift cheque.
  type: text(),
  // The code.
  description: text(),
  amount: text(),
})
export type Commerce_CartAdjus = RecordOf<typeof Commerce_CartAdjus>

/** What it costs to bring the basket to a country, and when it arrives. */
export const Commerce_Estimated = shape({
  countryCode: text(),
  amount: currency(),
  estimatedDate: dateTime(),
  // Something in the basket is not there yet: it can come later than the rest.
  hasPreSaleValues: boolean(),
  splitShippingEstimatedDate: dateTime(),
})

export const ProductBasket = shape({
  lineItemCount: longInteger(),
  lines: list(ProductBasket_Line),
  adjustments: list(Commerce_CartAdjus),
  discountAmount: decimal(),
  memberDiscountAmount: decimal(),
  memberTotalAmount: decimal(),
  publicTotalAmount: decimal(),
  totalAmount: decimal(),
  estimatedShipping: record(Commerce_Estimated),
  // Whose prices count: "Member" or "Public".
  cartPricingType: text(),
  // What others have bought out of the basket, in words for the member; it stands there until the next change.
  soldMeanwhile: text(),
  // Why the change that was asked for was not made: "stock", "line", "article", "print", "voucher", "cheque", "wait", "country"; empty when it was.
  refusal: text(),
  // How many pieces could be added in place of those that were refused.
  piecesLeft: integer(),
})
export type ProductBasket = RecordOf<typeof ProductBasket>

/** The basket, as the estimate and the change of its prices answer with it. */
export const Commerce_Cart = ProductBasket

export const Commerce_Input_Upd = shape({ externalCartLineId: text(), quantity: integer() })
export const Commerce_Input_Del = shape({ externalCartLineId: text() })
export const VoucherJSON = camelShape({ Value: text() })

/** Whose prices count for the basket. */
export const Commerce_Input_Set = shape({ cartPricingType: text(), memberNumber: text(), documentNumber: text() })

/** A voucher or a gift cheque in an order. */
export const Commerce_CartAdju2 = shape({
  amount: text(),
  description: text(),
  isCharge: boolean(),
  lineNumber: longInteger(),
  percentage: decimal(),
  type: text(),
})
