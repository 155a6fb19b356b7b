/**
 * Writes what the club tells of partners into the tables. Partners come by the hundred, so rows are read and
 * saved together; a partner about whom nothing has changed costs no write, and redraws no list.
 */
import { saveChanged } from '../../common/diff_sync'
import { FormatPostalCodePT } from '../../common/formats'
import { FormatPhonePT } from '../../common/phone_numbers'
import type { Database } from '../../core_service/database'
import { select, sql } from '../../core_service/query'
import {
  ADDRESS,
  type ADDRESSRec,
  CATEGORY,
  CONTACT,
  type CONTACTRec,
  PARTNER,
  PARTNERADDRESS,
  type PARTNERADDRESSRec,
  PARTNERCATEGORY,
  PARTNERCONTACT,
  REGION,
} from '../../core_service/tables'
import { blank } from '../../runtime/record'
import type { CategoryItem, Types } from '../records'
import { addAll, numbersIn } from './numbered_rows'

interface ToldShop {
  readonly Name: string
  readonly Phone: string
  readonly Address: string
  readonly ZipCode: string
  readonly Latitude: number
  readonly Longitude: number
  readonly Region: Pick<Types, 'Id' | 'Name'>
}

/** What all answers have in common that tell of a partner. */
export interface ToldPartner {
  readonly Id: string
  readonly Name: string
  readonly Description: string
  readonly LogoImage: string
  readonly ThumbnailImage: string
  readonly Phone: string
  readonly Email: string
  readonly WebsiteUrl: string
  readonly Categories: readonly CategoryItem[]
  readonly Locations: readonly ToldShop[]
}

/** Writes the partners' own rows, and answers their numbers by the club's. What the club doesn't tell stays. */
async function keepRows(database: Database, told: readonly ToldPartner[]): Promise<ReadonlyMap<string, number>> {
  const ids = told.map(({ Id }) => Id)
  // Of two rows for one partner the first by name counts.
  const rows = select(PARTNER, sql`where ${PARTNER.ExternalId} in ${ids} order by ${PARTNER.Name} desc`)
  const held = new Map((await database.find(rows)).map(row => [row.ExternalId, row]))
  await saveChanged(
    database,
    PARTNER,
    told.map(partner => ({
      ...(held.get(partner.Id) ?? blank(PARTNER)),
      ExternalId: partner.Id,
      Name: partner.Name,
      Description: partner.Description,
      Logo: partner.LogoImage,
      Thumbnail: partner.ThumbnailImage,
    })),
  )
  return new Map((await database.find(rows)).map(({ ExternalId, Id }) => [ExternalId, Id]))
}

type Shop = ADDRESSRec & Pick<PARTNERADDRESSRec, 'Store' | 'PhoneNumber'>

/** What belongs to one partner alone, and its categories. The rows' own numbers say nothing, so they are 0. */
interface Detail {
  readonly contacts: CONTACTRec[]
  readonly shops: Shop[]
  readonly categories: number[]
}

/** Where a shop is. The club says 0, 0 for a place that it doesn't know. */
const placeOf = ({ Latitude, Longitude }: ToldShop) =>
  Latitude === 0 && Longitude === 0 ? {} : { Latitude: String(Latitude), Longitude: String(Longitude) }

async function toldDetails(database: Database, told: readonly ToldPartner[], CountryId: number): Promise<Detail[]> {
  const categories = await numbersIn(
    database,
    CATEGORY,
    'Name',
    told.flatMap(({ Categories }) =>
      Categories.map(({ Id, Name, IconImage }) => blank(CATEGORY, { ExternalId: Id, Name, Icon: IconImage })),
    ),
  )
  const regions = await numbersIn(
    database,
    REGION,
    'Name',
    told.flatMap(({ Locations }) =>
      Locations.map(({ Region }) => blank(REGION, { ExternalId: Region.Id, Name: Region.Name, CountryId })),
    ),
  )
  return told.map(({ Phone, Email, WebsiteUrl, Categories, Locations }) => ({
    contacts: [blank(CONTACT, { ...FormatPhonePT(Phone), Email, Site: WebsiteUrl, IsPreferencial: true })],
    shops: Locations.map(shop => {
      const { PostalCode, PostalSubCode } = FormatPostalCodePT(shop.ZipCode)
      const code = { PostalCode, PostalCodeSub: PostalSubCode }
      const RegionId = regions.get(shop.Region.Name) ?? 0
      const address = blank(ADDRESS, { Address: shop.Address, ...code, ...placeOf(shop), CountryId, RegionId })
      return { ...address, Store: shop.Name, PhoneNumber: shop.Phone }
    }),
    categories: Categories.map(({ Name }) => categories.get(Name) ?? 0),
  }))
}

