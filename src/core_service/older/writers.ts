/**
 * A named action for each change of each table. Nothing calls them yet, and new code needs none of them: inside a
 * transaction it says `database.save(PARTNER, partner)`, `database.saveAll`, `database.remove` …
 */

import { blank, type RecordOf } from '../../runtime/record'
import type { Database, KeyOf } from '../database'
import type { Table } from '../entity'
import { refersTo } from '../query'
import {
  ADDRESS,
  API,
  BINARY,
  BROWSER,
  CAMPAIGN,
  CATEGORY,
  CONTACT,
  CONTACTFREQUENT,
  CONTACTREGISTER,
  CONTACTUSER,
  COUNTRY,
  DISCOUNT,
  DISCOUNTTYPE,
  ERRORMESSAGE,
  GAME,
  GAME_NEW,
  GENERICERROR,
  JAVASCRIPT,
  KEYMESSAGE,
  KEYMESSAGEBINARY,
  LASTEST,
  MEDIA,
  MEDIAGALLERY,
  MEMBER,
  MEMBERBALANCE,
  MESSAGE,
  METRIC,
  MOVEMENT,
  NEWSBINARY,
  NEWSLETTER,
  NEWSMESSAGE,
  NOTIFICATION,
  PARTNER,
  PARTNERADDRESS,
  PARTNERCATEGORY,
  PARTNERCONTACT,
  PARTNERNUMBER,
  PLAYER,
  POP,
  PRESSRELEASE,
  PRESSRELEASE_NEW,
  REAUTH,
  REGION,
  SERVER,
  SETTING,
  SIGNALEVENT,
  SOCIAL,
  SPORT,
  SPORT_NEW,
  TAG,
  TAG_NEW,
  TEAM,
  TEAM_NEW,
  TEAMBINARY,
  TICKET,
  TIMELINE,
  TOKEN,
  TOURNAMENT,
  TOURNAMENT_NEW,
  VANTIX,
  VANTIXEVENT,
} from '../tables'

function savesTo<T extends Table>(table: T) {
  return (database: Database, record: RecordOf<T>) => database.save(table, record)
}

function savesAllTo<T extends Table>(table: T) {
  return (database: Database, records: readonly RecordOf<T>[]) => database.saveAll(table, records)
}

function addsTo<T extends Table>(table: T) {
  return (database: Database, record: RecordOf<T>) => database.create(table, record)
}

function deletesFrom<T extends Table>(table: T) {
  return (database: Database, key: KeyOf<T>) => database.remove(table, key)
}

function empties(table: Table) {
  return (database: Database) => database.removeAll(table)
}

export const Setting_CreateUpdate = savesTo(SETTING)
export const Setting_DeleteAll = empties(SETTING)
export const Setting_Delete = Setting_DeleteAll

export const Server_CreateUpdate = savesTo(SERVER)
export const Server_DeleteAll = empties(SERVER)
export const Server_Delete = Server_DeleteAll

export const Token_CreateUpdate = savesTo(TOKEN)
export const Token_Delete = deletesFrom(TOKEN)
export const TokenDeleteAll = empties(TOKEN)

export const ErrorMessage_Create = addsTo(ERRORMESSAGE)
export const ErrorMessage_Delete = deletesFrom(ERRORMESSAGE)
export const ErrorMessage_DeleteAll = empties(ERRORMESSAGE)

export const API_Create = addsTo(API)
export const API_Delete = deletesFrom(API)
export const API_DeleteAll = empties(API)

export const Browser_Create = addsTo(BROWSER)
export const Browser_Delete = deletesFrom(BROWSER)
export const Browser_DeleteAll = empties(BROWSER)

export const GenericError_Create = addsTo(GENERICERROR)
export const GenericError_Delete = deletesFrom(GENERICERROR)
export const GenericError_DeleteAll = empties(GENERICERROR)

export const Javascript_Create = addsTo(JAVASCRIPT)
export const Javascript_Delete = deletesFrom(JAVASCRIPT)
export const Javascript_DeleteAll = empties(JAVASCRIPT)

export const Metric_Create = addsTo(METRIC)
export const Metric_Delete = deletesFrom(METRIC)
export const Metric_DeleteAll = empties(METRIC)

export const Reauth_Create = addsTo(REAUTH)
export const Reauth_Delete = deletesFrom(REAUTH)
export const Reauth_DeleteAll = empties(REAUTH)

