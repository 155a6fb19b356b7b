/** How numbers, names and codes are written, and which ones a person may enter. */
import { isNullDate, midnight, timeText } from '../runtime/dates'
import { locale, t } from '../runtime/texts'

/** "1.234,50 €", in every language. */
export const price = (amount: number): string =>
  `${amount
    .toFixed(2)
    .replace('.', ',')
    .replace(/\B(?=(\d{3})+,)/g, '.')}\u00a0€`

/*
 * The names of days and months are our own: the browser's take 36 ms to prepare, and the first screen would wait for them.
 */
const weekdays: Readonly<Record<string, string>> = {
  'pt-PT': 'dom seg ter qua qui sex sáb',
  'en-US': 'Sun Mon Tue Wed Thu Fri Sat',
  'es-ES': 'dom lun mar mié jue vie sáb',
}
const months: Readonly<Record<string, string>> = {
  'pt-PT': 'Janeiro Fevereiro Março Abril Maio Junho Julho Agosto Setembro Outubro Novembro Dezembro',
  'en-US': 'January February March April May June July August September October November December',
  'es-ES': 'Enero febrero marzo abril mayo junio julio agosto septiembre octubre noviembre diciembre',
}

const namesIn = (names: typeof months, language = locale.value): string[] =>
  (names[language] ?? names['pt-PT'] ?? '').split(' ')

/** "Maio", from January on. */
export const monthNames = (language?: string): string[] => namesIn(months, language)

/** "qua" */
export const weekdayOf = (date: Date): string => namesIn(weekdays)[date.getDay()] ?? ''

/** "5 mai" */
export function dayAndMonth(date: Date): string {
  const month = monthNames()[date.getMonth()]?.slice(0, 3) ?? ''
  return `${date.getDate()} ${locale.value === 'en-US' ? month : month.toLowerCase()}`
}

/** "5 mai 2026" */
export const longDayText = (date: Date): string =>
  isNullDate(date) ? '' : `${dayAndMonth(date)} ${date.getFullYear()}`

/** For the browser's own formats; the app's English is British. */
export const dateLocale = (): string => (locale.value === 'en-US' ? 'en-GB' : locale.value)

/** Whether there is anything to see in a text: blanks come in many widths, also in none, and as letters and signs. */
export const isVisible = (text: string): boolean =>
  /[\p{L}\p{N}\p{P}\p{S}]/u.test(text.replace(/[\p{Default_Ignorable_Code_Point}\u2800]/gu, ''))

/** "hoje 20:30", "5 mai 20:30"; the day alone while the hour is still open. */
export function kickOffText(date: Date, isTimeOpen = false, now = new Date()): string {
  if (isNullDate(date)) return t('WALLET-DATE-3', 'data por marcar')
  const days = Math.round((midnight(date).getTime() - midnight(now).getTime()) / (24 * 60 * 60 * 1000))
  const near = [t('WALLET-DATE-1', 'hoje'), t('WALLET-DATE-2', 'amanhã')][days]
  const day = near ?? dayAndMonth(date)
  return isTimeOpen ? day : `${day} ${timeText(date)}`
}

/** The same text, which never breaks into two lines: not at a space, and not behind a hyphen. */
export const unbroken = (text: string): string => text.replaceAll(' ', '\u00a0').replaceAll('-', '-\u2060')

/** "18 442", on one line. */
export const spaced = (number: string): string => number.replace(/\B(?=(\d{3})+$)/g, '\u00a0')

/** "•••••246": an identity document proves a membership, and nobody beside the member reads it. */
export const DocumentMask = (Document: string): string => Document.slice(-3).padStart(Document.length, '•')

/** A country's two letters as the tables have them: "PT". */
export const FormatCountryCode = (Code: string): string => Code.trim().toUpperCase()

/** "2900-123" in its two parts, also where the dash is missing; many foreign codes have only one. */
export function FormatPostalCodePT(code: string): { readonly PostalCode: string; readonly PostalSubCode: string } {
  const parts = /^([^-]*)-(.*)$/.exec(code) ?? /^\s*(\d{4})\s*(\d{3})\s*$/.exec(code)
  const [, PostalCode = code, PostalSubCode = ''] = parts ?? []
  return { PostalCode: PostalCode.trim(), PostalSubCode: PostalSubCode.trim() }
}

/** "Quintela,Tomás" as "Tomás Quintela". */
export function FormatPlayerName(PlayerName: string, Separator: string): string {
  const at = PlayerName.indexOf(Separator)
  return at < 0 ? PlayerName : `${PlayerName.slice(at + 1)} ${PlayerName.slice(0, at)}`
}

/** An address as it may be written; whether it exists only a message to it can tell. */
export const isEmail = (text: string): boolean => /^[^@\s,;]+@[^@\s,;.]+(?:\.[^@\s,;.]+)+$/.test(text)

const passwordLetters = /^(?:[A-Za-z\d@#$%^&*\-_+=[\]{}|\\:',?/`~"();!]|\.(?!@))*$/
const letterKinds = [/[a-z]/, /[A-Z]/, /\d/, /[^A-Za-z\d]/]

/** No accents, blanks, "<" or ">", and no ".@". */
export const hasPasswordLetters = (Password: string): boolean => passwordLetters.test(Password)

/** What the identity provider takes as a new password: 8 to 16 characters of at least three kinds. */
export const PasswordRegex = (Password: string): boolean =>
  hasPasswordLetters(Password) &&
  /^.{8,16}$/.test(Password) &&
  letterKinds.filter(kind => kind.test(Password)).length >= 3
