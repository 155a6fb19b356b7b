import { signal } from '@preact/signals'
import { CheckOnline, tellOffline } from '../common/connectivity'
import { Homescreen, Login } from '../common/routes'
import { UserLogout } from '../common/sign_out'
import { guarded } from '../runtime/errors'
import { inTime } from '../runtime/in_time'
import { go, markScreen, shownScreen } from '../runtime/router'
import { shared } from '../runtime/shared'
import { t } from '../runtime/texts'
import { Question } from '../widgets/frame/Question'

const isAsked = signal(false)
/** The member is being taken off this phone. */
export const isLeaving = signal(false)
const close = () => {
  isAsked.value = false
}

/** Without a connection nobody would get the codes back, so the question doesn't even arise. */
export function askToSignOut(): void {
  if (CheckOnline()) isAsked.value = true
  else tellOffline()
}

/**
 * Takes the member off this phone: their notifications, their data, and the sign-in at the club. Answers whether the person
 * has to be led on: an opened notification may have done so meanwhile, but to a screen that only members see.
 */
export const leavePhone = shared(async (): Promise<boolean> => {
  const isStillHere = markScreen()
  isLeaving.value = true
  const silence = async () => (await import('./notifications')).Notification_UnSubscribe()
  await inTime(guarded('SignOut.silence', false, silence), false)
  await UserLogout()
  isLeaving.value = false
  return isStillHere() || shownScreen.value?.route.member === true
})

const signOut = shared(async () => {
  if (!CheckOnline()) {
    close()
    return tellOffline()
  }
  const isStranded = await leavePhone()
  close()
  if (isStranded) await go(CheckOnline() ? Login : Homescreen)
})

export const SignOut = () =>
  isAsked.value ? (
    <Question
      heading={t('SIGNOUT-2-1', 'Terminar sessão?')}
      detail={t('SIGNOUT-2-2', 'O cartão, os Vantix e os bilhetes saem deste telemóvel até voltares a entrar.')}
      confirm={t('MENU-4-3', 'Terminar sessão')}
      busy={isLeaving.value}
      onConfirm={signOut}
      onClose={close}
    />
  ) : null
