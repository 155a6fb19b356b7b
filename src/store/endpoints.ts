/**
 * All that the club's store can be asked: each call with what it takes, in the service's order, and what its
 * `Response` is.
 *
 *   const { Response } = await callAsMember('GetBasket', store.ApiV_versionCommerceBasketGet, {})
 */
import { MemberInfo } from '../common/account/endpoints'
import { memberInputs } from '../common/endpoints'
import { type Attribute, type Attributes, boolean, decimal, integer, list, record, text } from '../runtime/record'
import { type ServerAction, serverAction } from '../runtime/server_action'
import { MediaItem } from '../structures/content'
import {
  ApiV_Commerce_Basket_Add,
  Commerce_Cart,
  Commerce_Input_Del,
  Commerce_Input_Set,
  Commerce_Input_Upd,
  ProductBasket,
  VoucherJSON,
} from './basket_records'
import {
  ApiV_Commerce_CouponList,
  Commerce_CheckoutC,
  Commerce_Input_Shi,
  Commerce_Input_Sub,
  Commerce_OrderData,
  Common_Country,
} from './order_records'
import {
  Commerce_Product,
  Commerce_ProductNo,
  Commerce_SearchRes,
  ProductBadge,
  ProductDetail,
  ProductList,
  ProductPlayerName,
} from './product_records'

type Endpoints = Readonly<Record<string, readonly [inputs: Attributes, response: Attribute<unknown>]>>

type Actions<E extends Endpoints> = {
  readonly [Name in keyof E]: ServerAction<E[Name][0], { readonly Response: E[Name][1] }>
}

const actions = <const E extends Endpoints>(endpoints: E): Actions<E> =>
  Object.fromEntries(
    Object.entries(endpoints).map(([name, [inputs, Response]]) => [
      name,
      serverAction('QMR_Library', name, inputs, { Response }),
    ]),
  ) as Actions<E>

const version = { version: text() }
const inLanguage = { language: text(), ...version }
const voucher = { Request: record(VoucherJSON), ...memberInputs }
const page = { sortField: text(), sortDirection: text(), pageNumber: text(), pageSize: text() }

