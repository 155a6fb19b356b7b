import { expect, it } from 'vitest'
import { nullDate } from '../runtime/dates'
import { locale } from '../runtime/texts'
import {
  dayAndMonth,
  FormatPlayerName,
  FormatPostalCodePT,
  isEmail,
  isVisible,
  kickOffText,
  longDayText,
  PasswordRegex,
  price,
} from './formats'
import { CleanHashtag, FormatTextSize, PhoneNumberMask } from './older/formats'

it.each([
  ['pt-PT', '5 set'],
  ['en-US', '5 Sep'],
  ['es-ES', '5 sep'],
])('writes a day shortly in %s', (language, expected) => {
  locale.value = language
  expect(dayAndMonth(new Date(2024, 8, 5))).toBe(expected)
  locale.value = 'pt-PT'
})

it.each([
  ['ines@quelmar.example', true],
  ['ines.b+loja@loja.quelmar.example', true],
  ['ines@quelmar', false],
  ['ines,b@quelmar.example', false],
  ['ines@quelmar..pt', false],
])('%s as an address: %s', (address, isPossible) => {
  expect(isEmail(address)).toBe(isPossible)
})

it('prices are written the Portuguese way, thousands included', () => {
  expect(price(1234.5)).toBe('1.234,50\u00a0€')
})

it.each([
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

it.each([
  ['\u200b \u3164\u2800', false],
  ['❤️', true],
])('sees something in "%s": %s', (text, isSeen) => {
  expect(isVisible(text)).toBe(isSeen)
})

it('hides four digits of a phone number with its calling code', () => {
  expect(PhoneNumberMask('+351912345678')).toBe('+35191****678')
})

it.each([
  ['2900-123', '2900', '123'],
  ['2900123', '2900', '123'],
  ['28001', '28001', ''],
  ['2910-12', '2910', '12'],
  ['12345-6789', '12345', '6789'],
])('splits the postal code %s', (code, PostalCode, PostalSubCode) => {
  expect(FormatPostalCodePT(code)).toEqual({ PostalCode, PostalSubCode })
})

it('counts a hashtag without its sign, whatever its letters', () => {
  expect(CleanHashtag('#Quelmar #Farol')).toBe('QUELMAR FAROL')
})

it('puts the first name first', () => {
  expect(FormatPlayerName('Quintela,Tomás', ',')).toBe('Tomás Quintela')
  expect(FormatPlayerName('Farol', ',')).toBe('Farol')
})

it('cuts a text that fills the size or more', () => {
  expect(FormatTextSize('123456789', 10)).toBe('123456789')
  expect(FormatTextSize('1234567890', 10)).toBe('1234567...')
})

it('a whole date has no zero before the day, and none is no date', () => {
  expect([longDayText(new Date(2026, 4, 5)), longDayText(nullDate)]).toEqual(['5 mai 2026', ''])
})

it.each([
  ['hoje 20:30', new Date(2026, 4, 4, 20, 30), false],
  ['amanhã 00:10', new Date(2026, 4, 5, 0, 10), false],
  ['9 mai 20:30', new Date(2026, 4, 9, 20, 30), false],
  ['3 mai 20:30', new Date(2026, 4, 3, 20, 30), false],
  ['9 mai', new Date(2026, 4, 9), true],
  ['data por marcar', nullDate, false],
])('says "%s"', (text, date, isTimeOpen) => {
  expect(kickOffText(date, isTimeOpen, new Date(2026, 4, 4, 23, 50))).toBe(text)
})