/** Unlike the other logs, an event can be saved again. */
export const SignalEvent_Create = savesTo(SIGNALEVENT)
export const SignalEvent_Delete = deletesFrom(SIGNALEVENT)
export const SignalEvent_DeleteAll = empties(SIGNALEVENT)

export const Notification_CreateUpdate = savesTo(NOTIFICATION)
export const Notification_CreateUpdateAll = savesAllTo(NOTIFICATION)
export const Notification_Delete = deletesFrom(NOTIFICATION)
export const Notification_DeleteAll = empties(NOTIFICATION)

export const Newsletter_CreateUpdate = savesTo(NEWSLETTER)
export const Newsletter_Delete = deletesFrom(NEWSLETTER)
export const Newsletter_DeleteAll = empties(NEWSLETTER)

export const Member_CreateUpdate = savesTo(MEMBER)
export const Member_Delete = deletesFrom(MEMBER)
export const Member_DeleteAll = empties(MEMBER)

export const Address_CreateUpdate = savesTo(ADDRESS)
export const Address_Delete = deletesFrom(ADDRESS)
export const Address_DeleteAll = empties(ADDRESS)

export const Contact_CreateUpdate = savesTo(CONTACT)
export const Contact_Delete = deletesFrom(CONTACT)
export const Contact_DeleteAll = empties(CONTACT)

export const UserContact_CreateUpdate = savesTo(CONTACTUSER)
export const UserContact_CreateUpdateAll = savesAllTo(CONTACTUSER)
export const UserContact_Delete = deletesFrom(CONTACTUSER)
export const UserContact_DeleteAll = empties(CONTACTUSER)

export const RegisterContact_CreateUpdate = savesTo(CONTACTREGISTER)
export const RegisterContact_CreateUpdateAll = savesAllTo(CONTACTREGISTER)
export const RegisterContact_Delete = deletesFrom(CONTACTREGISTER)
export const RegisterContact_DeleteAll = empties(CONTACTREGISTER)

export const FrequentContact_CreateUpdate = savesTo(CONTACTFREQUENT)
export const FrequentContact_CreateUpdateAll = savesAllTo(CONTACTFREQUENT)
export const FrequentContact_Delete = deletesFrom(CONTACTFREQUENT)
export const FrequentContact_DeleteAll = empties(CONTACTFREQUENT)

export const Country_CreateUpdate = savesTo(COUNTRY)
export const Country_Delete = deletesFrom(COUNTRY)
export const Country_DeleteAll = empties(COUNTRY)

export const Region_CreateUpdate = savesTo(REGION)
export const Region_Delete = deletesFrom(REGION)
export const Region_DeleteAll = empties(REGION)

export const Vantix_CreateUpdate = savesTo(VANTIX)
export const Vantix_CreateUpdateAll = savesAllTo(VANTIX)
export const Vantix_Delete = deletesFrom(VANTIX)
export const Vantix_DeleteAll = empties(VANTIX)

export const VantixEvent_CreateUpdate = savesTo(VANTIXEVENT)
export const VantixEvent_CreateUpdateAll = savesAllTo(VANTIXEVENT)
export const VantixEvent_Delete = deletesFrom(VANTIXEVENT)
export const VantixEvent_DeleteAll = empties(VANTIXEVENT)
export const EventVantix_DeleteAll = VantixEvent_DeleteAll

/** Removes the matches of one season pass, which the server names by a number; 0 names none. */
export const EventVantix_Delete = (database: Database, VantixId: number): Promise<void> =>
  database.removeWhere(VANTIXEVENT, refersTo(VANTIXEVENT.VantixExternalId, VantixId && String(VantixId)))

export const Ticket_CreateUpdate = savesTo(TICKET)
export const Ticket_CreateUpdateAll = savesAllTo(TICKET)
export const Ticket_Delete = deletesFrom(TICKET)
export const Ticket_DeleteAll = empties(TICKET)

export const VantixBalance_CreateUpdate = savesTo(MEMBERBALANCE)
export const VantixBalance_Delete = deletesFrom(MEMBERBALANCE)
export const VantixBalance_DeleteAll = empties(MEMBERBALANCE)

export const Movement_CreateUpdate = savesTo(MOVEMENT)
export const Movement_Delete = deletesFrom(MOVEMENT)
export const Movement_DeleteAll = empties(MOVEMENT)

export const Partner_CreateUpdate = savesTo(PARTNER)
export const Partner_Delete = deletesFrom(PARTNER)
export const Partner_DeleteAll = empties(PARTNER)

export const PartnerAddress_Create = (database: Database, PartnerId: number, AddressId: number) =>
  database.create(PARTNERADDRESS, blank(PARTNERADDRESS, { PartnerId, AddressId }))
