import { expect, it } from 'vitest'
import { accountOf } from '../../club/common/account'
import { members } from '../../club/common/members'
import { newDevice } from '../../club/server/new_device'
import { LoadMember, PutMember } from '../common/account/member'
import { find, save } from '../core_service/database'
import { select } from '../core_service/query'
import { ADDRESS, CONTACT, COUNTRY, MEMBER, REGION } from '../core_service/tables'
import { blank } from '../runtime/record'
import {
  changedForm,
  faultsOf,
  formOf,
  isImpossibleDate,
  phoneElsewhere,
  profileOf,
  typedPhone,
  typedPostalCode,
  typedYear,
} from './profile_fields'
import { profileRows } from './queries'

const countries = [
  blank(COUNTRY, { Id: 1, Name: 'Portugal', Code: 'PT', Prefix: '351' }),
  blank(COUNTRY, { Id: 2, Name: 'Estados Unidos', Code: 'US', Prefix: '1' }),
  blank(COUNTRY, { Id: 3, Name: 'Canadá', Code: 'CA', Prefix: '1' }),
  blank(COUNTRY, { Id: 4, Name: 'Reino Unido', Code: 'GB', Prefix: '44' }),
  blank(COUNTRY, { Id: 5, Name: 'Itália', Code: 'IT', Prefix: '39' }),
]

const rows = {
  MEMBER: blank(MEMBER, { FirstName: 'Rita', BirthDate: new Date(1999, 5, 21), FamilySize: 2, MemberNumber: '7' }),
  CONTACT: blank(CONTACT, { Email: 'rita@quelmar.example', Prefix: '1', Phone: '5550100', FullPhone: '15550100' }),
  ADDRESS: blank(ADDRESS, { Address: 'Cais, 3', PostalCode: '2900', PostalCodeSub: '041', CountryId: 1 }),
  REGION: blank(REGION, { Id: 4, Name: 'Setúbal' }),
}
const form = formOf(rows, countries)

/** Somebody from abroad, with more about them than this phone's countries, and boxes, can tell. */
const abroad = {
  ...{
    mobile: '353861234567',
    countryCode: 'IE',
    zipCode: '12345-6789',
    region: 'Galway',
    birthDate: new Date(1999, 5, 21),
  },
  ...{
    nationality: 'Irlandesa',
    taxNumber: '7',
    familySize: 2,
    street: 'Quay Street, 3',
    language: 'en-US',
    gender: 'F',
  },
} as const

it.each([
  [{ FirstName: 'Ana' }, { FirstName: 'Ana', DisplayName: 'Ana Moledo' }],
  [{ LastName: ' Cais ' }, { LastName: 'Cais', DisplayName: 'Rita Cais' }],
  [{ Email: 'rita@cais.example' }, { Email: 'rita@cais.example' }],
  [{ PhoneCountry: 'US' }, { MobilePhone: '1861234567' }],
  [{ Phone: '867654321' }, { MobilePhone: '353867654321' }],
  [{ Address: 'Dock Road, 1' }, { StreetAdress: 'Dock Road, 1' }],
  [{ Region: 'Cork' }, { Region: 'Cork' }],
  [{ PostalCode: '54321' }, { ZipCode: '54321-6789' }],
  [{ PostalCodeSub: '1' }, { ZipCode: '12345-1' }],
  [{ Nacionality: 'Portuguesa' }, { Nacionality: 'Portuguesa' }],
  [{ BirthDay: '22' }, { BirthDate: new Date(1999, 5, 22) }],
  [{ Gender: 'M' }, { Gender: 'M' }],
  [{ ITIN: '8' }, { ITIN: '8' }],
  [{ FamilySize: '3' }, { FamilySize: 3 }],
])('saves %j by itself, and leaves all else at the club as it was', async (changes, changed) => {
  await newDevice('')
  const account = members.find(({ email }) => email === 'rita@quelmar.example')
  if (!account) throw new Error('Rita has no account')
  Object.assign(account, abroad, { firstName: 'Rita', lastName: 'Moledo', contactEmail: 'rita@quelmar.example' })
  const before = accountOf(account)
  await save(COUNTRY, blank(COUNTRY, { Name: 'Estados Unidos', Code: 'US', Prefix: '1' }))
  await LoadMember()
  const [stored] = await find(profileRows)
  if (!stored) throw new Error('The member did not come')
  const known = await find(select(COUNTRY))
  expect(await PutMember(profileOf(stored, { ...formOf(stored, known), ...changes }, known))).toMatchObject({
    state: 'done',
  })
  expect(accountOf(account)).toEqual({ ...before, ...changed })
})

