/** Every screen that can be gone to, with what it takes. Its folder draws it, the shell knows where it is. */
import { boolean, text } from '../runtime/record'
import { route } from '../runtime/router'

export const AppVersionCheck = route('AppVersionCheck', {})
export const AppLigthVersion = route('AppLigthVersion', {})
export const Login = route('Login', { ReturnTo: text() })
export const LoginReset = route('LoginReset', { ReturnTo: text() })
export const InvalidPermissions = route('InvalidPermissions', {})
export const Homescreen = route('Homescreen', {})
export const NewsList = route('NewsList', { GameId: text(), GameName: text(), CategoryExtId: text(255, 'ALL') })
export const NewsDetails = route(
  'NewsDetails',
  { NewsId: text(), IsPush: boolean(), CategoryExtId: text() },
  { member: true },
)
export const MediaList = route('MediaList', { TagKey: text(), GameId: text(), GameName: text() }, { member: true })

/** The screen that a gallery or a video was opened from, and what the media list showed if it was that one. */
const origin = { OriginPage: text(), TagKey: text(), GameId: text(), GameName: text() }

export const Gallery = route('Gallery', {
  GalleryId: text(),
  GalleryName: text(),
  GalleryTitle: text(),
  GalleryText: text(),
  Path: text(),
  MediaItemUrl: text(),
  ...origin,
})
export const Video = route('Video', {
  VideoSourceUrl: text(),
  InternalVideoThumbnail: text(),
  VideoName: text(),
  VideoId: text(),
  VideoTilte: text(),
  VideoText: text(),
  MediaItemUrl: text(),
  ...origin,
})
export const SocialHub = route('SocialHub', { TagId: text() }, { member: true })
export const GamesList = route('GamesList', { TournamentId: text() }, { member: true })
export const GameDetails = route(
  'GameDetails',
  // The match's Id in GAME_NEW.
  { ExternalGameId: text(), FromHomepage: boolean() },
  { member: true },
)
export const Classification = route('Classification', {}, { member: true })
export const PlantelList = route('PlantelList', {}, { member: true })
export const PlantelDetails = route(
  'PlantelDetails',
  { PlayerId: text(), TeamExtId: text(), PlayerName: text() },
  { member: true },
)
export const Wallet = route('Wallet', {}, { member: true })
export const Wallet_Item_VantixRules = route('Wallet_Item_VantixRules', {})
export const Opt_Movements = route('Opt_Movements', { OverdueInstalments: boolean() }, { member: true })
export const StoreList = route('StoreList', {}, { member: true })
export const StoreDetails = route('StoreDetails', { LocalStoreProductId: text() })
export const StoreCart = route('StoreCart', {})
export const Partners = route('Partners', { isFromHome: boolean() }, { member: true })
export const PartnersSearchResults = route('PartnersSearchResults', { CategoryExtId: text() }, { member: true })
export const PartnerDetail = route(
  'PartnerDetail',
  { PartnerExtId: text(), isFromSearchResults: boolean() },
  { member: true },
)
export const Campaigns = route('Campaigns', {}, { member: true })
export const DiscountDetail = route('DiscountDetail', { DiscountId: text() }, { member: true })
export const Language = route('Language', {})
export const Settings = route('Settings', {}, { member: true })
export const PersonalData = route('PersonalData', {}, { member: true })
export const Notification = route('Notification', {})
export const Favorites = route('Favorites', {}, { member: true })
export const Newsletters = route('Newsletters', {}, { member: true })
export const QMRApps = route('QMRApps', {})
export const Socios = route('Socios', {}, { member: true })
export const ScreenBrowser = route('ScreenBrowser', { url: text() })
export const AssemblyRegistration = route('AssemblyRegistration', {})
export const AssemblyVoting = route('AssemblyVoting', {})
