/** What a member changes about the account at the club, beside the profile. */
import { guarded, Unanswered } from '../../runtime/errors'
import { tell } from '../../runtime/messages'
import { TriggerOfflineDataSync } from '../../runtime/sync_queue'
import { t } from '../../runtime/texts'
import { clubChange } from '../club_change'
import { callAsMember } from '../sign_in'
import {
  API_GetMemberinfo,
  ApiV_versionUsersMeChangepasswordPost,
  ApiV_versionUsersMeEnrollPut,
  ApiV_versionUsersMeGet,
  type PasswordChange,
  refusals,
} from './endpoints'
import { LoadMember } from './member'

const noAnswer = () => t('ACCOUNT-1-1', 'Não foi possível falar com o clube. Tenta de novo.')

const reasonOf = (ErrorCode: number): string => {
  if (ErrorCode === refusals.wrongPassword) return t('ACCOUNT-1-2', 'A palavra-passe atual não está certa.')
  if (ErrorCode === refusals.passwordRule) return t('ACCOUNT-1-3', 'A palavra-passe nova não cumpre a regra.')
  if (ErrorCode === refusals.tooOften) return t('ACCOUNT-1-4', 'Demasiadas tentativas. Espera 15 minutos.')
  return noAnswer()
}

async function askForPassword(password: PasswordChange) {
  const { Response } = await callAsMember('ChangePassword', ApiV_versionUsersMeChangepasswordPost, { password })
  return Response
}

/** Nobody tells a password, but only the one in force can be exchanged for itself. Any other counts as a wrong try. */
async function isInForce(password: string): Promise<boolean> {
  const { ErrorCode } = await askForPassword({ old: password, new: password })
  if (ErrorCode === refusals.tooOften) throw new Unanswered('The club lets nobody try now')
  return ErrorCode !== refusals.wrongPassword
}

export const ChangePassword = clubChange<PasswordChange>('Member.ChangePassword', {
  async send(password) {
    const { Success, ErrorCode } = await askForPassword(password)
    return Success ? '' : reasonOf(ErrorCode)
  },
  // In this order, a request that was lost on its way costs no wrong try, however often that happens.
  isDone: async ({ old, new: fresh }) => !(await isInForce(old)) && isInForce(fresh),
  // One that did arrive costs one for each look, and after five the club lets nobody try.
  mostLooks: 3,
  nameOf: () => t('PROFILE-4-3', 'Palavra-passe'),
  onDone: () => tell(t('ACCOUNT-1-6', 'Palavra-passe alterada.'), 'success'),
})

/** Whether a member number and an identity document belong to one member; nothing if the club did not say so. */
export const CheckMember = (memberNumber: string, idNumber: string): Promise<boolean | undefined> =>
  guarded('Member.CheckMember', undefined, async () => {
    const { Response } = await callAsMember('CheckMember', API_GetMemberinfo, { memberNumber, idNumber })
    return Response.success
  })

interface Membership {
  readonly memberId: string
  readonly documentId: string
}

/** Links a membership to the member's account. */
export const EnrollMember = clubChange<Membership>('Member.EnrollMember', {
  async send(membership) {
    const { Response } = await callAsMember('EnrollMember', ApiV_versionUsersMeEnrollPut, membership)
    return Response.success ? '' : Response.errorMessage || noAnswer()
  },
  async isDone({ memberId }) {
    const { Response } = await callAsMember('EnrollMember', ApiV_versionUsersMeGet, {})
    return Response.MemberNumber === memberId
  },
  nameOf: () => t('VANTIX-2-8', 'Nº de Sócio'),
  onDone() {
    tell(t('ACCOUNT-1-7', 'A tua conta já tem o número de sócio.'), 'success')
    LoadMember()
    // With the membership come its card and its passes.
    TriggerOfflineDataSync('SignIn')
  },
})