export const PartnerAddress_Delete = deletesFrom(PARTNERADDRESS)
export const PartnerAddress_DeleteAll = empties(PARTNERADDRESS)

export const PartnerCategory_Create = (database: Database, PartnerId: number, CategoryId: number) =>
  database.create(PARTNERCATEGORY, { Id: 0, PartnerId, CategoryId })
export const PartnerCategory_Delete = deletesFrom(PARTNERCATEGORY)
export const PartnerCategory_DeleteAll = empties(PARTNERCATEGORY)

export const PartnerContact_Create = (database: Database, PartnerId: number, ContactId: number) =>
  database.create(PARTNERCONTACT, { Id: 0, PartnerId, ContactId })
export const PartnerContact_Delete = deletesFrom(PARTNERCONTACT)
export const PartnerContact_DeleteAll = empties(PARTNERCONTACT)

export const Category_CreateUpdate = savesTo(CATEGORY)
export const Category_Delete = deletesFrom(CATEGORY)
export const Category_DeleteAll = empties(CATEGORY)

export const DiscountType_CreateUpdate = savesTo(DISCOUNTTYPE)
export const DiscountType_Delete = deletesFrom(DISCOUNTTYPE)
export const DiscountType_DeleteAll = empties(DISCOUNTTYPE)

export const Discount_CreateUpdate = savesTo(DISCOUNT)
export const Discount_Delete = deletesFrom(DISCOUNT)
export const Discount_DeleteAll = empties(DISCOUNT)

export const Campaign_CreateUpdate = savesTo(CAMPAIGN)
export const Campaign_Delete = deletesFrom(CAMPAIGN)
export const Campaign_DeleteAll = empties(CAMPAIGN)

export const PartnerNumber_CreateUpdate = savesTo(PARTNERNUMBER)
export const PartnerNumber_Delete = deletesFrom(PARTNERNUMBER)
export const PartnerNumber_DeleteAll = empties(PARTNERNUMBER)

export const Pop_CreateUpdate = savesTo(POP)
export const Pop_Delete = deletesFrom(POP)
export const Pop_DeleteAll = empties(POP)

export const Message_CreateUpdate = savesTo(MESSAGE)
export const Message_Delete = deletesFrom(MESSAGE)
export const Message_DeleteAll = empties(MESSAGE)

export const Binary_CreateUpdate = savesTo(BINARY)
export const Binary_CreateUpdateAll = savesAllTo(BINARY)
export const Binary_Delete = deletesFrom(BINARY)
export const Binary_DeleteAll = empties(BINARY)

export const GameNew_CreateUpdate = savesTo(GAME_NEW)
export const GameNew_CreateUpdateAll = savesAllTo(GAME_NEW)
export const GameNew_Delete = deletesFrom(GAME_NEW)
export const GameNew_DeleteAll = empties(GAME_NEW)

export const TeamNew_CreateUpdate = savesTo(TEAM_NEW)
export const TeamNew_CreateUpdateAll = savesAllTo(TEAM_NEW)
export const TeamNew_Delete = deletesFrom(TEAM_NEW)
export const TeamNew_DeleteAll = empties(TEAM_NEW)

export const TournamentNew_CreateUpdate = savesTo(TOURNAMENT_NEW)
export const TournamentNew_CreateUpdateAll = savesAllTo(TOURNAMENT_NEW)
export const TournamentNew_Delete = deletesFrom(TOURNAMENT_NEW)
export const TournamentNew_DeleteAll = empties(TOURNAMENT_NEW)

export const SportNew_CreateUpdate = savesTo(SPORT_NEW)
export const SportNew_CreateUpdateAll = savesAllTo(SPORT_NEW)
export const SportNew_Delete = deletesFrom(SPORT_NEW)
export const SportNew_DeleteAll = empties(SPORT_NEW)

export const Lastest_CreateUpdate = savesTo(LASTEST)
export const Lastest_CreateUpdateAll = savesAllTo(LASTEST)
export const Lastest_Delete = deletesFrom(LASTEST)
export const Lastest_DeleteAll = empties(LASTEST)

export const TeamBinaryCreateOrUpdate = savesTo(TEAMBINARY)
export const TeamBinaryCreateOrUpdateAll = savesAllTo(TEAMBINARY)
export const TeamBinaryDelete = deletesFrom(TEAMBINARY)
export const TeamBinaryDeleteAll = empties(TEAMBINARY)

