/** What the store's screens ask the club for. Nothing of it is kept on the device: prices and stock are only true now. */

import { memberWithContact } from '../common/account/member_row'
import { CheckOnline } from '../common/connectivity'
import { callInLanguage } from '../common/language'
import { ourTeam } from '../common/settings'
import { find } from '../core_service/database'
import { ApiV_versionSportsTeamByIdPlayersGet } from '../matches/sports_endpoints'
import { AppError, guarded, kindOf } from '../runtime/errors'
import { type Attribute, type Attributes, blank, type RecordOf, type Shape } from '../runtime/record'
import type { ServerAction } from '../runtime/server_action'
import { GetProductCostumization as customization, store } from './endpoints'
import { type ProductBadge, ProductDetail, type ProductList, type ProductPlayerName } from './product_records'

/** A list that a screen can do without: one that did not come, or came empty, is noted and answered empty. */
const listOf = <I extends Attributes, T>(
  label: string,
  action: ServerAction<I, { readonly Response: Attribute<T[]> }>,
  missing: string,
  inputs: Partial<RecordOf<Shape<I>>> = {},
): Promise<readonly T[]> =>
  guarded<readonly T[]>(`Store.${label}`, [], async () => {
    const { Response } = await callInLanguage(action, inputs)
    if (Response.length === 0) throw new AppError('user', missing)
    return Response
  })

export const GetAdsList = () =>
  listOf('GetAdsList', store.ApiV_versionCommercePromotionsDiscounts, 'No product ad was retrieved.')

export const GetPromosList = () =>
  listOf('GetPromosList', store.ApiV_versionCommercePromotionsHighlight, 'No promo was retrieved.')

const GetProductBadgesList = () =>
  listOf('GetProductBadgesList', store.Api_CommerceCustomizationBadgesGet, 'No badge was retrieved.')

/** Page 0 is the whole list. */
export async function GetProductsList(pageNumber: number, pageSize: string): Promise<ProductList> {
  const { Response } = await callInLanguage(store.Api_CommerceProductsCategoryId, { pageNumber, pageSize })
  return Response
}

/** Answers nothing if the club sells it no more: a link can be older than that. */
export async function GetProductDetail(id: string): Promise<ProductDetail | undefined> {
  try {
    const { Response } = await callInLanguage(store.Api_CommerceProductByIdGet, { id })
    return Response
  } catch (error) {
    if (kindOf(error) === 'user') return undefined
    throw error
  }
}

/** The players of the first team whose names can be printed. */
async function GetProductPlayer(): Promise<readonly ProductPlayerName[]> {
  const missing = 'No player product was retrieved.'
  const players = await listOf('GetProductPlayer', ApiV_versionSportsTeamByIdPlayersGet, missing, { id: ourTeam })
  return players
    .filter(({ commercialName }) => commercialName !== '')
    .map(({ id, commercialName, teamPlayer }) => ({
      Id: id,
      Name: commercialName,
      JerseyNumber: teamPlayer.JerseyNumber,
    }))
}

/** The print on a shirt as the product that is ordered with it; a blank one when it did not come. */
const GetProductCostumization = (): Promise<ProductDetail> =>
  guarded('Store.GetProductCostumization', blank(ProductDetail), async () =>
    CheckOnline() ? (await callInLanguage(customization, {})).productBadges : blank(ProductDetail),
  )

/** A product with what can go onto it. */
export interface Offer {
  readonly product: ProductDetail
  readonly players: readonly ProductPlayerName[]
  readonly badges: readonly ProductBadge[]
  /** The print as a product; a blank one if the club has not told about it. */
  readonly printing: ProductDetail
}

type Extras = Omit<Offer, 'product'>

export const noExtras: Extras = { players: [], badges: [], printing: blank(ProductDetail) }

const hasCome = {
  players: ({ players }: Extras) => players.length > 0,
  badges: ({ badges }: Extras) => badges.length > 0,
  printing: ({ printing }: Extras) => printing.ProductId !== '',
}

export const areComplete = (extras: Extras): boolean => Object.values(hasCome).every(isThere => isThere(extras))

/** Asks for what can go onto a shirt, except for what has come before. */
export async function completeExtras(before: Extras): Promise<Extras> {
  const [players, badges, printing] = await Promise.all([
    hasCome.players(before) ? before.players : GetProductPlayer(),
    hasCome.badges(before) ? before.badges : GetProductBadgesList(),
    hasCome.printing(before) ? before.printing : GetProductCostumization(),
  ])
  return { players, badges, printing }
}

const subscribe = (id: string): Promise<boolean | undefined> =>
  guarded('Store.NotifyProduct', undefined, async () => {
    const [member] = await find(memberWithContact)
    if (!member?.CONTACT.Email) return false
    const { Response } = await callInLanguage(store.ApiV_versionCommerceProductByIdNotifyPost, {
      id,
      productNotificationSubscription: { email: member.CONTACT.Email, type: 'stock' },
    })
    return Response.success
  })

/** Has the club write to the member when there is something new about a product; answers whether it will. */
export async function NotifyProduct(id: string): Promise<boolean> {
  // The answer may have been lost. Whoever asks twice is written to once.
  return (await subscribe(id)) ?? (await subscribe(id)) ?? false
}
