/** Removes what the device holds: when a member leaves, when the language changes, when room is needed. */
import { SyncBootstrap } from '../core_service/bootstrap'
import { transaction } from '../core_service/database'
import type { Table } from '../core_service/entity'
import { select, sql } from '../core_service/query'
import {
  ADDRESS,
  BINARY,
  CONTACT,
  CONTACTFREQUENT,
  CONTACTREGISTER,
  CONTACTUSER,
  COUNTRY,
  MEMBER,
  MEMBERBALANCE,
  NEWSLETTER,
  NOTIFICATION,
  REGION,
  SETTING,
  TICKET,
  TOKEN,
  VANTIX,
  VANTIXEVENT,
} from '../core_service/tables'
import { wipedTables, writtenTables } from '../core_service/tables/wiped'
import { privateTexts } from '../phone/private_texts'
import { nullDate } from '../runtime/dates'
import { guarded } from '../runtime/errors'
import { keep } from '../runtime/keep'
import { blank } from '../runtime/record'
import { siteMark } from './addresses'
import { GetDefaultLang, languageMark, SetLanguage } from './language'
import { holdsMember, isSignedIn } from './sign_in'
import { departure, forgetInTab } from './tab_storage'

/** Counted inside the wipe's transaction: whoever begins a load later finds the tables empty already. */
let wipes = 0

/**
 * Runs a load whose answer must not be written if the device was wiped while it was on its way: the
 * member has signed out, or reads another language now. It writes through the transaction it is
 * given, which then fails.
 *
 *   unlessWiped(async transaction => {
 *     const { TicketList } = await callAsMember('LoadTicket', Sync_Tickets, { Language })
 *     await transaction(database => database.saveAll(TICKET, TicketList))
 *   })
 */
export function unlessWiped<T>(load: (write: typeof transaction) => Promise<T>): Promise<T> {
  const begun = wipes
  return load(work =>
    transaction(database => {
      if (wipes !== begun) throw new Error('The device was wiped while the answer was on its way')
      return work(database)
    }),
  )
}

/**
 * What a member who stays signed in keeps. The passes and tickets are among it, for the member may be
 * standing at the gate.
 */
const membersTables: readonly Table[] = [
  ...[TOKEN, MEMBER, SETTING, COUNTRY, REGION],
  ...[VANTIX, VANTIXEVENT, TICKET, MEMBERBALANCE, NEWSLETTER, NOTIFICATION],
  ...[CONTACTUSER, CONTACTREGISTER, CONTACTFREQUENT],
]

const wordsTables = [...wipedTables.filter(table => !membersTables.includes(table)), ...writtenTables, REGION]

/** Changes the app's language and removes what was loaded in the old one. */
export async function DeleteAllDataByLanguage(Language: string): Promise<void> {
  SetLanguage(Language)
  await transaction(async database => {
    wipes++
    // The topics of notifications stay, and come once more in the new language.
    await database.save(SETTING, { ...(await database.first(SETTING)), Language, NotificationUpdatedOn: nullDate })
    // The partners' addresses, regions, contacts and pictures stand in the same tables as the member's.
    const { AddressId, ContactId, Photo } = await database.first(MEMBER)
    const address = await database.find(select(ADDRESS, sql`where ${ADDRESS.Id} = ${AddressId}`))
    const region = await database.find(select(REGION, sql`where ${REGION.Id} = ${address[0]?.RegionId ?? 0}`))
    const contact = await database.find(select(CONTACT, sql`where ${CONTACT.Id} = ${ContactId}`))
    const photo = await database.find(select(BINARY, sql`where ${BINARY.Id} = ${Photo}`))
    for (const table of wordsTables) await database.removeAll(table)
    await database.saveAll(ADDRESS, address)
    await database.saveAll(REGION, region)
    await database.saveAll(CONTACT, contact)
    await database.saveAll(BINARY, photo)
  })
  await fillPlaces()
}

/** Without countries and regions the rest works all the same. */
export const fillPlaces = () => guarded('Bootstrap.SyncBootstrap', undefined, SyncBootstrap)

/** Beside the database: a wipe that still has to be done there, since it could not be opened. */
const unfinished = 'unfinished-wipe'

/** Beside the database: the club has still to hear of a sign-out. Whose it was, only the browser's cookie knows. */
export const untold = 'untold-sign-out'

const leaving = new Set<() => void>()

/**
 * Has something forgotten that memory alone holds when the member leaves the phone: the next one may sign in without a
 * new start. What somebody typed and has not sent goes by this.
 *
 *   onLeave(() => drafts.clear())
 */
export const onLeave = (forget: () => void): void => {
  leaving.add(forget)
}

function forgetInWindow(): void {
  privateTexts.clear()
  isSignedIn.value = false
  holdsMember.value = false
  forgetInTab()
  for (const forget of leaving) forget()
}

// The member has left in another window.
globalThis.addEventListener?.('storage', ({ key }) => {
  if (key === null || key === departure) forgetInWindow()
})

/** What the device knows of a person without its database. */
function forgetBeside(): void {
  const outlasting = [languageMark, siteMark, untold].map(
    name => [name, globalThis.localStorage?.getItem(name)] as const,
  )
  globalThis.localStorage?.clear()
  for (const [name, text] of outlasting) if (text) keep(name, text)
  keep(departure, crypto.randomUUID())
  forgetInWindow()
}

/** Removes all that has to do with the member, who leaves this phone. */
export async function DeleteAllData(): Promise<void> {
  forgetBeside()
  keep(unfinished, 'true')
  const { Language } = await GetDefaultLang()
  await transaction(async database => {
    wipes++
    const { SendNotification } = await database.first(SETTING)
    for (const table of wipedTables) await database.removeAll(table)
    // The phone keeps its language, and stays silent if it was, whoever signs in next.
    await database.save(SETTING, blank(SETTING, { Language, SendNotification }))
  })
  // Screens may have remembered rows until then.
  await privateTexts.clear()
  forgetBeside()
  fillPlaces()
}

/** Does what the last run of the app could not. */
export async function finishWipe(): Promise<void> {
  if (localStorage.getItem(unfinished)) await DeleteAllData()
}
