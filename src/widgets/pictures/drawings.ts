/** The drawings of all icons, in one style. */

import starFull from '@tabler/icons/filled/star.svg?raw'
import filters from '@tabler/icons/outline/adjustments-horizontal.svg?raw'
import warning from '@tabler/icons/outline/alert-triangle.svg?raw'
import apps from '@tabler/icons/outline/apps.svg?raw'
import seasonPass from '@tabler/icons/outline/armchair.svg?raw'
import basketball from '@tabler/icons/outline/ball-basketball.svg?raw'
import ball from '@tabler/icons/outline/ball-football.svg?raw'
import basket from '@tabler/icons/outline/basket.svg?raw'
import facebook from '@tabler/icons/outline/brand-facebook.svg?raw'
import instagram from '@tabler/icons/outline/brand-instagram.svg?raw'
import linkedin from '@tabler/icons/outline/brand-linkedin.svg?raw'
import snapchat from '@tabler/icons/outline/brand-snapchat.svg?raw'
import twitter from '@tabler/icons/outline/brand-twitter.svg?raw'
import weibo from '@tabler/icons/outline/brand-weibo.svg?raw'
import youtube from '@tabler/icons/outline/brand-youtube.svg?raw'
import calendar from '@tabler/icons/outline/calendar.svg?raw'
import statistics from '@tabler/icons/outline/chart-bar.svg?raw'
import check from '@tabler/icons/outline/check.svg?raw'
import down from '@tabler/icons/outline/chevron-down.svg?raw'
import back from '@tabler/icons/outline/chevron-left.svg?raw'
import forward from '@tabler/icons/outline/chevron-right.svg?raw'
import up from '@tabler/icons/outline/chevron-up.svg?raw'
import cloud from '@tabler/icons/outline/cloud.svg?raw'
import coin from '@tabler/icons/outline/coin.svg?raw'
import card from '@tabler/icons/outline/credit-card.svg?raw'
import tv from '@tabler/icons/outline/device-tv.svg?raw'
import directions from '@tabler/icons/outline/directions.svg?raw'
import discount from '@tabler/icons/outline/discount.svg?raw'
import more from '@tabler/icons/outline/dots.svg?raw'
import options from '@tabler/icons/outline/dots-vertical.svg?raw'
import download from '@tabler/icons/outline/download.svg?raw'
import external from '@tabler/icons/outline/external-link.svg?raw'
import gift from '@tabler/icons/outline/gift.svg?raw'
import hash from '@tabler/icons/outline/hash.svg?raw'
import home from '@tabler/icons/outline/home.svg?raw'
import memberCard from '@tabler/icons/outline/id.svg?raw'
import information from '@tabler/icons/outline/info-circle.svg?raw'
import gallery from '@tabler/icons/outline/library-photo.svg?raw'
import lock from '@tabler/icons/outline/lock.svg?raw'
import logout from '@tabler/icons/outline/logout.svg?raw'
import mail from '@tabler/icons/outline/mail.svg?raw'
import location from '@tabler/icons/outline/map-pin.svg?raw'
import maximize from '@tabler/icons/outline/maximize.svg?raw'
import menu from '@tabler/icons/outline/menu-2.svg?raw'
import comment from '@tabler/icons/outline/message.svg?raw'
import minus from '@tabler/icons/outline/minus.svg?raw'
import news from '@tabler/icons/outline/news.svg?raw'
import telephone from '@tabler/icons/outline/phone.svg?raw'
import photo from '@tabler/icons/outline/photo.svg?raw'
import futsal from '@tabler/icons/outline/play-football.svg?raw'
import handball from '@tabler/icons/outline/play-handball.svg?raw'
import play from '@tabler/icons/outline/player-play.svg?raw'
import plus from '@tabler/icons/outline/plus.svg?raw'
import quote from '@tabler/icons/outline/quote.svg?raw'
import reload from '@tabler/icons/outline/refresh.svg?raw'
import hockey from '@tabler/icons/outline/roller-skating.svg?raw'
import verified from '@tabler/icons/outline/rosette-discount-check.svg?raw'
import rotate from '@tabler/icons/outline/rotate.svg?raw'
import search from '@tabler/icons/outline/search.svg?raw'
import settings from '@tabler/icons/outline/settings.svg?raw'
import share from '@tabler/icons/outline/share-2.svg?raw'
import shirt from '@tabler/icons/outline/shirt-sport.svg?raw'
import pitch from '@tabler/icons/outline/soccer-field.svg?raw'
import star from '@tabler/icons/outline/star.svg?raw'
import table from '@tabler/icons/outline/table.svg?raw'
import tag from '@tabler/icons/outline/tag.svg?raw'
import ticket from '@tabler/icons/outline/ticket.svg?raw'
import trash from '@tabler/icons/outline/trash.svg?raw'
import person from '@tabler/icons/outline/user.svg?raw'
import people from '@tabler/icons/outline/users.svg?raw'
import wallet from '@tabler/icons/outline/wallet.svg?raw'
import offline from '@tabler/icons/outline/wifi-off.svg?raw'
import globe from '@tabler/icons/outline/world.svg?raw'
import close from '@tabler/icons/outline/x.svg?raw'

/** The club's crest in the manner of the others. */
const emblem =
  '<svg viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"><path d="M4 2h16v11c0 5-4 7-8 9-4-2-8-4-8-9zM16 16l-4-4" /><circle cx="12" cy="10" r="4" /></svg>'

export const drawings = {
  apps,
  back,
  ball,
  basket,
  basketball,
  calendar,
  card,
  check,
  close,
  cloud,
  coin,
  comment,
  directions,
  discount,
  down,
  download,
  emblem,
  external,
  facebook,
  filters,
  forward,
  futsal,
  gallery,
  gift,
  globe,
  handball,
  hash,
  hockey,
  home,
  information,
  instagram,
  linkedin,
  location,
  lock,
  logout,
  mail,
  maximize,
  memberCard,
  menu,
  minus,
  more,
  news,
  offline,
  options,
  people,
  person,
  photo,
  pitch,
  play,
  plus,
  quote,
  reload,
  rotate,
  search,
  seasonPass,
  settings,
  share,
  shirt,
  snapchat,
  star,
  starFull,
  statistics,
  table,
  tag,
  telephone,
  ticket,
  trash,
  tv,
  twitter,
  up,
  verified,
  wallet,
  warning,
  weibo,
  youtube,
}
