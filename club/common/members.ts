/** The club's accounts and memberships, and which account an authorization value stands for. */
import { nullDate } from '../../src/runtime/dates'
import { Refusal } from '../server/refusal'

export interface Member {
  readonly id: string
  /** Empty for a supporter who has an account but no membership. */
  memberNumber: string
  /** What the account signs in with. */
  readonly email: string
  password: string
  firstName: string
  lastName: string
  gender: 'F' | 'M'
  /** With its prefix, without "+". */
  mobile: string
  identityNumber: string
  birthDate: Date
  admittedOn: Date
  contactEmail: string
  street: string
  zipCode: string
  region: string
  countryCode: string
  nationality: string
  language: string
  taxNumber: string
  familySize: number
}

/**
 * Two members, so that a seat lent by one can be seen by the other; one whose season passes stand as they seldom do;
 * and a supporter who can become a member.
 */
export const members: readonly Member[] = [
  {
    id: 'u-18442',
    memberNumber: '18442',
    email: 'ines@quelmar.example',
    password: 'Farol-1912',
    firstName: 'Inês',
    lastName: 'Barrocas',
    gender: 'F',
    mobile: '351930000018',
    identityNumber: '13579246',
    birthDate: new Date(1991, 2, 14),
    admittedOn: new Date(2004, 7, 30),
    contactEmail: 'ines@quelmar.example',
    street: 'Rua do Farol, 12, 2.º esq.',
    zipCode: '2900-118',
    region: 'Setúbal',
    countryCode: 'PT',
    nationality: 'Portuguesa',
    language: 'pt-PT',
    taxNumber: '123456789',
    familySize: 3,
  },
  {
    id: 'u-20917',
    memberNumber: '20917',
    email: 'tomas@quelmar.example',
    password: 'Farol-1912',
    firstName: 'Tomás',
    lastName: 'Quintela',
    gender: 'M',
    mobile: '351930000027',
    identityNumber: '24681357',
    birthDate: new Date(1987, 10, 2),
    admittedOn: new Date(2011, 1, 5),
    contactEmail: 'tomas@quelmar.example',
    street: 'Travessa das Redes, 5',
    zipCode: '2910-402',
    region: 'Setúbal',
    countryCode: 'PT',
    nationality: 'Portuguesa',
    language: 'pt-PT',
    taxNumber: '234567890',
    familySize: 1,
  },
  {
    id: 'u-24605',
    memberNumber: '24605',
    email: 'vasco@quelmar.example',
    password: 'Farol-1912',
    firstName: 'Vasco',
    lastName: 'Penedo',
    gender: 'M',
    mobile: '351930000045',
    identityNumber: '35792468',
    birthDate: new Date(1974, 8, 9),
    admittedOn: new Date(1998, 10, 17),
    contactEmail: 'vasco@quelmar.example',
    street: 'Largo do Cais, 3',
    zipCode: '2900-041',
    region: 'Setúbal',
    countryCode: 'PT',
    nationality: 'Portuguesa',
    language: 'pt-PT',
    taxNumber: '345678901',
    familySize: 2,
  },
  {
    id: 'u-40213',
    memberNumber: '',
    email: 'rita@quelmar.example',
    password: 'Farol-1912',
    firstName: 'Rita',
    lastName: 'Moledo',
    gender: 'F',
    mobile: '351930000036',
    identityNumber: '',
    birthDate: new Date(1999, 5, 21),
    admittedOn: nullDate,
    contactEmail: 'rita@quelmar.example',
    street: '',
    zipCode: '',
    region: '',
    countryCode: 'PT',
    nationality: 'Portuguesa',
    language: 'pt-PT',
    taxNumber: '',
    familySize: 0,
  },
]

/** With its prefix and without "+"; a number without a prefix is Portuguese. */
function fullNumber(number: string): string {
  const digits = number.replace(/\D/g, '').replace(/^00/, '')
  return digits.length === 9 ? `351${digits}` : digits
}

export const memberWithPhone = (number: string): Member | undefined =>
  members.find(({ mobile }) => fullNumber(mobile) === fullNumber(number))

/** Memberships that no account is linked to yet; each is proved by its identity document. */
export const freeMemberships = new Map([
  ['31007', { identityNumber: '11223344', admittedOn: new Date(2023, 8, 16), mobile: '351930000036' }],
])

/** Until when the accounts pay as members that have proved a membership with its number and document, be it another's. */
const proofs = new Map<string, number>()
const lastsProof = 3_600_000

export const proveMembership = ({ id }: Member) => proofs.set(id, Date.now() + lastsProof)

export const paysAsMember = ({ id, memberNumber }: Member): boolean =>
  memberNumber !== '' || (proofs.get(id) ?? 0) > Date.now()

interface Session {
  readonly member: Member
  readonly expiresOn: Date
  /** One stay at the identity provider, from the password to the sign-out. */
  readonly stay: string
}

/** The access tokens that are in force. */
export const sessions = new Map<string, Session>()

/** The member whose authorization value this is; anybody else is turned away. */
export function memberOf(authorization: string): Member {
  const [type, token = ''] = authorization.split(' ')
  const session = sessions.get(token)
  if (type !== 'Bearer' || !session || session.expiresOn < new Date()) throw new Refusal(401)
  return session.member
}