export const store = actions({
  // The basket of the signed-in member. Each change answers with the whole basket.
  ApiV_versionCommerceBasketGet: [memberInputs, record(ProductBasket)],
  ApiV_versionCommerceBasketAddPost: [
    { Request: list(ApiV_Commerce_Basket_Add), ...memberInputs },
    record(ProductBasket),
  ],
  ApiV_versionCommerceBasketChangePost: [
    { updateCartLine: record(Commerce_Input_Upd), ...memberInputs },
    record(ProductBasket),
  ],
  ApiV_versionCommerceBasketRemovePost: [
    { deleteCartLine: record(Commerce_Input_Del), ...memberInputs },
    record(ProductBasket),
  ],
  ApiV_versionCommerceBasketClearPost: [memberInputs, record(ProductBasket)],
  ApiV_versionCommerceBasketVoucherPost: [voucher, record(ProductBasket)],
  ApiV_versionCommerceBasketRemoveVoucherPost: [voucher, record(ProductBasket)],
  ApiV_versionCommerceBasketAddCommerceVoucherPost: [voucher, record(ProductBasket)],
  ApiV_versionCommerceBasketRemoveCommerceVoucherPos: [voucher, record(ProductBasket)],
  ApiV_versionCommerceBasketSetestimateGet: [{ countryCode: text(), ...memberInputs }, record(Commerce_Cart)],

  // Products, and what shirts are printed with.
  Api_CommerceProductsGet: [
    { count: integer(), ...version, categoryid: text(), pageSize: text() },
    record(ProductList),
  ],
  Api_CommerceProductsCategoryId: [
    {
      ...version,
      categoryid: text(),
      pageSize: text(),
      pageNumber: integer(),
      language: text(),
      sortField: text(),
      sortDirection: text(),
    },
    record(ProductList),
  ],
  Api_CommerceProductByIdGet: [{ ...version, id: text(), language: text() }, record(ProductDetail)],
  Api_CommerceCustomizationBadgesGet: [{ ...version, language: text() }, list(ProductBadge)],
  ApiV_versionCommercePromotionsDiscounts: [inLanguage, list(MediaItem)],
  ApiV_versionCommercePromotionsHighlight: [inLanguage, list(MediaItem)],
  ApiV_versionCommerceProductByIdNotifyPost: [
    { id: text(), productNotificationSubscription: record(Commerce_ProductNo), ...inLanguage },
    record(MemberInfo),
  ],

  // Nothing asks for these yet.
  ApiV_versionCommerceBasketSetpricingtypePost: [
    { setCartPricingType: record(Commerce_Input_Set), associateMemberInfo: boolean(), ...version },
    record(Commerce_Cart),
  ],
  ApiV_versionCommerceBasketCheckoutGet: [version, record(Commerce_CheckoutC)],
  ApiV_versionCommerceBasketMergePost: [
    { encodedOldCustomerIdentification: text(), ...version },
    record(ProductBasket),
  ],
  ApiV_versionCommerceBasketSetshippingPost: [
    { shippingMethods: record(Commerce_Input_Shi), ...version },
    record(Commerce_CheckoutC),
  ],
  ApiV_versionCommerceBasketShippingcountriesGet: [inLanguage, record(Common_Country)],
  ApiV_versionCommerceBasketSubmitPost: [
    { submitOrder: record(Commerce_Input_Sub), ...version },
    record(Commerce_OrderData),
  ],
  ApiV_versionCommercePromotionsCouponsGet: [version, record(ApiV_Commerce_CouponList)],
  Api_CommerceCustomizationPlayersGet: [{ ...version, language: text() }, list(ProductPlayerName)],
  ApiV_versionCommerceProductsJerseycustomizationBad: [inLanguage, record(ProductBadge)],
  ApiV_versionCommerceProductsJerseycustomizationPla: [inLanguage, record(ProductPlayerName)],
  ApiV_versionCommerceProductByIdGet: [{ id: text(), ...inLanguage }, record(Commerce_Product)],
  ApiV_versionCommerceProductByIdRelatedGet: [{ id: text(), ...inLanguage }, list(Commerce_Product)],
  ApiV_versionCommerceProductByIdStockGet: [{ id: text(), ...version }, integer()],
  ApiV_versionCommerceProductsByCategoryIdGet: [
    {
      categoryId: text(),
      facets: text(),
      ...page,
      searchKeyword: text(),
      maxPrice: decimal(),
      minPrice: decimal(),
      color: text(),
      promoOnly: boolean(),
      newOnly: boolean(),
      ...inLanguage,
    },
    record(Commerce_SearchRes),
  ],
  ApiV_versionCommerceProductsDummyGet: [{ count: integer(), ...inLanguage }, record(Commerce_SearchRes)],
  ApiV_versionCommerceProductsGet: [
    { playerId: text(), ...page, ids: text(), ...inLanguage },
    record(Commerce_SearchRes),
  ],
  ApiV_versionCommerceProductsMuseumstadiumGet: [
    { facets: text(), ...page, ...inLanguage },
    record(Commerce_SearchRes),
  ],
  ApiV_versionCommerceProductsVantixGet: [
    { seasonId: text(), titleTypeId: text(), facets: text(), ...page, ...inLanguage },
    record(Commerce_SearchRes),
  ],
  ApiV_versionCommerceProductsTicketingGet: [
    {
      eventId: text(),
      bundle: text(),
      ...page,
      promoOnly: boolean(),
      competitionId: text(),
      onSaleOnly: boolean(),
      ...inLanguage,
    },
    record(Commerce_SearchRes),
  ],
})

/** The print on a shirt, which is ordered and paid as a product of its own. */
export const GetProductCostumization = serverAction(
  'QMR_BusinessLogic',
  'GetProductCostumization',
  { Language: text() },
  { productBadges: record(ProductDetail) },
)