export const Player_CreateUpdate = savesTo(PLAYER)
export const Player_delete = deletesFrom(PLAYER)
export const Player_DeleteAll = empties(PLAYER)

export const Game_CreateUpdate = savesTo(GAME)
export const Game_CreateUpdateAll = savesAllTo(GAME)
export const Game_Delete = deletesFrom(GAME)
export const Game_DeleteAll = empties(GAME)

export const Team_CreateUpdate = savesTo(TEAM)
export const Team_Delete = deletesFrom(TEAM)
export const Team_DeleteAll = empties(TEAM)

export const Tournament_CreateUpdate = savesTo(TOURNAMENT)
export const Tournament_Delete = deletesFrom(TOURNAMENT)
export const Tournament_DeleteAll = empties(TOURNAMENT)

export const Sport_CreateUpdate = savesTo(SPORT)
export const Sport_Delete = deletesFrom(SPORT)
export const Sport_DeleteAll = empties(SPORT)

export const PressReleaseNew_CreateUpdate = savesTo(PRESSRELEASE_NEW)
export const PressReleaseNew_CreateUpdateAll = savesAllTo(PRESSRELEASE_NEW)
export const PressReleaseNew_Delete = deletesFrom(PRESSRELEASE_NEW)
export const PressReleaseNew_DeleteAll = empties(PRESSRELEASE_NEW)

export const NewsMessage_CreateUpdate = savesTo(NEWSMESSAGE)
export const NewsMessage_CreateUpdateAll = savesAllTo(NEWSMESSAGE)
export const NewsMessage_Delete = deletesFrom(NEWSMESSAGE)
export const NewsMessage_DeleteAll = empties(NEWSMESSAGE)

export const PressRelease_CreateUpdate = savesTo(PRESSRELEASE)
export const PressRelease_Delete = deletesFrom(PRESSRELEASE)
export const PressRelease_DeleteAll = empties(PRESSRELEASE)

export const Timeline_CreateUpdate = savesTo(TIMELINE)
export const Timeline_CreateUpdateAll = savesAllTo(TIMELINE)
export const Timeline_Delete = deletesFrom(TIMELINE)
export const Timeline_DeleteAll = empties(TIMELINE)

export const NewsBinaryCreateOrUpdate = savesTo(NEWSBINARY)
export const NewsBinaryCreateorUpdateAll = savesAllTo(NEWSBINARY)
export const NewsBinaryDelete = deletesFrom(NEWSBINARY)
export const NewsBinaryDeleteAll = empties(NEWSBINARY)

export const KeyMessage_CreateUpdate = savesTo(KEYMESSAGE)
export const KeyMessage_CreateUpdateAll = savesAllTo(KEYMESSAGE)
export const KeyMessage_Delete = deletesFrom(KEYMESSAGE)
export const KeyMessage_DeleteAll = empties(KEYMESSAGE)

export const KeyMessageBinary_CreateUpdate = savesTo(KEYMESSAGEBINARY)
export const KeyMessageBinary_CreateUpdateAll = savesAllTo(KEYMESSAGEBINARY)
export const KeyMessageBinary_Delete = deletesFrom(KEYMESSAGEBINARY)
export const KeyMessageBinary_DeleteAll = empties(KEYMESSAGEBINARY)

/** Only adds: an item that is already there is an error. */
export const Media_CreateUpdate = addsTo(MEDIA)
export const Media_CreateUpdateAll = savesAllTo(MEDIA)
export const Media_Delete = deletesFrom(MEDIA)
export const Media_DeleteAll = empties(MEDIA)

export const Gallery_CreateUpdate = savesTo(MEDIAGALLERY)
export const Gallery_CreateUpdate_CreateUpdateAll = savesAllTo(MEDIAGALLERY)
export const Gallery_CreateUpdate_Delete = deletesFrom(MEDIAGALLERY)
export const Gallery_CreateUpdate_DeleteAll = empties(MEDIAGALLERY)

export const TagNew_CreateUpdate = savesTo(TAG_NEW)
export const TagNew_CreateUpdateAll = savesAllTo(TAG_NEW)
export const TagNew_Delete = deletesFrom(TAG_NEW)
export const TagNew_DeleteAll = empties(TAG_NEW)

export const TAG_CreateUpdate = savesTo(TAG)
export const TAG_Delete = deletesFrom(TAG)
export const TAG_DeleteAll = empties(TAG)

export const Social_CreateorUpdate = savesTo(SOCIAL)
export const Social_Delete = deletesFrom(SOCIAL)
export const Social_DeleteAll = empties(SOCIAL)
