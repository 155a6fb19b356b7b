import { Login } from '../../common/routes'
import { go } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Button } from './Button'
import { IconButton } from './IconButton'

/** Leads to the sign-in, and from there back to this screen. */
export const signIn = () => go(Login, { ReturnTo: location.pathname + location.search })

/** The club has ended the sign-in. The codes open the gate all the same, but nothing new arrives. */
export const SignInIcon = () => <IconButton icon="person" label={t('MENU-4-2', 'Entrar')} onTap={signIn} />

export const SignInButton = () => <Button onTap={signIn}>{t('MENU-4-2', 'Entrar')}</Button>
