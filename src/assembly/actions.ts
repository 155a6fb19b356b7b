/**
 * What the assembly's screens ask the club. Every check is the club's; a question without an answer, for want of a
 * connection or after a failure, has all its outputs at their defaults, and is never a success.
 */
import { CheckOnline } from '../common/connectivity'
import { guarded } from '../runtime/errors'
import { type Attributes, blank, type RecordOf, type Shape } from '../runtime/record'
import { call, type ServerAction } from '../runtime/server_action'
import * as endpoints from './endpoints'

type Answer<O extends Attributes> = RecordOf<Shape<O>> & {
  /** Without one, the club may still have done what it was asked for. */
  readonly IsAnswered: boolean
}

const ask =
  <I extends Attributes, O extends Attributes>(name: string, action: ServerAction<I, O>) =>
  async (inputs: RecordOf<Shape<I>>): Promise<Answer<O>> => {
    const answer = CheckOnline() ? await guarded(`Assembly.${name}`, undefined, () => call(action, inputs)) : undefined
    return { ...(answer ?? blank(action.outputs)), IsAnswered: answer !== undefined }
  }

export const AssemblyShowMenu = ask('AssemblyShowMenu', endpoints.Assembly_ShowMenu)
export const Assembly_StatusRegistration = ask('Assembly_StatusRegistration', endpoints.Assembly_GetStatusRegistrarion)
export const Assembly_StatusVote = ask('Assembly_StatusVote', endpoints.Assembly_GetStatusVote)
export const Assembly_IsSocio = ask('Assembly_IsSocio', endpoints.Assembly_IsSocio)
export const Assembly_GetEleitor = ask('Assembly_GetEleitor', endpoints.Assembly_GetEleitor)
export const Assembly_SendSMS = ask('Assembly_SendSMS', endpoints.Assembly_SendSMS)
export const Assembly_VerifyPIN = ask('Assembly_VerifyPIN', endpoints.Assembly_VerifyPIN)
export const Assembly_AddRegistration = ask('Assembly_AddRegistration', endpoints.Assembly_AddRegistration)
export const Assembly_AddVote = ask('Assembly_AddVote', endpoints.Assembly_AddVote)
export const Assembly_RecaptchaValidate = ask('Assembly_RecaptchaValidate', endpoints.Assembly_RecaptchaValidate)
export const RecaptchaKey = ask('RecaptchaKey', endpoints.Assembly_RecaptchaKey)
export const GetMember = ask('GetMember', endpoints.DataActionGetMember)