async function heldDetails(database: Database, partners: readonly number[]): Promise<(partner: number) => Detail> {
  const contacts = await database.find(
    select(
      [PARTNERCONTACT, CONTACT],
      sql`join ${CONTACT} on ${CONTACT.Id} = ${PARTNERCONTACT.ContactId}
        where ${PARTNERCONTACT.PartnerId} in ${partners} order by ${PARTNERCONTACT.Id}`,
    ),
  )
  const shops = await database.find(
    select(
      [PARTNERADDRESS, ADDRESS],
      sql`join ${ADDRESS} on ${ADDRESS.Id} = ${PARTNERADDRESS.AddressId}
        where ${PARTNERADDRESS.PartnerId} in ${partners} order by ${PARTNERADDRESS.Id}`,
    ),
  )
  const categories = await database.find(
    select(PARTNERCATEGORY, sql`where ${PARTNERCATEGORY.PartnerId} in ${partners} order by ${PARTNERCATEGORY.Id}`),
  )
  return partner => ({
    contacts: contacts.flatMap(row => (row.PARTNERCONTACT.PartnerId === partner ? [{ ...row.CONTACT, Id: 0 }] : [])),
    shops: shops.flatMap(({ ADDRESS, PARTNERADDRESS: { PartnerId, Store, PhoneNumber } }) =>
      PartnerId === partner ? [{ ...ADDRESS, Id: 0, Store, PhoneNumber }] : [],
    ),
    categories: categories.flatMap(row => (row.PartnerId === partner ? [row.CategoryId] : [])),
  })
}

/** Removes the shops and contacts of partners. Their categories belong to others too: only the partners leave them. */
export async function DeletePartnerDetail(database: Database, partners: readonly number[]): Promise<void> {
  const shops = select(PARTNERADDRESS, sql`where ${PARTNERADDRESS.PartnerId} in ${partners}`)
  for (const { Id, AddressId } of await database.find(shops)) {
    await database.remove(PARTNERADDRESS, Id)
    await database.remove(ADDRESS, AddressId)
  }
  const contacts = select(PARTNERCONTACT, sql`where ${PARTNERCONTACT.PartnerId} in ${partners}`)
  for (const { Id, ContactId } of await database.find(contacts)) {
    await database.remove(PARTNERCONTACT, Id)
    await database.remove(CONTACT, ContactId)
  }
  await database.removeWhere(PARTNERCATEGORY, sql`${PARTNERCATEGORY.PartnerId} in ${partners}`)
}

const rowsIn = <T>(owned: readonly { readonly row: T }[]): T[] => owned.map(({ row }) => row)

/** Writes partners with their contacts, shops and categories, and answers their numbers by the club's. */
export async function keepPartners(
  database: Database,
  told: readonly ToldPartner[],
  CountryId: number,
): Promise<ReadonlyMap<string, number>> {
  const numbers = await keepRows(database, told)
  const partners = told.map(({ Id }) => numbers.get(Id) ?? 0)
  const held = await heldDetails(database, partners)
  const details = (await toldDetails(database, told, CountryId))
    .map((detail, place) => ({ ...detail, PartnerId: partners[place] ?? 0 }))
    .filter(({ PartnerId, ...detail }) => JSON.stringify(detail) !== JSON.stringify(held(PartnerId)))
  await DeletePartnerDetail(
    database,
    details.map(({ PartnerId }) => PartnerId),
  )
  const contacts = details.flatMap(({ PartnerId, contacts }) => contacts.map(row => ({ PartnerId, row })))
  const shops = details.flatMap(({ PartnerId, shops }) => shops.map(row => ({ PartnerId, row })))
  const contactIds = await addAll(database, CONTACT, rowsIn(contacts))
  const addressIds = await addAll(database, ADDRESS, rowsIn(shops))
  await database.saveAll(
    PARTNERCONTACT,
    contacts.map(({ PartnerId }, place) => ({ Id: 0, PartnerId, ContactId: contactIds[place] ?? 0 })),
  )
  await database.saveAll(
    PARTNERADDRESS,
    shops.map(({ PartnerId, row: { Store, PhoneNumber } }, place) => ({
      ...{ Id: 0, PartnerId, Store, PhoneNumber },
      AddressId: addressIds[place] ?? 0,
    })),
  )
  await database.saveAll(
    PARTNERCATEGORY,
    details.flatMap(({ PartnerId, categories }) => categories.map(CategoryId => ({ Id: 0, PartnerId, CategoryId }))),
  )
  return numbers
}
