/** What the store's service tells about its products. */
import {
  boolean,
  camelShape,
  dateTime,
  decimal,
  integer,
  list,
  longInteger,
  type RecordOf,
  record,
  shape,
  text,
} from '../runtime/record'

export const Image = camelShape({
  Url: text(),
  AltText: text(),
  // "1" for a picture of the product; others are of no use to the app.
  Type: text(),
})
export type Image = RecordOf<typeof Image>

/** Unlike all others it is written with capital letters. */
export const ThumbnailImage = shape({ Url: text(), AltText: text(), Type: longInteger() })
export type ThumbnailImage = RecordOf<typeof ThumbnailImage>

/** A colour and size of a product that can be bought. */
export const VariantItem = camelShape({
  VariantId: text(),
  // Empty where the product's own title says enough.
  Title: text(),
  // As the web view understands it: "white", "#c30000".
  Color: text(),
  Size: text(),
  PricePublic: decimal(),
  PriceMember: decimal(),
  IsPromotion: boolean(),
  StockCount: decimal(),
  // With less than this in stock, there is little left.
  ReorderPoint: decimal(),
  Media: list(Image),
})
export type VariantItem = RecordOf<typeof VariantItem>

/** What can be chosen, and in which order it is offered. */
export const VariantsDisplayInfoItem = camelShape({
  VariantType: text(),
  Label: text(),
  Values: list(text()),
  // "Color" or "Size".
  Name: text(),
})

/** A product, or an advertisement in its place. */
export const ProductDetail = camelShape({
  ProductId: text(),
  Title: text(),
  // With markup.
  Description: text(),
  ThumbnailImage: record(ThumbnailImage),
  Media: list(Image),
  Variants: list(VariantItem),
  VariantsDisplayInfo: list(VariantsDisplayInfoItem),
  PricePublic: decimal(),
  // While a promotion runs, it is the member's price in it.
  PriceMember: decimal(),
  PricePromotion: decimal(),
  IsPromotion: boolean(),
  PromotionStartDate: dateTime(),
  PromotionEndDate: dateTime(),
  PromotionLabel: text(),
  NewUntil: dateTime(),
  // Until then the product can be ordered, but not delivered.
  AvailabilityDate: dateTime(),
  StockCount: decimal(),
  Tags: list(text()),
  IsHighlighted: boolean(),
  IsCustomizable: boolean(),
  IsReviewable: boolean(),
  CustomerAverageRating: decimal(),
  IsAds: boolean(),
  // The web page that an advertisement opens.
  ProductUrl: text(),
})
export type ProductDetail = RecordOf<typeof ProductDetail>

/** A badge that is put on a shirt. It is a product itself, with its own price. */
export const ProductBadge = camelShape({
  ProductId: text(),
  VariantId: text(),
  Title: text(),
  PricePublic: decimal(),
  PriceMember: decimal(),
  ThumbnailImage: record(ThumbnailImage),
  // One for each place on the shirt that it is put on.
  Media: list(ThumbnailImage),
})
export type ProductBadge = RecordOf<typeof ProductBadge>

/** A player whose name and number are printed on shirts. */
export const ProductPlayerName = shape({ Id: text(), Name: text(), JerseyNumber: longInteger() })
export type ProductPlayerName = RecordOf<typeof ProductPlayerName>

export const FoundValueItem = camelShape({ Name: text(), AggregateCount: longInteger() })

/** Something that products can be sorted out by, with how many there are of each value. */
export const FacetItem = camelShape({ FoundValues: list(FoundValueItem), Name: text(), DisplayName: text() })

export const Pagination = camelShape({ PageNumber: integer(), TotalResultCount: integer() })

export const ProductList = camelShape({
  Items: list(ProductDetail),
  Facets: list(FacetItem),
  Pagination: record(Pagination),
  Title: text(),
})
export type ProductList = RecordOf<typeof ProductList>

/*
 * The newer half of the service has its own forms for the same things. Their names have lost a common
 * beginning, and are cut off where the service cuts them.
 */

export const Commerce_FacetValu = shape({ name: text(), aggregateCount: integer() })
export const valuesItem = shape({ Value: text() })

export const Commerce_Facets = shape({
  foundValues: list(Commerce_FacetValu),
  name: text(),
  displayName: text(),
  values: list(valuesItem),
})

export const Commerce_Paginatio = shape({
  pageNumber: integer(),
  numberOfPages: integer(),
  pageResultCount: integer(),
  startResultIndex: integer(),
  endResultIndex: integer(),
  totalResultCount: integer(),
})

export const Commerce_SearchRes = shape({
  items: list(ProductDetail),
  facets: list(Commerce_Facets),
  pagination: record(Commerce_Paginatio),
  title: text(),
})

export const Commerce_Product = shape({ productId: text(), title: text(), pricePublic: decimal() })

/** Asks for an e-mail when something changes about a product. */
export const Commerce_ProductNo = shape({ email: text(), type: text() })

/** An address, as an order carries it. */
export const Commerce_Input_Par = shape({
  name: text(),
  address1: text(),
  address2: text(),
  country: text(),
  city: text(),
  zipPostalCode: text(),
  externalId: text(),
  partyId: text(),
})
