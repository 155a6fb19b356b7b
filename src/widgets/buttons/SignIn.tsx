import { Login } from '../../common/routes'
import { go } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Button } from './Button'

/** Leads to the sign-in, and from there back to this screen. */
export const signIn = () => go(Login, { ReturnTo: location.pathname + location.search })

export const SignInButton = () => <Button onTap={signIn}>{t('MENU-4-2', 'Entrar')}</Button>
