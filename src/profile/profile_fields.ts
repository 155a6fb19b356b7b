/** The profile as a form: every answer is a text, and only what the member has changed differs from what is stored. */

import { BreakDate, GetDaysOfMonth, RebuildDate } from '../common/date_parts'
import { isEmail } from '../common/formats'
import { afterCode, BreakPhone, PortuguesePhoneValidator } from '../common/phone_numbers'
import type { ADDRESSRec, CONTACTRec, COUNTRYRec, MEMBERRec, REGIONRec } from '../core_service/tables'
import { isNullDate, nullDate } from '../runtime/dates'

/** A member's rows, as a query joins them. */
export interface ProfileRows {
  readonly MEMBER: MEMBERRec
  readonly CONTACT: CONTACTRec
  readonly ADDRESS: ADDRESSRec
  readonly REGION: REGIONRec
}

const portugal = 'PT'

/** Nobody alive was born sooner, and this year's first day stands for no date. */
const firstYear = 1900

const firstByName = (countries: readonly COUNTRYRec[]) =>
  [...countries].sort((one, other) => (one.Name < other.Name ? -1 : 1))[0]

/** Where nearly all numbers are whose prefix smaller countries share: nobody in London is shown as being in Guernsey. */
const largest = ['US', 'RU', 'GB', 'IT', 'FI', 'RE', 'CW']

/**
 * Portugal for a number that has no prefix yet; '' for a country that the device doesn't know. Of those that share a prefix
 * it is the member's own, whose row is `home`, or the largest.
 */
function countryOfPrefix(countries: readonly COUNTRYRec[], prefix: string, home = 0): string {
  if (prefix === '') return portugal
  const sharing = countries.filter(({ Prefix }) => Prefix === prefix)
  const meant = sharing.find(({ Id }) => home > 0 && Id === home) ?? sharing.find(({ Code }) => largest.includes(Code))
  return (meant ?? firstByName(sharing))?.Code ?? ''
}

const prefixOf = (countries: readonly COUNTRYRec[], code: string): string =>
  countries.find(({ Code }) => Code === code)?.Prefix ?? ''

export function formOf({ MEMBER, CONTACT, ADDRESS, REGION }: ProfileRows, countries: readonly COUNTRYRec[]) {
  const birth = isNullDate(MEMBER.BirthDate) ? undefined : BreakDate(MEMBER.BirthDate)
  return {
    FirstName: MEMBER.FirstName,
    LastName: MEMBER.LastName,
    Email: CONTACT.Email,
    PhoneCountry: countryOfPrefix(countries, CONTACT.Prefix, ADDRESS.CountryId),
    Phone: CONTACT.Phone,
    Address: ADDRESS.Address,
    Region: REGION.Name,
    PostalCode: ADDRESS.PostalCode,
    PostalCodeSub: ADDRESS.PostalCodeSub,
    Nacionality: MEMBER.Nacionality,
    BirthDay: birth ? String(birth.Day) : '',
    BirthMonth: birth?.Month ?? '',
    BirthYear: birth ? String(birth.Year) : '',
    Gender: MEMBER.Gender,
    ITIN: MEMBER.ITIN,
    FamilySize: String(MEMBER.FamilySize || ''),
  }
}
export type ProfileForm = ReturnType<typeof formOf>

const birthDateOf = ({ BirthDay, BirthMonth, BirthYear }: ProfileForm): Date =>
  BirthDay ? RebuildDate({ Year: Number(BirthYear), Month: BirthMonth, Day: Number(BirthDay) }) : nullDate

/** The member's rows with what the form says. */
export function profileOf(
  rows: ProfileRows,
  form: ProfileForm,
  countries: readonly COUNTRYRec[],
  Language = rows.MEMBER.Language,
) {
  const known = rows.CONTACT.Prefix
  const isSameCountry = known !== '' && form.PhoneCountry === formOf(rows, countries).PhoneCountry
  const Prefix = isSameCountry ? known : prefixOf(countries, form.PhoneCountry)
  const { FirstName, LastName, Nacionality, Gender, ITIN } = form
  return {
    Member: {
      ...rows.MEMBER,
      ...{ FirstName, LastName, Nacionality, Gender, ITIN, Language },
      BirthDate: birthDateOf(form),
      FamilySize: Number(form.FamilySize),
    },
    Contact: { ...rows.CONTACT, Prefix, Phone: form.Phone, FullPhone: Prefix + form.Phone, Email: form.Email },
    Address: {
      ...rows.ADDRESS,
      ...{ Address: form.Address, PostalCode: form.PostalCode, PostalCodeSub: form.PostalCodeSub },
    },
    Region: { ...rows.REGION, Name: form.Region },
  }
}

