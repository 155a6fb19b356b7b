/** The members' accounts, as far as the app reads and changes them. */

import {
  API_GetMemberinfo,
  ApiV_versionMembersCountriesGet,
  ApiV_versionSecundaryMarket,
  ApiV_versionUsersMeChangepasswordPost,
  ApiV_versionUsersMeEnrollPut,
  ApiV_versionUsersMeFavoritesPost,
  ApiV_versionUsersMeGet,
  ApiV_versionUsersMeNewslettersPost,
  ApiV_versionUsersMePut,
  CountryDTO2,
  type Favorites,
  type Newsletters,
  refusals,
  User2,
} from '../../src/common/account/endpoints'
import { isEmail, PasswordRegex } from '../../src/common/formats'
import { callingCodes } from '../../src/common/phone_numbers'
import { blank } from '../../src/runtime/record'
import { answer, type Caller } from '../server/answers'
import { mustWait, tried } from '../server/attempts'
import { Refusal } from '../server/refusal'
import { changePassword } from './identity_tokens'
import { inLanguage, type Titles } from './in_language'
import { freeMemberships, type Member, memberOf, members, memberWithPhone, proveMembership } from './members'
import { countryIn } from './places'

export const accountOf = (member: Member): User2 =>
  blank(User2, {
    ExternalId: member.id,
    FirstName: member.firstName,
    LastName: member.lastName,
    DisplayName: `${member.firstName} ${member.lastName}`,
    Nacionality: member.nationality,
    Language: member.language,
    BirthDate: member.birthDate,
    Gender: member.gender,
    FamilySize: member.familySize,
    IdentificationNumber: member.identityNumber,
    ITIN: member.taxNumber,
    MemberNumber: member.memberNumber,
    Email: member.contactEmail,
    StreetAdress: member.street,
    ZipCode: member.zipCode,
    Region: member.region,
    CountryCode: member.countryCode,
    MobilePhone: member.mobile,
  })

/** What members have chosen, by their ids. */
const favorites = new Map<string, Favorites[]>()
const subscriptions = new Map<string, Newsletters[]>()

export const newslettersOf = ({ id }: Member): Newsletters[] => subscriptions.get(id) ?? []

answer(ApiV_versionUsersMeGet, ({ Authorization }) => {
  const member = memberOf(Authorization)
  const chosen = { Favorites: favorites.get(member.id) ?? [], Newsletters: newslettersOf(member) }
  return { Response: { ...accountOf(member), ...chosen } }
})

/** A phone number belongs to one account: seats are lent to it, and codes sent. */
const isFree = (number: string, asking: Member): boolean => [undefined, asking].includes(memberWithPhone(number))

const isValid = (user: User2): boolean =>
  Object.values(user).every(value => typeof value !== 'string' || value.length <= 255) &&
  user.FirstName.trim() !== '' &&
  isEmail(user.Email) &&
  /^\d{6,15}$/.test(user.MobilePhone) &&
  (user.CountryCode === '' || callingCodes.has(user.CountryCode)) &&
  user.BirthDate < new Date() &&
  user.FamilySize >= 0

const phoneTaken: Titles = [
  'Este número de telemóvel já é de outra conta. Se é o teu, fala com a secretaria do clube.',
  'Another account already has this phone number. If it’s yours, talk to the club’s office.',
  'Este número de móvil ya es de otra cuenta. Si es el tuyo, habla con la secretaría del club.',
]

answer(ApiV_versionUsersMePut, ({ Authorization, user }, { language }) => {
  const member = memberOf(Authorization)
  if (!isValid(user)) throw new Refusal(422)
  if (!isFree(user.MobilePhone, member)) throw new Refusal(422, inLanguage(phoneTaken, language))
  // The names of a member are those of the membership; only the club's office changes them.
  const names = member.memberNumber ? {} : { firstName: user.FirstName.trim(), lastName: user.LastName.trim() }
  Object.assign(member, names, {
    gender: user.Gender === 'M' ? 'M' : 'F',
    birthDate: user.BirthDate,
    contactEmail: user.Email,
    mobile: user.MobilePhone,
    street: user.StreetAdress,
    zipCode: user.ZipCode,
    region: user.Region,
    countryCode: user.CountryCode,
    nationality: user.Nacionality,
    language: user.Language,
    taxNumber: user.ITIN,
    familySize: user.FamilySize,
  } satisfies Partial<Member>)
  return { Response: accountOf(member) }
})

