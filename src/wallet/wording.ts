/** How the wallet writes dates, seats and numbers. */
import { dayAndMonth, kickOffText, spaced, unbroken } from '../common/formats'
import type { CONTACTRec } from '../core_service/tables'
import { isNullDate } from '../runtime/dates'
import { t } from '../runtime/texts'
import type { WalletSeatInfo } from './card_records'
import type { PhoneContactRow } from './contact_records'
import { mostRequests } from './endpoints'
import type { Str_WalletVantixEvent } from './pass_records'

/** "Quelmar X Vilarém, hoje 20:30" */
export const matchText = (match: Str_WalletVantixEvent): string =>
  `${match.HomeAbbreviation} X ${match.AwayAbbreviation}, ${kickOffText(match.Sheduled, match.IsUnkown)}`

const gateText = ({ Door }: WalletSeatInfo): string => t('WALLET-SEAT-1', 'Porta {Door}', { Door })

/**
 * What stands in front beside the code: on the day of the match the gate as the one large word, before that the day, since
 * nobody is on the way yet.
 */
export function wayIn(seat: WalletSeatInfo, date: Date, isLit: boolean): { headline: string; detail: string } {
  if (isLit || isNullDate(date)) return { headline: gateText(seat), detail: seatText(seat) }
  return { headline: dayAndMonth(date), detail: `${gateText(seat)} · ${seatText(seat)}` }
}

/** "Lugar N12, Q, 14" */
export const shortSeatText = ({ Sector, Row, Place }: WalletSeatInfo): string =>
  t('WALLET-SEAT-3', 'Lugar {Sector}, {Row}, {Place}', { Sector, Row, Place })

/** "Sector N12, fila Q, lugar 14" */
export const seatText = ({ Sector, Row, Place }: WalletSeatInfo): string =>
  t('WALLET-SEAT-2', 'Sector {Sector}, fila {Row}, lugar {Place}', { Sector, Row, Place })

const limit = 'Partilha, Venda e Recuperação de Vantix está limitada a {count} pedidos por jogo'
/** The same words stand where lending is explained, and where selling is. */
export const lendingLimit = (): string => t('MercadoSecundario-1-1-8', limit, { count: mostRequests })
export const sellingLimit = (): string => t('MercadoSecundario-1-1-11', limit, { count: mostRequests })

/** "+351 930 *** *18", which never breaks. */
export const hiddenPhone = ({ Prefix, Phone }: Pick<CONTACTRec, 'Prefix' | 'Phone'>): string =>
  unbroken(`+${Prefix} ${Phone.slice(0, 3)} *** *${Phone.slice(-2)}`)

/** "N.º 18 442", which never breaks. */
export const memberNumberText = (number: string): string =>
  unbroken(t('WALLET-CARD-1', 'N.º {number}', { number: spaced(number) }))

/** "912345678, usa a aplicação" */
export const contactText = ({ Number: number, IsRegister }: PhoneContactRow): string =>
  IsRegister ? t('WALLET-CONTACTS-6', '{number}, usa a aplicação', { number }) : number

const names = ['Vantix', 'QM', 'Quelmar', 'App', 'SMS']

/** A text that comes in capitals, as a sentence; the names in it keep theirs. */
export function calm(text: string): string {
  if (text !== text.toUpperCase()) return text
  const lower = text.toLowerCase().replace(/(^[\d. ]*|\. )\p{L}/gu, start => start.toUpperCase())
  return names.reduce((sentence, name) => sentence.replace(new RegExp(`\\b${name}\\b`, 'gi'), name), lower)
}
