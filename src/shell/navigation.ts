/** What the menu and the bottom bar lead to, in their order. An area adds its lines with its screens. */
import { assemblyMenu } from '../assembly/menu'
import {
  AssemblyRegistration,
  AssemblyVoting,
  Campaigns,
  Classification,
  DiscountDetail,
  GameDetails,
  GamesList,
  Homescreen,
  Language,
  MediaList,
  NewsList,
  Opt_Movements,
  PartnerDetail,
  Partners,
  PartnersSearchResults,
  PlantelDetails,
  PlantelList,
  QMRApps,
  Settings,
  SocialHub,
  StoreCart,
  StoreDetails,
  StoreList,
  Wallet,
  Wallet_Item_VantixRules,
} from '../common/routes'
import type { Route } from '../runtime/router'
import { t } from '../runtime/texts'
import { basketCount } from '../store/basket/basket_count'
import type { IconName } from '../widgets/pictures/Icon'

interface Entry {
  readonly text: () => string
  readonly to: Route
  /** For what is there only at times: a signal's value, so that the entry comes and goes with it. */
  readonly isShown?: () => boolean
}

/** The entries that are there now. */
export const shownOf = <E extends Entry>(entries: readonly E[]): E[] =>
  entries.filter(({ isShown = () => true }) => isShown())

export const menuEntries: readonly Entry[] = [
  { text: () => t('MENU-1-1', 'Início'), to: Homescreen },
  { text: () => t('MENU-1-2', 'Notícias'), to: NewsList },
  { text: () => t('MENU-1-3', 'Vídeos e fotos'), to: MediaList },
  { text: () => t('MENU-1-5', 'Jogos'), to: GamesList },
  { text: () => t('MENU-1-7', 'Carteira'), to: Wallet },
  { text: () => 'Zolten', to: Partners },
  { text: () => t('MENU-1-8', 'Loja'), to: StoreList },
  {
    text: () => t('MENU-1-19', 'Inscrição na assembleia'),
    to: AssemblyRegistration,
    isShown: () => assemblyMenu.value.ShowRegistrationMenu,
  },
  {
    text: () => t('MENU-1-20', 'Votar na assembleia'),
    to: AssemblyVoting,
    isShown: () => assemblyMenu.value.ShowVotingMenu,
  },
]

export const smallEntries: readonly Entry[] = [
  { text: () => t('MENU-1-6', 'Plantel'), to: PlantelList },
  { text: () => t('MENU-1-11', 'Classificação'), to: Classification },
  { text: () => t('MENU-1-4', 'Redes sociais'), to: SocialHub },
  { text: () => t('SETTINGS-1-1', 'Definições'), to: Settings },
  { text: () => t('APP-0-1', 'Outras aplicações'), to: QMRApps },
  { text: () => t('MENU-1-18', 'Idioma'), to: Language },
]

interface PurchaseLink {
  readonly text: () => string
  /** What it is, for those who don't know the word. */
  readonly detail?: () => string
  readonly path: string
  /** Hidden from those who are members already. */
  readonly isJoining?: boolean
}

/** Pages of the club's web site on which something is bought. */
export const purchaseLinks: readonly PurchaseLink[] = [
  { text: () => t('MENU-2-1', 'Ser sócio'), path: '/loja/socios', isJoining: true },
  {
    text: () => t('MENU-2-2', 'Comprar Vantix'),
    detail: () => t('MENU-2-5', 'Lugar para a época'),
    path: '/loja/bilhetes/vantix',
  },
  { text: () => t('MENU-2-3', 'Bilhetes para jogos'), path: '/loja/bilhetes/jogos' },
  { text: () => t('MENU-2-4', 'Museu e estádio'), path: '/loja/bilhetes/museu-e-estadio' },
]

interface BarItem extends Entry {
  readonly icon: IconName
  /** The screens further inside, which belong to the same area. */
  readonly inner?: readonly Route[]
  /** How many things wait there, once that is known; 0 shows nothing. */
  readonly count?: () => number | undefined
}

export const barItems: readonly BarItem[] = [
  { text: () => t('MENU-1-1', 'Início'), icon: 'home', to: Homescreen },
  {
    text: () => t('MENU-1-5', 'Jogos'),
    icon: 'ball',
    to: GamesList,
    inner: [GameDetails, PlantelList, PlantelDetails, Classification],
  },
  {
    text: () => t('MENU-1-7', 'Carteira'),
    icon: 'wallet',
    to: Wallet,
    inner: [
      Wallet_Item_VantixRules,
      Opt_Movements,
      Partners,
      PartnersSearchResults,
      PartnerDetail,
      Campaigns,
      DiscountDetail,
    ],
  },
  { text: () => t('MENU-1-8', 'Loja'), icon: 'shirt', to: StoreList, inner: [StoreDetails] },
  { text: () => t('MENU-1-9', 'Carrinho'), icon: 'basket', to: StoreCart, count: () => basketCount.value },
]
