/** How numbers, names and codes are written, and which ones a person may enter. */
import { isNullDate } from '../runtime/dates'
import { locale } from '../runtime/texts'

/** "1.234,50 €", in every language. */
export const price = (amount: number): string =>
  `${amount
    .toFixed(2)
    .replace('.', ',')
    .replace(/\B(?=(\d{3})+,)/g, '.')}\u00a0€`

/*
 * The short names of days and months are our own: the browser's take 36 ms to prepare, and the first screen would wait
 * for them.
 */
const weekdays: Readonly<Record<string, string>> = {
  'pt-PT': 'dom seg ter qua qui sex sáb',
  'en-US': 'Sun Mon Tue Wed Thu Fri Sat',
  'es-ES': 'dom lun mar mié jue vie sáb',
}
const months: Readonly<Record<string, string>> = {
  'pt-PT': 'jan fev mar abr mai jun jul ago set out nov dez',
  'en-US': 'Jan Feb Mar Apr May Jun Jul Aug Sept Oct Nov Dec',
  'es-ES': 'ene feb mar abr may jun jul ago sept oct nov dic',
}

const nameIn = (names: typeof months, index: number): string =>
  (names[locale.value] ?? names['pt-PT'] ?? '').split(' ')[index] ?? ''

/** "qua" */
export const weekdayOf = (date: Date): string => nameIn(weekdays, date.getDay())

/** "5 mai" */
export const dayAndMonth = (date: Date): string => `${date.getDate()} ${nameIn(months, date.getMonth())}`

/** "5 mai 2026" */
export const longDayText = (date: Date): string =>
  isNullDate(date) ? '' : `${dayAndMonth(date)} ${date.getFullYear()}`

/** Whether there is anything to see in a text: blanks come in many widths, also in none. */
export const isVisible = (text: string): boolean => /[\p{L}\p{N}\p{P}\p{S}]/u.test(text)

/** "18 442", on one line. */
export const spaced = (number: string): string => number.replace(/\B(?=(\d{3})+$)/g, '\u00a0')

/** The calling codes that have one or two digits; no other begins like them. */
const shortCallingCode = /^(?:[17]|2[07]|3[0-469]|4[013-9]|5[1-8]|6[0-6]|8[1246]|9[0-58])/

export const PortuguesePhoneValidator = (Phone: string): boolean => /^(?:9[1236]|2\d)\d{7}$/.test(Phone)

/** Mobile, fixed, 300, 707, 760 and 808 numbers: all of nine digits, and no calling code begins such a short number. */
const portuguese = /^(?:9[1236]|2[1-8]|29[1-7]|30|70|76|80)\d{0,7}$/

interface BrokenPhone {
  /** The calling code without "+". */
  readonly Prefix: string
  readonly Phone: string
}

/** A number's calling code and the rest. A Portuguese number needs no code. */
export function BreakPhone(PhoneNumber: string): BrokenPhone {
  const digits = PhoneNumber.replace(/\D/g, '').replace(/^00/, '')
  if (portuguese.test(digits)) return { Prefix: '351', Phone: digits }
  const Prefix = shortCallingCode.exec(digits)?.[0] ?? digits.slice(0, 3)
  return { Prefix, Phone: digits.slice(Prefix.length) }
}

/** A number as Portuguese shops write theirs: whatever it begins with, it has a calling code only after "+" or "00". */
export const FormatPhonePT = (PhoneNumber: string): BrokenPhone =>
  /^\s*(?:\+|00)/.test(PhoneNumber) ? BreakPhone(PhoneNumber) : { Prefix: '351', Phone: PhoneNumber.replace(/\D/g, '') }

/** "•••••246": an identity document proves a membership, and nobody beside the member reads it. */
export const DocumentMask = (Document: string): string => Document.slice(-3).padStart(Document.length, '•')

/** A country's two letters as the tables have them: "PT". */
export const FormatCountryCode = (Code: string): string => Code.trim().toUpperCase()

/** "2900-123" in its two parts; a foreign code has only one. */
export function FormatPostalCodePT(code: string): { readonly PostalCode: string; readonly PostalSubCode: string } {
  const [, PostalCode = code.trim(), PostalSubCode = ''] = /^\s*(\d{4})\D?(\d{3})\s*$/.exec(code) ?? []
  return { PostalCode, PostalSubCode }
}

/** "Quintela,Tomás" as "Tomás Quintela". */
export function FormatPlayerName(PlayerName: string, Separator: string): string {
  const at = PlayerName.indexOf(Separator)
  return at < 0 ? PlayerName : `${PlayerName.slice(at + 1)} ${PlayerName.slice(0, at)}`
}

/** An address as it may be written; whether it exists only a message to it can tell. */
export const isEmail = (text: string): boolean => /^[^@\s]+@[^@\s]+\.[^@\s]+$/.test(text)

const passwordLetters = /^(?:[A-Za-z\d@#$%^&*\-_+=[\]{}|\\:',?/`~"();!]|\.(?!@)){8,16}$/
const letterKinds = [/[a-z]/, /[A-Z]/, /\d/, /[^A-Za-z\d]/]

/** What the identity provider takes as a new password: 8 to 16 characters of at least three kinds. */
export const PasswordRegex = (Password: string): boolean =>
  passwordLetters.test(Password) && letterKinds.filter(kind => kind.test(Password)).length >= 3