answer(ApiV_versionUsersMeChangepasswordPost, ({ Authorization, password }) => {
  const member = memberOf(Authorization)
  const failed = (ErrorCode: number) => ({ Response: blank(ApiV_versionSecundaryMarket, { ErrorCode }) })
  const who = `password ${member.email}`
  if (mustWait(who)) return failed(refusals.tooOften)
  if (!tried(who, password.old === member.password)) return failed(refusals.wrongPassword)
  if (!PasswordRegex(password.new)) return failed(refusals.passwordRule)
  // One that is exchanged for itself tells a phone that it is in force, and ends nothing on the others.
  if (password.new !== password.old) changePassword(member, password.new, Authorization)
  return { Response: blank(ApiV_versionSecundaryMarket, { Success: true }) }
})

const done = { success: true, errorMessage: '', errorCode: 0 }
const refused = (errorCode: number, reason: Titles, { language }: Caller) => ({
  success: false,
  errorMessage: inLanguage(reason, language),
  errorCode,
})
const unknown: Titles = [
  'Número de Sócio ou Número de Identificação inválidos.',
  'The member number and the document don’t match.',
  'El número de socio y el documento no coinciden.',
]
const tooOften: Titles = [
  'Demasiadas tentativas. Espera 15 minutos.',
  'Too many attempts. Wait 15 minutes.',
  'Demasiados intentos. Espera 15 minutos.',
]

const documentOf = (memberNumber: string): string | undefined =>
  (members.find(member => member.memberNumber === memberNumber) ?? freeMemberships.get(memberNumber))?.identityNumber

/** Whether the two belong together; who guesses has to wait, whichever numbers they try. */
function check(asking: Member, memberNumber: string, document: string, caller: Caller) {
  const who = `membership ${asking.id}`
  if (mustWait(who)) return refused(refusals.tooOften, tooOften, caller)
  const isRight = memberNumber !== '' && document !== '' && documentOf(memberNumber) === document
  if (isRight) proveMembership(asking)
  return tried(who, isRight) ? done : refused(refusals.unknownMember, unknown, caller)
}

answer(API_GetMemberinfo, ({ Authorization, memberNumber, idNumber }, caller) => ({
  Response: check(memberOf(Authorization), memberNumber, idNumber, caller),
}))

answer(ApiV_versionUsersMeEnrollPut, ({ Authorization, memberId, documentId }, caller) => {
  const member = memberOf(Authorization)
  const checked = check(member, memberId, documentId, caller)
  if (!checked.success || member.memberNumber === memberId) return { Response: checked }
  if (member.memberNumber) {
    return {
      Response: refused(
        refusals.taken,
        [
          'A tua conta já tem um número de sócio. Para o mudar, fala com a secretaria do clube.',
          'Your account already has a member number. To change it, talk to the club’s office.',
          'Tu cuenta ya tiene un número de socio. Para cambiarlo, habla con la secretaría del club.',
        ],
        caller,
      ),
    }
  }
  const membership = freeMemberships.get(memberId)
  if (!membership) {
    return {
      Response: refused(
        refusals.taken,
        [
          'Esse número de sócio já está ligado a outra conta. Se é o teu, fala com a secretaria do clube.',
          'That member number is already linked to another account. If it’s yours, talk to the club’s office.',
          'Ese número de socio ya está vinculado a otra cuenta. Si es el tuyo, habla con la secretaría del club.',
        ],
        caller,
      ),
    }
  }
  freeMemberships.delete(memberId)
  const { identityNumber, admittedOn } = membership
  Object.assign(member, { memberNumber: memberId, identityNumber, admittedOn })
  return { Response: done }
})

/** Takes over a whole set of choices, all of them the member's own. */
function replace<T extends Favorites | Newsletters>(kept: Map<string, T[]>, authorization: string, chosen: T[]) {
  const { id } = memberOf(authorization)
  if (chosen.length > 200 || chosen.some(({ userId }) => userId !== id)) throw new Refusal(403)
  kept.set(id, chosen)
  return { Response: chosen }
}

answer(ApiV_versionUsersMeFavoritesPost, asked => replace(favorites, asked.Authorization, asked.favorites))

answer(ApiV_versionUsersMeNewslettersPost, asked => replace(subscriptions, asked.Authorization, asked.newsletters))

answer(ApiV_versionMembersCountriesGet, (_, { language }) => ({
  Response: [...callingCodes.keys()].map(code => blank(CountryDTO2, { Name: countryIn(code, language), IsO2: code })),
}))
