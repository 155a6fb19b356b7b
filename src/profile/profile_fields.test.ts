import { expect, it } from 'vitest'
import { ADDRESS, CONTACT, COUNTRY, MEMBER, REGION } from '../core_service/tables'
import { blank } from '../runtime/record'
import { faultsOf, formOf, isImpossibleDate, profileOf, typedPostalCode, typedYear } from './profile_fields'

const country = (Name: string, Code: string, Prefix: string) => blank(COUNTRY, { Name, Code, Prefix })
const countries = [country('Portugal', 'PT', '351'), country('Estados Unidos', 'US', '1'), country('Canadá', 'CA', '1')]

const rows = {
  MEMBER: blank(MEMBER, { FirstName: 'Rita', BirthDate: new Date(1999, 5, 21), FamilySize: 2, MemberNumber: '7' }),
  CONTACT: blank(CONTACT, { Email: 'rita@quelmar.example', Prefix: '1', Phone: '5550100', FullPhone: '15550100' }),
  ADDRESS: blank(ADDRESS, { Address: 'Cais, 3', PostalCode: '2900', PostalCodeSub: '041', CountryId: 1 }),
  REGION: blank(REGION, { Id: 4, Name: 'Setúbal' }),
}
const form = formOf(rows, countries)

it('sends what nobody has touched as it was', () => {
  expect(profileOf(rows, form, countries, '')).toEqual({
    Member: rows.MEMBER,
    Contact: rows.CONTACT,
    Address: rows.ADDRESS,
    Region: rows.REGION,
  })
})

it('shows the first country of a shared prefix, and Portugal where there is none', () => {
  const countryOf = (Prefix: string) =>
    formOf({ ...rows, CONTACT: { ...rows.CONTACT, Prefix } }, countries).PhoneCountry
  expect([countryOf('1'), countryOf(''), countryOf('999')]).toEqual(['CA', 'PT', 'PT'])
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
  [{ BirthYear: '2026', BirthMonth: '12', BirthDay: '24' }, ['BirthDate']],
  [{ BirthDay: '', BirthMonth: '', BirthYear: '' }, []],
])('finds what can’t be right: %j', (changes, wrong) => {
  const faults = faultsOf({ ...form, ...changes }, form, new Date(2026, 11, 23))
  expect(Object.entries(faults).flatMap(([name, isWrong]) => (isWrong ? [name] : []))).toEqual(wrong)
})

it('tells a day that its month does not have before anything is sent', () => {
  expect(isImpossibleDate({ ...form, BirthDay: '31' })).toBe(true)
  expect(isImpossibleDate({ ...form, BirthDay: '31', BirthYear: '19' })).toBe(false)
})

it('takes only what may stand in a box', () => {
  const now = new Date(2026, 11, 23)
  expect(['19x9', '19999', '2027'].map(typed => typedYear(typed, now))).toEqual(['199', '1999', '202'])
  expect(typedPostalCode('29a0.', '290')).toBe('290.')
  expect(typedPostalCode('100035', '10003')).toBe('10003')
  expect(typedPostalCode('1000', '10003')).toBe('1000')
})
