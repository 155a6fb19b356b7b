/** What the app asks the club about a member's account, and the records it answers with. */
import {
  binary,
  boolean,
  camelShape,
  date,
  dateTime,
  integer,
  list,
  longInteger,
  named,
  type RecordOf,
  record,
  shape,
  text,
} from '../../runtime/record'
import { serverAction } from '../../runtime/server_action'
import { memberInputs } from '../endpoints'

/** What a member's row takes over from the account as it is. */
const person = {
  ExternalId: text(),
  FirstName: text(),
  LastName: text(),
  DisplayName: text(),
  Nacionality: text(),
  Language: text(),
  BirthDate: date(),
  Gender: text(),
  FamilySize: integer(),
  IdentificationNumber: text(),
  ITIN: text(),
  MemberNumber: text(),
}

export const User2 = shape({
  ...person,
  Email: text(),
  StreetAdress: text(),
  // Both parts, with a dash between them.
  ZipCode: text(),
  Region: text(),
  CountryCode: text(),
  // Phone numbers begin with their prefix, without "+".
  MobilePhone: text(),
  Phone: text(),
})
export type User2 = RecordOf<typeof User2>

export const Favorites = shape({
  userId: text(),
  // "player:…" or "sport:…".
  entityId: text(),
  entityName: text(),
})
export type Favorites = RecordOf<typeof Favorites>

export const Newsletters = shape({ userId: text(), newsletterId: text(), dateCreated: dateTime() })
export type Newsletters = RecordOf<typeof Newsletters>

/** The account with what the member has chosen at the club. */
const Account = shape({ ...User2.attributes, Favorites: list(Favorites), Newsletters: list(Newsletters) })

export const CountryDTO2 = camelShape({
  Code: longInteger(),
  Name: text(),
  Nationality: text(),
  // Two letters: "PT".
  IsO2: text(),
})

/** Why the club did not do what it was asked for. */
export const refusals = {
  unknownMember: 404,
  taken: 409,
  wrongPassword: 401,
  passwordRule: 422,
  tooOften: 429,
} as const

/** Whether the club did what it was asked for, in its three forms. An answer that does not say so is a refusal. */
export const OperationResult = shape({ success: boolean(), errorMessage: text(), errorCode: integer() })
export const MemberInfo = shape({ success: boolean(), errorMessage: text(), errorCode: longInteger() })
export const ApiV_versionSecundaryMarket = camelShape({
  Success: boolean(),
  ErrorMessage: text(),
  ErrorCode: longInteger(),
  ErrorParameters: list(text()),
})

export const ApiV_versionUsersMeGet = serverAction('QMR_Library', 'ApiV_versionUsersMeGet', memberInputs, {
  Response: record(Account),
})

export const ApiV_versionUsersMePut = serverAction(
  'QMR_Library',
  'ApiV_versionUsersMePut',
  { user: record(User2), ...memberInputs },
  { Response: record(User2) },
)

export const PasswordChange = shape({ old: text(), new: text() })
export type PasswordChange = RecordOf<typeof PasswordChange>

export const ApiV_versionUsersMeChangepasswordPost = serverAction(
  'QMR_Library',
  'ApiV_versionUsersMeChangepasswordPost',
  { password: record(PasswordChange), ...memberInputs },
  { Response: record(ApiV_versionSecundaryMarket) },
)

/** Links a membership to the account. */
export const ApiV_versionUsersMeEnrollPut = serverAction(
  'QMR_Library',
  'ApiV_versionUsersMeEnrollPut',
  { memberId: text(), documentId: text(), ...memberInputs },
  { Response: record(OperationResult) },
)

/** Whether a member number and an identity document belong together. */
export const API_GetMemberinfo = serverAction(
  'QMR_Library',
  'API_GetMemberinfo',
  { version: text(), memberNumber: text(), idNumber: text(), Authorization: text() },
  { Response: record(MemberInfo) },
)

export const ApiV_versionUsersMeFavoritesPost = serverAction(
  'QMR_Library',
  'ApiV_versionUsersMeFavoritesPost',
  { favorites: list(Favorites), ...memberInputs, ContentType: text() },
  { Response: list(Favorites) },
)

/** The newsletters that a member can subscribe to. */
export const GetNewsletters = serverAction(
  'QMR_Library',
  'GetNewsletters',
  { version: text(), language: text() },
  { Response: list(shape({ key: text(), value: text() })) },
)

export const ApiV_versionUsersMeNewslettersPost = serverAction(
  'QMR_Library',
  'ApiV_versionUsersMeNewslettersPost',
  { newsletters: list(Newsletters), acceptsMarketing: boolean(), ...memberInputs },
  { Response: list(Newsletters) },
)

export const ApiV_versionUsersUserPhotoGet = serverAction(
  'QMR_Library',
  'ApiV_versionUsersUserPhotoGet',
  memberInputs,
  {
    ImageJPG: binary(),
  },
)

/** Saved if `StatusCode` is 0. */
export const ApiV_versionUsersUserPhotoPost = serverAction(
  'QMR_Library',
  'ApiV_versionUsersUserPhotoPost',
  {
    Authorization: text(),
    version: text(),
    Request: record(shape({ Binary: text(), ContentType: named('contentType', text()) })),
  },
  { Response: record(camelShape({ StatusCode: longInteger() })) },
)

export const ApiV_versionMembersCountriesGet = serverAction(
  'QMR_Library',
  'ApiV_versionMembersCountriesGet',
  { version: text() },
  { Response: list(CountryDTO2) },
)
