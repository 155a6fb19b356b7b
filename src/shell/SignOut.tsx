import { signal } from '@preact/signals'
import { CheckOnline } from '../common/connectivity'
import { Homescreen, Login } from '../common/routes'
import { UserLogout } from '../common/sign_out'
import { go, shown } from '../runtime/router'
import { t } from '../runtime/texts'
import { Button } from '../widgets/Button'
import { Sheet } from '../widgets/Sheet'
import { isMenuOpen } from './frame_state'

const isAsked = signal(false)

export function askToSignOut(): void {
  isMenuOpen.value = false
  isAsked.value = true
}

async function signOut(): Promise<void> {
  isAsked.value = false
  const screen = shown.value
  await UserLogout()
  // The club may take a while; whoever has gone on meanwhile stays where they are.
  if (shown.value === screen) await go(CheckOnline() ? Login : Homescreen)
}

/** Asks before it happens: without a connection nobody gets the codes back. */
export const SignOut = () =>
  isAsked.value ? (
    <Sheet
      heading={t('SIGNOUT-2-1', 'Terminar sessão?')}
      detail={t('SIGNOUT-2-2', 'O cartão, os Vantix e os bilhetes saem deste telemóvel até voltares a entrar.')}
      onClose={() => {
        isAsked.value = false
      }}
    >
      <Button kind="final" onTap={signOut}>
        {t('MENU-4-3', 'Terminar sessão')}
      </Button>
      <Button
        kind="quiet"
        onTap={() => {
          isAsked.value = false
        }}
      >
        {t('SIGNOUT-2-3', 'Cancelar')}
      </Button>
    </Sheet>
  ) : null
