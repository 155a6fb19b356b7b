/** What a member changes about the account at the club, beside the profile. */
import { guarded } from '../../runtime/errors'
import { t } from '../../runtime/texts'
import type { PasswordChange } from '../../structures/profile'
import { callAsMember } from '../sign_in'
import {
  API_GetMemberinfo,
  ApiV_versionUsersMeChangepasswordPost,
  ApiV_versionUsersMeEnrollPut,
  refusals,
} from './endpoints'

const noAnswer = () => t('ACCOUNT-1-1', 'Não foi possível falar com o clube. Tenta de novo.')

const reasonOf = (ErrorCode: number): string => {
  if (ErrorCode === refusals.wrongPassword) return t('ACCOUNT-1-2', 'A palavra-passe atual não está certa.')
  if (ErrorCode === refusals.passwordRule) return t('ACCOUNT-1-3', 'A palavra-passe nova não cumpre a regra.')
  if (ErrorCode === refusals.tooOften) return t('ACCOUNT-1-4', 'Demasiadas tentativas. Espera 15 minutos.')
  return noAnswer()
}

export const ChangePassword = (password: PasswordChange) =>
  guarded('Member.ChangePassword', { IsSuccess: false, ErrorMsg: noAnswer() }, async () => {
    const { Response } = await callAsMember('ChangePassword', ApiV_versionUsersMeChangepasswordPost, { password })
    return { IsSuccess: Response.Success, ErrorMsg: Response.Success ? '' : reasonOf(Response.ErrorCode) }
  })

/** Whether a member number and an identity document belong to one member; nothing if the club did not say so. */
export const CheckMember = (memberNumber: string, idNumber: string): Promise<boolean | undefined> =>
  guarded('Member.CheckMember', undefined, async () => {
    const { Response } = await callAsMember('CheckMember', API_GetMemberinfo, { memberNumber, idNumber })
    return Response.success
  })

/** Links a membership to the member's account. */
export const EnrollMember = (MemberExtId: string, IdentificationNumber: string) =>
  guarded('Member.EnrollMember', { Success: false, ErrorMsg: noAnswer(), ErrorCode: 0 }, async () => {
    const { Response } = await callAsMember('EnrollMember', ApiV_versionUsersMeEnrollPut, {
      memberId: MemberExtId,
      documentId: IdentificationNumber,
    })
    return { Success: Response.success, ErrorMsg: Response.errorMessage, ErrorCode: Response.errorCode }
  })
