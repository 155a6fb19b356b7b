/** Which file draws the screen of which route; it is loaded when the screen is first opened. */
import type { ComponentType } from 'preact'
import * as routes from '../common/routes'
import * as homescreen from '../home/Homescreen'
import type { Attributes } from '../runtime/record'
import type { InputsOf, Route, Screen } from '../runtime/router'
import * as wallet from '../wallet/Wallet'

export interface BoundScreen {
  readonly route: Route
  /** The start and the sign-in stand alone, without menu and bars. */
  readonly isBare: boolean
  load(): Promise<{ readonly default: Screen }>
}

function screen<A extends Attributes>(
  route: Route<A>,
  load: () => Promise<{ readonly default: ComponentType<InputsOf<Route<A>>> }>,
  { isBare = false } = {},
): BoundScreen {
  // The router hands a screen the inputs of its own route, so the two types are one.
  return { route, isBare, load: load as BoundScreen['load'] }
}

export const screens: readonly BoundScreen[] = [
  screen(routes.AppVersionCheck, () => import('./AppVersionCheck'), { isBare: true }),
  screen(routes.AppLigthVersion, () => import('./AppLigthVersion'), { isBare: true }),
  screen(routes.Login, () => import('./Login'), { isBare: true }),
  screen(routes.LoginReset, () => import('./LoginReset'), { isBare: true }),
  // Nearly every start leads here or to the wallet, so these two come with the first file.
  screen(routes.Homescreen, async () => homescreen),
  screen(routes.NewsList, () => import('../content/news/NewsList')),
  screen(routes.NewsDetails, () => import('../content/news/NewsDetails')),
  screen(routes.MediaList, () => import('../content/media/MediaList')),
  screen(routes.Gallery, () => import('../content/media/Gallery')),
  screen(routes.Video, () => import('../content/media/Video')),
  screen(routes.SocialHub, () => import('../content/social/SocialHub')),
  screen(routes.Settings, () => import('../profile/Settings')),
  screen(routes.PersonalData, () => import('../profile/PersonalData')),
  screen(routes.Favorites, () => import('../profile/Favorites')),
  screen(routes.Newsletters, () => import('../profile/Newsletters')),
  screen(routes.QMRApps, () => import('../profile/QMRApps')),
  screen(routes.Socios, () => import('../profile/Socios')),
  screen(routes.ScreenBrowser, () => import('../profile/ScreenBrowser')),
  screen(routes.Notification, () => import('../profile/Notification')),
  screen(routes.Language, () => import('../profile/Language')),
  screen(routes.InvalidPermissions, () => import('./InvalidPermissions')),
  screen(routes.GamesList, () => import('../matches/games/GamesList')),
  screen(routes.GameDetails, () => import('../matches/games/GameDetails')),
  screen(routes.Classification, () => import('../matches/Classification')),
  screen(routes.PlantelList, () => import('../matches/squad/PlantelList')),
  screen(routes.PlantelDetails, () => import('../matches/squad/PlantelDetails')),
  screen(routes.Wallet, async () => wallet),
  screen(routes.AssemblyRegistration, () => import('../assembly/AssemblyRegistration')),
  screen(routes.AssemblyVoting, () => import('../assembly/AssemblyVoting')),
  screen(routes.Wallet_Item_VantixRules, () => import('../wallet/pass/Wallet_Item_VantixRules')),
  screen(routes.StoreList, () => import('../store/shelves/StoreList')),
  screen(routes.StoreDetails, () => import('../store/product/StoreDetails')),
  screen(routes.StoreCart, () => import('../store/basket/StoreCart')),
  screen(routes.Opt_Movements, () => import('../partners/movements/Opt_Movements')),
  screen(routes.Partners, () => import('../partners/network/Partners')),
  screen(routes.PartnersSearchResults, () => import('../partners/network/PartnersSearchResults')),
  screen(routes.PartnerDetail, () => import('../partners/network/PartnerDetail')),
  screen(routes.Campaigns, () => import('../partners/campaigns/Campaigns')),
  screen(routes.DiscountDetail, () => import('../partners/campaigns/DiscountDetail')),
]
