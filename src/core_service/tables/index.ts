import type { Table } from '../entity'
import { SERVER, SETTING, TOKEN } from './app_state'
import { API, BROWSER, ERRORMESSAGE, GENERICERROR, JAVASCRIPT, METRIC, REAUTH, SIGNALEVENT } from './logs'
import {
  GAME,
  GAME_NEW,
  LASTEST,
  PLAYER,
  SPORT,
  SPORT_NEW,
  TEAM,
  TEAM_NEW,
  TEAMBINARY,
  TOURNAMENT,
  TOURNAMENT_NEW,
} from './matches'
import { KEYMESSAGE, KEYMESSAGEBINARY, MEDIA, MEDIAGALLERY, SOCIAL, TAG, TAG_NEW } from './media'
import { ADDRESS, CONTACT, MEMBER } from './member'
import { NEWSBINARY, NEWSMESSAGE, PRESSRELEASE, PRESSRELEASE_NEW, TIMELINE } from './news'
import {
  CAMPAIGN,
  CATEGORY,
  DISCOUNT,
  DISCOUNTTYPE,
  PARTNER,
  PARTNERADDRESS,
  PARTNERCATEGORY,
  PARTNERCONTACT,
  PARTNERNUMBER,
  POP,
} from './partners'
import { CONTACTFREQUENT, CONTACTREGISTER, CONTACTUSER } from './phone_contacts'
import { COUNTRY, LANGUAGE, REGION } from './places'
import { NEWSLETTER, NOTIFICATION } from './subscriptions'
import { BINARY, MESSAGE } from './texts_and_images'
import { MEMBERBALANCE, MOVEMENT, TICKET, VANTIX, VANTIXEVENT } from './wallet'

export * from './app_state'
export * from './lists'
export * from './logs'
export * from './matches'
export * from './media'
export * from './member'
export * from './news'
export * from './partners'
export * from './phone_contacts'
export * from './places'
export * from './subscriptions'
export * from './texts_and_images'
export * from './wallet'

/** Every local table, in the order in which they are created. */
export const entities: readonly Table[] = [
  SETTING,
  NEWSBINARY,
  LANGUAGE,
  PARTNERADDRESS,
  TOURNAMENT,
  MEMBER,
  GAME_NEW,
  KEYMESSAGE,
  REAUTH,
  PARTNERCATEGORY,
  NOTIFICATION,
  MESSAGE,
  TICKET,
  KEYMESSAGEBINARY,
  PLAYER,
  SOCIAL,
  CATEGORY,
  VANTIXEVENT,
  COUNTRY,
  LASTEST,
  GENERICERROR,
  MEMBERBALANCE,
  TOKEN,
  SPORT,
  CAMPAIGN,
  NEWSLETTER,
  METRIC,
  BINARY,
  DISCOUNT,
  MOVEMENT,
  CONTACTREGISTER,
  PARTNERNUMBER,
  VANTIX,
  CONTACT,
  API,
  PRESSRELEASE_NEW,
  TAG_NEW,
  MEDIAGALLERY,
  BROWSER,
  SIGNALEVENT,
  PARTNERCONTACT,
  TEAM_NEW,
  MEDIA,
  TEAMBINARY,
  GAME,
  TOURNAMENT_NEW,
  DISCOUNTTYPE,
  TIMELINE,
  PARTNER,
  ADDRESS,
  REGION,
  SPORT_NEW,
  NEWSMESSAGE,
  PRESSRELEASE,
  JAVASCRIPT,
  SERVER,
  TAG,
  CONTACTUSER,
  CONTACTFREQUENT,
  TEAM,
  POP,
  ERRORMESSAGE,
]