/** Whether day, month and year are all there, and no calendar has them: 31 April. */
export const isImpossibleDate = ({ BirthDay, BirthMonth, BirthYear }: ProfileForm): boolean =>
  BirthMonth !== '' && BirthYear.length === 4 && Number(BirthDay) > GetDaysOfMonth(BirthMonth, Number(BirthYear))

/** Which answers can't be right. What was stored before and hasn't been touched is not the member's fault. */
export function faultsOf(form: ProfileForm, stored: ProfileForm, now = new Date()) {
  const isNew = (...names: (keyof ProfileForm)[]) => names.some(name => form[name] !== stored[name])
  const birth = [form.BirthDay, form.BirthMonth, form.BirthYear]
  const isComplete = birth.every(Boolean) && Number(form.BirthYear) > firstYear
  const isPhone = form.PhoneCountry === portugal ? PortuguesePhoneValidator(form.Phone) : /^\d{4,14}$/.test(form.Phone)
  return {
    FirstName: isNew('FirstName') && form.FirstName.trim() === '',
    Email: isNew('Email') && !isEmail(form.Email),
    Phone: isNew('Phone', 'PhoneCountry') && !isPhone,
    // "2910-12": a Portuguese code has three digits after its dash. Many foreign ones have others, or none.
    PostalCodeSub:
      isNew('PostalCode', 'PostalCodeSub') && /^\d{4}$/.test(form.PostalCode) && /^\d{1,2}$/.test(form.PostalCodeSub),
    BirthDate: birth.some(Boolean) && (!isComplete || isImpossibleDate(form) || birthDateOf(form) > now),
  }
}

/** What the box of the phone number takes of what was typed. */
export const typedPhone = (typed: string): string => typed.replace(/[^\d+ ]/g, '')

const hasCallingCode = (typed: string): boolean => /^(?:\+|00)/.test(typed.replace(/ /g, ''))

/**
 * What the phone number's box holds once another country has been chosen. It is what was typed, for a 0 in front may belong
 * to the number there; only a calling code goes, which would choose the country anew.
 */
export const phoneElsewhere = (typed: string, form: ProfileForm): string => (hasCallingCode(typed) ? form.Phone : typed)

/**
 * The form as it is stored, with what was changed. A phone number that was typed with its calling code chooses the
 * country, too; one with a code that nobody knows stays as it was typed, and can't be right.
 */
export function changedForm(
  stored: ProfileForm,
  changes: Partial<ProfileForm>,
  countries: readonly COUNTRYRec[],
): ProfileForm {
  const form = { ...stored, ...changes }
  const typed = changes.Phone?.replace(/ /g, '')
  if (typed === undefined) return form
  if (!hasCallingCode(typed)) {
    return { ...form, Phone: afterCode({ Prefix: prefixOf(countries, form.PhoneCountry), Phone: typed }) }
  }
  const broken = BreakPhone(typed)
  const PhoneCountry = broken.Prefix && countryOfPrefix(countries, broken.Prefix)
  return PhoneCountry ? { ...form, PhoneCountry, Phone: afterCode(broken) } : { ...form, Phone: typed }
}

/** What the box of the birth year takes of what was typed. */
export function typedYear(typed: string, now = new Date()): string {
  const year = typed.replace(/\D/g, '').slice(0, 4)
  return Number(year) > now.getFullYear() ? year.slice(0, -1) : year
}

/** What a box of the postal code takes of what was typed; `before` is what it held. */
export function typedPostalCode(typed: string, before: string): string {
  const code = typed.replace(/[^\d.]/g, '')
  return code.length > before.length && Number(before) > 9999 ? before : code
}
