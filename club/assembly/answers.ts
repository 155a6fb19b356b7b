/**
 * The club's side of the general assembly. Every decision is made here, each time anew: whether it is a member, whether
 * they may take part, whether the code is theirs. The phone on which a member has shown who they are has a cookie;
 * others learn nothing about them.
 */
import { randomUUID } from 'node:crypto'
import {
  Assembly_AddRegistration,
  Assembly_AddVote,
  Assembly_GetEleitor,
  Assembly_GetStatusRegistrarion,
  Assembly_GetStatusVote,
  Assembly_IsSocio,
  Assembly_RecaptchaValidate,
  Assembly_SendSMS,
  Assembly_ShowMenu,
  Assembly_VerifyPIN,
  DataActionGetMember,
} from '../../src/assembly/endpoints'
import { refusals } from '../../src/common/account/endpoints'
import { inLanguage, type Titles } from '../common/in_language'
import { type Member, members } from '../common/members'
import { answer, type Caller } from '../server/answers'
import { mustWait, tried } from '../server/attempts'
import { sendSms } from '../wallet/phones'
import {
  ballot,
  type Deed,
  objectionTo,
  type Period,
  periods,
  phoneOf,
  registered,
  registration,
  showsVote,
  voteFor,
  votesOf,
} from './ballot'
import { hasCode, hasNewCode, isCode, newCode, useUp } from './codes'
import { verify } from './human_check'

const flagsOf = (period: Period) => ({
  IsOpen: period === 'open',
  IsClosed: period === 'before',
  IsEnded: period === 'over',
})

answer(Assembly_GetStatusRegistrarion, () => flagsOf(periods.registration))
answer(Assembly_GetStatusVote, () => flagsOf(periods.vote))
answer(Assembly_ShowMenu, () => ({
  ShowRegistrationMenu: periods.registration === 'open',
  ShowVotingMenu: showsVote(),
}))

interface Identified {
  readonly member: Member
  readonly until: number
  /** The human check counts until something was recorded or a wrong code was typed. */
  isHuman: boolean
  /** They have asked for a code here: if they ask again, it is for another one. */
  hasAsked: boolean
}

const identified = new Map<string, Identified>()
const lasts = 3_600_000

const written = (number: string) => number.replace(/\s/g, '').toUpperCase()

/** Who has identified themselves on the phone that asks, if it is the member that it asks about. */
function identifiedAs(NumSocio: string, { cookie }: Caller): Identified | undefined {
  const known = identified.get(/(?:^|; )assembleia=([\w-]+)/.exec(cookie)?.[1] ?? '')
  return known && known.until > Date.now() && known.member.memberNumber === written(NumSocio) ? known : undefined
}

const tooLate: Titles = [
  'Já passou muito tempo. Volta atrás e identifica-te de novo.',
  'That took too long. Go back and tell us who you are again.',
  'Ha pasado mucho tiempo. Vuelve atrás e identifícate de nuevo.',
]

const refused = ({ language }: Caller, reason: Titles) => ({ ErrMsg: inLanguage(reason, language) })

/** No member number is longer; what strangers type is counted for a while. */
const longestNumber = 20

answer(Assembly_IsSocio, async ({ NumSocio, BI, ReCaptchaResponse }, { language, leave }) => {
  if (!(await verify(ReCaptchaResponse)).Success) return { RetryCaptcha: true }
  const number = written(NumSocio).slice(0, longestNumber)
  const isNobody = (ErrorCode: number, reason: Titles) => {
    const ErrMsg = inLanguage(reason, language)
    return { ErrMsg, Response: { Success: true, IsSocio: false, ErrorCode, ErrorMessage: ErrMsg } }
  }
  const guessing = `assembly ${number}`
  if (mustWait(guessing)) {
    return isNobody(refusals.tooOften, [
      'Demasiadas tentativas com este número de sócio. Espera 15 minutos.',
      'Too many attempts with this member number. Wait 15 minutes.',
      'Demasiados intentos con este número de socio. Espera 15 minutos.',
    ])
  }
  const member = members.find(({ memberNumber }) => memberNumber !== '' && memberNumber === number)
  if (!tried(guessing, member?.identityNumber === written(BI)) || !member) {
    return isNobody(refusals.unknownMember, [
      'Este número de sócio e este documento não condizem. Confirma os dois.',
      'This member number and this document don’t match. Check both of them.',
      'Este número de socio y este documento no coinciden. Comprueba los dos.',
    ])
  }
  for (const [id, { until }] of identified) if (until < Date.now()) identified.delete(id)
  const id = randomUUID()
  identified.set(id, { member, until: Date.now() + lasts, isHuman: true, hasAsked: false })
  leave(`assembleia=${id}; Path=/screenservices; HttpOnly; SameSite=Strict`)
  return { IsSucess: true, Response: { Success: true, IsSocio: true, ErrorCode: 0, ErrorMessage: '' } }
})