it.each([
  ['1', 0, 'US'],
  // A member in Canada has a Canadian number.
  ['1', 3, 'CA'],
  ['', 0, 'PT'],
  ['999', 0, ''],
])('shows the country of a number with the prefix "%s"', (Prefix, CountryId, country) => {
  const stored = { ...rows, CONTACT: { ...rows.CONTACT, Prefix }, ADDRESS: { ...rows.ADDRESS, CountryId } }
  expect(formOf(stored, countries).PhoneCountry).toBe(country)
})

it.each([
  [{}, []],
  [{ Email: 'rita@quelmar' }, ['Email']],
  [{ PhoneCountry: 'PT' }, ['Phone']],
  [{ Phone: '12' }, ['Phone']],
  [{ PhoneCountry: 'PT', Phone: '912345678' }, []],
  [{ BirthDay: '31' }, ['BirthDate']],
  [{ BirthDay: '29', BirthMonth: '02', BirthYear: '2000' }, []],
  [{ BirthYear: '199' }, ['BirthDate']],
  [{ BirthYear: '0003' }, ['BirthDate']],
  [{ BirthYear: '2026', BirthMonth: '12', BirthDay: '24' }, ['BirthDate']],
  [{ BirthDay: '', BirthMonth: '', BirthYear: '' }, []],
  [{ PostalCodeSub: '12' }, ['PostalCodeSub']],
])('finds what can’t be right: %j', (changes, wrong) => {
  const faults = faultsOf({ ...form, ...changes }, form, new Date(2026, 11, 23))
  expect(Object.entries(faults).flatMap(([name, isWrong]) => (isWrong ? [name] : []))).toEqual(wrong)
})

it('tells a day that its month does not have before anything is sent', () => {
  expect(isImpossibleDate({ ...form, BirthDay: '31' })).toBe(true)
  expect(isImpossibleDate({ ...form, BirthDay: '31', BirthYear: '19' })).toBe(false)
})

it.each([
  ['555 010-0000', 'US', '5550100000'],
  ['+351 912 345 678', 'PT', '912345678'],
  ['+44 (0)7700 900124', 'GB', '7700900124'],
  // Here the 0 is part of the number.
  ['0039 06 6982 1234', 'IT', '0669821234'],
  ['+999 123456', 'US', '+999123456'],
])('reads the phone number "%s", typed key by key', (keys, PhoneCountry, Phone) => {
  const typed = [...keys].reduce((box, key) => typedPhone(box + key), '')
  expect(changedForm(form, { Phone: typed }, countries)).toMatchObject({ PhoneCountry, Phone })
})

it.each([
  ['06 6982 1234', 'IT', '0669821234'],
  ['07700 900124', 'GB', '7700900124'],
  // It has chosen a country by itself before.
  ['+44 7700 900124', 'US', '7700900124'],
])('reads "%s", whose country is chosen afterwards: %s', (typed, PhoneCountry, Phone) => {
  const before = changedForm(form, { Phone: typed }, countries)
  const changes = { PhoneCountry, Phone: phoneElsewhere(typed, before) }
  expect(changedForm(form, changes, countries)).toMatchObject({ PhoneCountry, Phone })
})

it('takes only what may stand in a box', () => {
  const now = new Date(2026, 11, 23)
  expect(['19x9', '19999', '2027'].map(typed => typedYear(typed, now))).toEqual(['199', '1999', '202'])
  expect(typedPostalCode('29a0.', '290')).toBe('290.')
  expect(typedPostalCode('100035', '10003')).toBe('10003')
  expect(typedPostalCode('1000', '10003')).toBe('1000')
})
