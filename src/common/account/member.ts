/** Keeps the member's rows on the device in step with the account at the club. */

import { fetchPlaces, keepPlaces } from '../../core_service/bootstrap'
import { type Database, first, transaction } from '../../core_service/database'
import { sql } from '../../core_service/query'
import {
  ADDRESS,
  type ADDRESSRec,
  BINARY,
  CONTACT,
  type CONTACTRec,
  COUNTRY,
  MEMBER,
  type MEMBERRec,
  REGION,
  type REGIONRec,
  SERVER,
  TOKEN,
} from '../../core_service/tables'
import { guarded } from '../../runtime/errors'
import { tell } from '../../runtime/messages'
import { blank, toJson } from '../../runtime/record'
import { t } from '../../runtime/texts'
import { clubChange } from '../club_change'
import type { Ending } from '../ending'
import { FormatPostalCodePT } from '../formats'
import { callInLanguage } from '../language'
import { BreakPhone } from '../phone_numbers'
import { CheckLogin, callAsMember, tokenColumns } from '../sign_in'
import { DeleteAllData, fillPlaces, unlessWiped } from '../wipe'
import { ApiV_versionUsersMeGet, ApiV_versionUsersMePut, ApiV_versionUsersUserPhotoGet, User2 } from './endpoints'
import type { Token } from './identity_endpoints'

/** Writes the account into the member's rows; what the account does not tell stays as it is. */
async function keepAccount(database: Database, account: User2): Promise<void> {
  const { Email, StreetAdress, ZipCode, Region, CountryCode, MobilePhone, Phone, ...person } = account
  const member = await database.first(MEMBER)
  const country = await database.first(
    COUNTRY,
    sql`where upper(${COUNTRY.Code}) = ${CountryCode.toUpperCase()} order by ${COUNTRY.Name}`,
  )
  const region = await database.first(
    REGION,
    sql`where upper(${REGION.Name}) = ${Region.toUpperCase()} order by ${REGION.Name}`,
  )
  const isNewRegion = Region !== '' && region.Id === 0
  const { PostalCode, PostalSubCode } = FormatPostalCodePT(ZipCode)
  const AddressId = await database.save(ADDRESS, {
    ...(await database.first(ADDRESS, sql`where ${ADDRESS.Id} = ${member.AddressId}`)),
    Address: StreetAdress,
    PostalCode,
    PostalCodeSub: PostalSubCode,
    CountryId: country.Id,
    RegionId: isNewRegion
      ? await database.save(REGION, blank(REGION, { Name: Region, CountryId: country.Id }))
      : region.Id,
  })
  const FullPhone = MobilePhone || Phone
  const ContactId = await database.save(CONTACT, {
    ...(await database.first(CONTACT, sql`where ${CONTACT.Id} = ${member.ContactId}`)),
    ...BreakPhone(FullPhone),
    FullPhone,
    Email,
  })
  await database.save(MEMBER, { ...member, ...person, AddressId, ContactId })
}

/** Signs the owner of a fresh token in on this device, unless `given` is aborted: on a slow network they may give it up. */
export async function LoginMember(token: Token, IsPasswordReset: boolean, given: AbortSignal): Promise<void> {
  given.throwIfAborted()
  const { Response: account } = await callInLanguage(ApiV_versionUsersMeGet, {
    Authorization: `${token.Token_type} ${token.Access_token}`,
  })
  const places = await guarded('Bootstrap.SyncBootstrap', undefined, fetchPlaces)
  // A sign-in that the club has ended leaves the member's data here, and somebody else may come after.
  const { ExternalId } = await first(MEMBER)
  given.throwIfAborted()
  if (ExternalId !== '' && ExternalId !== account.ExternalId) await DeleteAllData()
  if (places) await guarded('Bootstrap.SyncBootstrap', undefined, () => keepPlaces(places))
  await transaction(async database => {
    given.throwIfAborted()
    await database.save(TOKEN, { ...(await database.first(TOKEN)), ...tokenColumns(token), IsPasswordReset })
    await database.save(SERVER, { ...(await database.first(SERVER)), LastLoginOn: new Date(), IsServerDown: false })
    await keepAccount(database, account)
  })
  await CheckLogin()
}