answer(Assembly_GetEleitor, ({ NumSocio }, caller) => {
  const known = identifiedAs(NumSocio, caller)
  if (!known) return refused(caller, tooLate)
  const { member } = known
  const objection = objectionTo(member)
  return {
    IsSucess: !objection,
    ErrMsg: objection ? inLanguage(objection, caller.language) : '',
    Nome: member.firstName,
    NroVotos: votesOf(member),
    HasRegistration: registered.has(member.memberNumber),
    HasVote: ballot.voted.has(member.memberNumber),
  }
})

/** "+351 930 *** *18" */
const masked = (mobile: string) => mobile.replace(/^(\d{3})(\d{3}).*(\d{2})$/, '+$1 $2 *** *$3')

answer(DataActionGetMember, ({ NumSocio }, caller) => {
  const known = identifiedAs(NumSocio, caller)
  return known ? { NroTelemovel: masked(phoneOf(known.member)) } : {}
})

answer(Assembly_SendSMS, ({ NumSocio }, caller) => {
  const known = identifiedAs(NumSocio, caller)
  if (!known) return refused(caller, tooLate)
  const { member, hasAsked } = known
  known.hasAsked = true
  const objection = objectionTo(member)
  if (objection) return refused(caller, objection)
  // Who comes back after a reload, a lost answer or on another phone has the code already, and can go on with it.
  const IsSucess = hasCode(member.memberNumber)
  if (hasNewCode(member.memberNumber)) {
    const wait = refused(caller, [
      'Enviámos-te um código há menos de um minuto. Espera um pouco antes de pedir outro.',
      'We texted you a code less than a minute ago. Wait a little before you ask for another.',
      'Te hemos enviado un código hace menos de un minuto. Espera un poco antes de pedir otro.',
    ])
    return { IsSucess, ...wait }
  }
  if (IsSucess && !hasAsked) {
    const serves: Titles = [
      'O último código que te enviámos ainda serve.',
      'The last code we texted you is still good.',
      'El último código que te enviamos aún sirve.',
    ]
    return { IsSucess, ErrMsg: inLanguage(serves, caller.language) }
  }
  const isSent = newCode(member.memberNumber, digits =>
    sendSms(
      // Codes for other things, which an account can ask for, don't use these up.
      { id: `assembly ${member.memberNumber}`, mobile: phoneOf(member) },
      inLanguage(
        [
          `O teu código para a assembleia geral do Quelmar: ${digits}`,
          `Your code for Quelmar’s general assembly: ${digits}`,
          `Tu código para la asamblea general del Quelmar: ${digits}`,
        ],
        caller.language,
      ),
    ),
  )
  return isSent
    ? { IsSucess: true }
    : refused(caller, [
        'Já te enviámos muitos códigos. Volta a tentar daqui a 15 minutos.',
        'We’ve sent you too many codes. Try again in 15 minutes.',
        'Ya te hemos enviado muchos códigos. Inténtalo de nuevo dentro de 15 minutos.',
      ])
})

function isRightCode(known: Identified, typed: string): boolean {
  const isRight = isCode(known.member.memberNumber, typed)
  if (!isRight) known.isHuman = false
  return isRight
}

answer(Assembly_VerifyPIN, ({ NumSocio, PIN }, caller) => {
  const known = identifiedAs(NumSocio, caller)
  return { IsSucess: known !== undefined && isRightCode(known, PIN) }
})

/** Lets a member do something who has proved everything. */
async function confirmed(
  { NumSocio, Pin }: { readonly NumSocio: string; readonly Pin: string },
  ReCaptchaResponse: string,
  caller: Caller,
  { objection, record }: Deed,
) {
  const known = identifiedAs(NumSocio, caller)
  if (!known) return refused(caller, tooLate)
  const { member } = known
  known.isHuman ||= ReCaptchaResponse !== '' && (await verify(ReCaptchaResponse)).Success
  // Nothing waits from here to the record: of two requests at the same moment, the second one meets the objection.
  const reason = objection(member)
  if (reason) return refused(caller, reason)
  if (!known.isHuman) return { RetryCaptcha: true }
  if (!isRightCode(known, Pin)) {
    return refused(caller, [
      'Este código não está certo ou já não serve.',
      'This code is wrong or no longer valid.',
      'Este código no es correcto o ya no es válido.',
    ])
  }
  record(member)
  useUp(member.memberNumber)
  known.isHuman = false
  return { IsSucess: true }
}

answer(Assembly_AddRegistration, ({ Request, ReCaptchaResponse }, caller) =>
  confirmed(Request, ReCaptchaResponse, caller, registration),
)

answer(Assembly_AddVote, ({ Request, ReCaptchaResponse }, caller) =>
  confirmed(Request, ReCaptchaResponse, caller, voteFor(Request.Lista)),
)

answer(Assembly_RecaptchaValidate, async ({ ReCaptchaResponse }) => ({
  IsValid: (await verify(ReCaptchaResponse)).Success,
}))
