/** What the store's screens ask the club for. Nothing of it is kept on the device: prices and stock are only true now. */
import { CheckOnline } from '../common/connectivity'
import { callInLanguage } from '../common/language'
import { AppError, guarded } from '../runtime/errors'
import { type Attribute, type Attributes, blank } from '../runtime/record'
import type { ServerAction } from '../runtime/server_action'
import { GetProductCostumization as customization, store } from './endpoints'
import { ListOrderProducts } from './product_list'
import { ProductDetail, type ProductList } from './product_records'

/** A list that a screen can do without: one that did not come, or came empty, is noted and answered empty. */
const listOf = <T>(
  label: string,
  action: ServerAction<Attributes, { readonly Response: Attribute<T[]> }>,
  missing: string,
): Promise<readonly T[]> =>
  guarded<readonly T[]>(`Store.${label}`, [], async () => {
    const { Response } = await callInLanguage(action, {})
    if (Response.length === 0) throw new AppError('user', missing)
    return Response
  })

export const GetAdsList = () =>
  listOf('GetAdsList', store.ApiV_versionCommercePromotionsDiscounts, 'No product ad was retrieved.')

export const GetPromosList = () =>
  listOf('GetPromosList', store.ApiV_versionCommercePromotionsHighlight, 'No promo was retrieved.')

export const GetProductBadgesList = () =>
  listOf('GetProductBadgesList', store.Api_CommerceCustomizationBadgesGet, 'No badge was retrieved.')

/** Page 0 is the whole list. */
async function GetProductsList(pageNumber: number, pageSize: string): Promise<ProductList> {
  const { Response } = await callInLanguage(store.Api_CommerceProductsCategoryId, { pageNumber, pageSize })
  return Response
}

/** All that the store's first screen shows. */
export async function loadShelves() {
  const [adverts, promotions, { Items }] = await Promise.all([GetAdsList(), GetPromosList(), GetProductsList(0, '20')])
  return { advert: adverts[0]?.text ?? '', items: ListOrderProducts(Items, promotions) }
}

export async function GetProductDetail(id: string): Promise<ProductDetail> {
  const { Response } = await callInLanguage(store.Api_CommerceProductByIdGet, { id })
  return Response
}

/** The print on a shirt as the product that is ordered with it; a blank one when it did not come. */
export const GetProductCostumization = (): Promise<ProductDetail> =>
  guarded('Store.GetProductCostumization', blank(ProductDetail), async () =>
    CheckOnline() ? (await callInLanguage(customization, {})).productBadges : blank(ProductDetail),
  )
