/**
 * Putting a seat on sale and taking it off again are each confirmed with a code that the member gets by SMS. One code
 * counts at a time: a new one replaces the one before, whatever seat it was for.
 *
 * All steps answer like the pass operations: `ErrorMsg` is what to tell the member, and without one there was no
 * connection.
 */
import { CheckOnline } from '../common/connectivity'
import { callAsMember } from '../common/sign_in'
import { find } from '../core_service/database'
import { guarded } from '../runtime/errors'
import { t } from '../runtime/texts'
import { ApiV_SendSMS } from './endpoints'
import { CancelSecondaryMarket, type PassAnswer, PutOnSecondMarket, type Seat } from './pass_operations'
import { memberWithContact } from './queries'

let current: number | undefined

/** Makes a new code of four to seven digits. Until it is made, none counts. */
function GenerateRandomCode(): number {
  current = undefined
  const [random = 0] = crypto.getRandomValues(new Uint32Array(1))
  current = 1000 + (random % 999_999)
  return current
}

const ValidateRandomCodeToSMS = (typed: number): boolean => current !== undefined && typed === current

/** The member's own number with its prefix, to which codes go; empty while the member has none. */
async function ConfirmPhoneNumber(): Promise<string> {
  const [member] = await find(memberWithContact)
  return member?.CONTACT.Phone ? member.CONTACT.Prefix + member.CONTACT.Phone : ''
}

const refused = (ErrorMsg: string): PassAnswer => ({ Success: false, ErrorMsg })

async function sendCode(text: string): Promise<PassAnswer> {
  if (!CheckOnline()) return refused('')
  const number = await ConfirmPhoneNumber()
  if (!number) {
    return refused(
      t(
        'VenderMercadoSecundario-NoPhone',
        'Não possui um número de telefone configurado. Por favor insira um número de telefone nos dados pessoais.',
      ),
    )
  }
  const answer = await guarded('SendSMS', '', async () => {
    const message = `${text} ${GenerateRandomCode()}`
    return (await callAsMember('SendSMS', ApiV_SendSMS, { number, message })).Response
  })
  if (answer === 'OK') return { Success: true, ErrorMsg: '' }
  return refused(t('VenderMercadoSecundario-NotSent', 'Não foi possivel enviar o código, por favor faça resend.'))
}

export const SecondaryMarket_Sell_GenerateCode = () =>
  sendCode(t('VenderMercadoSecundario-1-1-32', 'Para colocar o seu Vantix no Mercado Secundário, coloque o código'))

export const SecondaryMarket_Recovery_GenerateCode = () =>
  sendCode(t('VenderMercadoSecundario-1-1-33', 'Para recuperar o seu Vantix do Mercado Secundário, coloque o código'))

export const SecondaryMarket_ReSendSMS = () => sendCode(t('VenderMercadoSecundario-1-1-34', 'Foi enviado novo código'))

const confirmed = (operation: typeof PutOnSecondMarket) => async (seat: Seat, CodeSMSToValidate: number) =>
  ValidateRandomCodeToSMS(CodeSMSToValidate)
    ? operation(seat)
    : refused(t('VenderMercadoSecundario-1-1-8', 'Código inválido'))

/** Puts the seat on sale if the typed code is the one that was sent. */
export const SecondaryMarket_Sell = confirmed(PutOnSecondMarket)

/** Takes the seat off sale if the typed code is the one that was sent. */
export const SecondaryMarket_Recovery = confirmed(CancelSecondaryMarket)
