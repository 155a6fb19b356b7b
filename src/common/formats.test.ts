import { expect, test } from 'vitest'
import { nullDate } from '../runtime/dates'
import {
  BreakPhone,
  FormatPhonePT,
  FormatPlayerName,
  FormatPostalCodePT,
  longDayText,
  PasswordRegex,
  PortuguesePhoneValidator,
  price,
} from './formats'
import { CleanHashtag, FormatTextSize, PhoneNumberMask } from './older/formats'

test('prices are written the Portuguese way, thousands included', () => {
  expect(price(1234.5)).toBe('1.234,50\u00a0€')
})

test.each([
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

test.each([
  ['95 123 45 67', '351', '951234567'],
  ['+34 612 345 678', '34', '612345678'],
])('the shop with the phone number "%s" has the calling code "%s"', (number, Prefix, Phone) => {
  expect(FormatPhonePT(number)).toEqual({ Prefix, Phone })
})

test.each([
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

test.each([
  ['Farol19', false],
  ['Farol1912', true],
  ['Farol1912Farol1912', false],
  ['farol1912', false],
  ['farol-1912', true],
  ['Farol 1912', false],
  ['Faról1912', false],
  ['Farol.@1912', false],
  ['farol1912.', true],
])('the password "%s" is accepted: %s', (password, isAccepted) => {
  expect(PasswordRegex(password)).toBe(isAccepted)
})

test('hides four digits of a phone number with its calling code', () => {
  expect(PhoneNumberMask('+351912345678')).toBe('+35191****678')
})

test.each([
  ['2900-123', '2900', '123'],
  ['2900123', '2900', '123'],
  ['28001', '28001', ''],
])('splits the postal code %s', (code, PostalCode, PostalSubCode) => {
  expect(FormatPostalCodePT(code)).toEqual({ PostalCode, PostalSubCode })
})

test('counts a hashtag without its sign, whatever its letters', () => {
  expect(CleanHashtag('#Quelmar #Farol')).toBe('QUELMAR FAROL')
})

test('puts the first name first', () => {
  expect(FormatPlayerName('Quintela,Tomás', ',')).toBe('Tomás Quintela')
  expect(FormatPlayerName('Farol', ',')).toBe('Farol')
})

test('cuts a text that fills the size or more', () => {
  expect(FormatTextSize('123456789', 10)).toBe('123456789')
  expect(FormatTextSize('1234567890', 10)).toBe('1234567...')
})

test('a whole date has no zero before the day, and none is no date', () => {
  expect([longDayText(new Date(2026, 4, 5)), longDayText(nullDate)]).toEqual(['5 mai 2026', ''])
})
