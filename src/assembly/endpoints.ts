/** What the general assembly asks of the server. Nobody is signed in for it: the member number goes along instead. */
import { boolean, longInteger, record, text } from '../runtime/record'
import { type ServerAction, serverAction } from '../runtime/server_action'
import { Inscricao, IsSocioResponse, Vote } from './records'

const period = { IsOpen: boolean(), IsClosed: boolean(), IsEnded: boolean() }

/** Only an answer that says so is a success; the text tells the member why it is none. */
const outcome = { IsSucess: boolean(), ErrMsg: text() }
/** `RetryCaptcha` asks for a new human check, and means more than the outcome beside it. */
const checkedOutcome = { ...outcome, RetryCaptcha: boolean() }

export const Assembly_GetStatusRegistrarion = serverAction('QMR_Common', 'Assembly_GetStatusRegistrarion', {}, period)
export const Assembly_GetStatusVote = serverAction('QMR_Common', 'Assembly_GetStatusVote', {}, period)

export const Assembly_ShowMenu = serverAction(
  'QMR_Common',
  'Assembly_ShowMenu',
  {},
  { ShowRegistrationMenu: boolean(), ShowVotingMenu: boolean() },
)

/** Whether a member number and an identity document belong together. */
export const Assembly_IsSocio = serverAction(
  'QMR_Common',
  'Assembly_IsSocio',
  { NumSocio: text(), BI: text(), ReCaptchaResponse: text() },
  { ...checkedOutcome, Response: record(IsSocioResponse) },
)

/** A member as a voter; the outcome tells whether they may take part. */
export const Assembly_GetEleitor = serverAction(
  'QMR_Common',
  'Assembly_GetEleitor',
  { NumSocio: text() },
  { ...outcome, Nome: text(), NroVotos: longInteger(), HasVote: boolean(), HasRegistration: boolean() },
)

export const Assembly_SendSMS = serverAction('QMR_Common', 'Assembly_SendSMS', { NumSocio: text() }, outcome)

export const Assembly_VerifyPIN = serverAction(
  'QMR_Common',
  'Assembly_VerifyPIN',
  { NumSocio: text(), PIN: text() },
  { IsSucess: boolean() },
)

/** `IsValid` tells that the code was verified before; the server decides for itself. */
const proof = { ReCaptchaResponse: text(), IsValid: boolean() }

export const Assembly_AddRegistration = serverAction(
  'QMR_Common',
  'Assembly_AddRegistration',
  { Request: record(Inscricao), ...proof },
  checkedOutcome,
)

export const Assembly_AddVote = serverAction(
  'QMR_Common',
  'Assembly_AddVote',
  { Request: record(Vote), ...proof },
  checkedOutcome,
)

/** The club's key at the service that tells people from machines. */
export const Assembly_RecaptchaKey = serverAction('QMR_Common', 'Assembly_RecaptchaKey', {}, { SiteKey: text() })

export const Assembly_RecaptchaValidate = serverAction(
  'QMR_Common',
  'Assembly_RecaptchaValidate',
  { ReCaptchaResponse: text() },
  { IsValid: boolean() },
)

const step = 'QMR_Patterns/Assembly/Step_ConfirmationCode'

/** The phone that a member's code goes to. */
export const DataActionGetMember = {
  ...serverAction(step, 'GetMember', { NumSocio: text() }, { NroTelemovel: text() }),
  path: `screenservices/${step}/DataActionDataActionGetMember`,
} satisfies ServerAction
