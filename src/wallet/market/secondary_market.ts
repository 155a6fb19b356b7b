/**
 * Putting a seat on sale and taking it off again are each confirmed with a code that the member gets by SMS. A new
 * code replaces the one before, whatever seat it was for, once its message was sent.
 */

import { memberWithContact } from '../../common/account/member_row'
import { done, type Ending, refused } from '../../common/ending'
import { callAsMember } from '../../common/sign_in'
import { onLeave } from '../../common/wipe'
import { find } from '../../core_service/database'
import { log, Refused } from '../../runtime/errors'
import { t } from '../../runtime/texts'
import { ApiV_SendSMS } from '../endpoints'
import { CancelSecondaryMarket, PutOnSecondMarket, type Seat } from '../pass/pass_operations'

/** The code of the last message, and those of which nobody knows whether their message has arrived. */
let codes: readonly number[] = []
onLeave(() => {
  codes = []
})

/** Four to seven digits. */
function GenerateRandomCode(): number {
  const [random = 0] = crypto.getRandomValues(new Uint32Array(1))
  return 1000 + (random % 999_999)
}

const ValidateRandomCodeToSMS = (typed: number): boolean => codes.includes(typed)

/** The member's own number with its prefix, to which codes go; empty while the member has none. */
async function ConfirmPhoneNumber(): Promise<string> {
  const [member] = await find(memberWithContact)
  return member?.CONTACT.Phone ? member.CONTACT.Prefix + member.CONTACT.Phone : ''
}

async function sendCode(text: string): Promise<Ending> {
  const number = await ConfirmPhoneNumber()
  if (!number) {
    return refused(
      t(
        'VenderMercadoSecundario-NoPhone',
        'Não possui um número de telefone configurado. Por favor insira um número de telefone nos dados pessoais.',
      ),
    )
  }
  try {
    const code = GenerateRandomCode()
    // Should the answer be lost, the one before still counts, and so does this one.
    const before = codes
    codes = [...before, code]
    const { Response } = await callAsMember('SendSMS', ApiV_SendSMS, { number, message: `${text} ${code}` })
    codes = Response === 'OK' ? [code] : before
    if (Response === 'OK') return done
  } catch (error) {
    log('SendSMS', error)
    if (error instanceof Refused) return refused(error.message)
  }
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
