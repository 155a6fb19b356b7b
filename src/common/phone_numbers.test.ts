import { expect, it } from 'vitest'
import { BreakPhone, FormatPhonePT, PortuguesePhoneValidator } from './phone_numbers'

it.each([
  ['+351 912 345 678', '351', '912345678'],
  ['0034612345678', '34', '612345678'],
  ['352621123456', '352', '621123456'],
  ['+376 312 345', '376', '312345'],
  ['12025550123', '1', '2025550123'],
  ['265 123 456', '351', '265123456'],
  ['291 234 567', '351', '291234567'],
  ['707 200 100', '351', '707200100'],
  ['808 200 100', '351', '808200100'],
  ['300 500 600', '351', '300500600'],
  ['298 123456', '298', '123456'],
  ['299123456', '299', '123456'],
  ['95 1234567', '95', '1234567'],
  ['', '', ''],
])('the phone number "%s" has the calling code "%s"', (number, Prefix, Phone) => {
  expect(BreakPhone(number)).toEqual({ Prefix, Phone })
})

it.each([
  ['95 123 45 67', '351', '951234567'],
  ['351 212345678', '351', '212345678'],
  ['+34 612 345 678', '34', '612345678'],
])('the shop with the phone number "%s" has the calling code "%s"', (number, Prefix, Phone) => {
  expect(FormatPhonePT(number)).toEqual({ Prefix, Phone })
})

it.each([
  ['911234567', true],
  ['961234567', true],
  ['265123456', true],
  ['941234567', false],
  ['91123456', false],
  ['9112345678', false],
  ['911 234 567', false],
  ['+351911234567', false],
])('%s as a Portuguese phone number: %s', (phone, isValid) => {
  expect(PortuguesePhoneValidator(phone)).toBe(isValid)
})