/** Takes the account in anew; without a connection, or for a visitor, everything stays as it is, and the answer is false. */
export const LoadMember = (): Promise<boolean> =>
  guarded('Member.LoadMember', false, () =>
    unlessWiped(async write => {
      const { Response } = await callAsMember('LoadMember', ApiV_versionUsersMeGet, {})
      await fillPlaces()
      await write(database => keepAccount(database, Response))
      return true
    }),
  )

interface Profile {
  readonly Member: MEMBERRec
  readonly Address: ADDRESSRec
  /** `Prefix` and `Phone` are what counts, not `FullPhone`. */
  readonly Contact: CONTACTRec
  readonly Region: REGIONRec
}

/** The account as a profile tells it. Texts have no blanks around them, as the club keeps them. */
async function accountIn({ Member, Address, Contact, Region }: Profile): Promise<User2> {
  const { Code } = await first(COUNTRY, sql`where ${COUNTRY.Id} = ${Address.CountryId}`)
  return blank(User2, {
    ...Member,
    FirstName: Member.FirstName.trim(),
    LastName: Member.LastName.trim(),
    Email: Contact.Email.trim(),
    StreetAdress: Address.Address,
    ZipCode: [Address.PostalCode, Address.PostalCodeSub].filter(Boolean).join('-'),
    Region: Region.Name,
    CountryCode: Code,
    MobilePhone: Contact.Prefix + Contact.Phone,
  })
}

type Changes = Partial<User2>

function changesBetween(before: User2, after: User2): Changes {
  const [old, fresh] = [toJson(User2, before), toJson(User2, after)]
  return Object.fromEntries(Object.entries(after).filter(([name]) => fresh[name] !== old[name]))
}

const fetchAccount = () => callAsMember('PutMember', ApiV_versionUsersMeGet, {})

const changeAccount = clubChange<Changes>('Member.PutMember', {
  send: changes =>
    unlessWiped(async write => {
      const { Response: account } = await fetchAccount()
      const { Response } = await callAsMember('PutMember', ApiV_versionUsersMePut, { user: { ...account, ...changes } })
      await write(database => keepAccount(database, Response))
      return ''
    }),
  isDone: changes =>
    unlessWiped(async write => {
      const { Response } = await fetchAccount()
      await write(database => keepAccount(database, Response))
      return Object.keys(changesBetween(Response, { ...Response, ...changes })).length === 0
    }),
  nameOf: () => t('PROFILE-1-1', 'Dados Pessoais'),
  onDone: () => tell(t('ACCOUNT-1-5', 'Dados guardados.'), 'success'),
})

/**
 * Sends an edited profile to the club. The member's rows can't hold every account as it came, so what was not edited
 * stays at the club as it is: a number with a calling code that the phone doesn't know, or what another phone has changed.
 */
export async function PutMember(edited: Profile): Promise<Ending> {
  const Member = await first(MEMBER)
  const Address = await first(ADDRESS, sql`where ${ADDRESS.Id} = ${Member.AddressId}`)
  const Contact = await first(CONTACT, sql`where ${CONTACT.Id} = ${Member.ContactId}`)
  const Region = await first(REGION, sql`where ${REGION.Id} = ${Address.RegionId}`)
  return changeAccount(changesBetween(await accountIn({ Member, Address, Contact, Region }), await accountIn(edited)))
}

/** Puts a picture in the place of the member's, and answers its row in `BINARY`. */
export async function keepPhoto(database: Database, Binary: Uint8Array): Promise<number> {
  const member = await database.first(MEMBER)
  const photo = await database.first(BINARY, sql`where ${BINARY.Id} = ${member.Photo}`)
  const Photo = await database.save(BINARY, { ...photo, Binary })
  await database.save(MEMBER, { ...member, Photo })
  return Photo
}

/** Fetches the member's picture; answers its row in `BINARY`, 0 if there is none. */
export const LoadMemberPhoto = (): Promise<number> =>
  guarded('Member.LoadMemberPhoto', 0, () =>
    unlessWiped(async write => {
      const { ImageJPG } = await callAsMember('LoadMemberPhoto', ApiV_versionUsersUserPhotoGet, {})
      return write(async database =>
        ImageJPG.length === 0 ? (await database.first(MEMBER)).Photo : keepPhoto(database, ImageJPG),
      )
    }),
  )
