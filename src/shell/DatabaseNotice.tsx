import './DatabaseNotice.css'
import { signal } from '@preact/signals'
import { GetSiteProperties } from '../common/account/identity_endpoints'
import { CheckOnline } from '../common/connectivity'
import { Login, Wallet } from '../common/routes'
import { CheckLogin, holdsMember } from '../common/sign_in'
import { finishWipe } from '../common/wipe'
import { databaseState, isIncomplete, openDatabase } from '../core_service/connection'
import { guarded } from '../runtime/errors'
import { addressOf, go, open, shownScreen } from '../runtime/router'
import { call } from '../runtime/server_action'
import { shared } from '../runtime/shared'
import { t } from '../runtime/texts'
import { Button } from '../widgets/buttons/Button'
import { Empty } from '../widgets/lists/Empty'
import { isHere } from './frame_state'

const isClubThere = () =>
  guarded('Database.tryAgain', false, async () => CheckOnline() && (await call(GetSiteProperties, {})).ClientId !== '')

/**
 * Opens the database once more. A damaged file is given up only when the club answers: at the gate, without
 * a signal, the remembered codes are all that the member has.
 */
const tryAgain = shared(async () => {
  const heldMember = holdsMember.value
  await openDatabase({ anew: await isClubThere() })
  const now = shownScreen.value
  if (databaseState.value !== 'open' || !now) return
  // Who signed out while it was damaged is not to take the next member along at the next start.
  await guarded('Wipe.finishWipe', undefined, finishWipe)
  await CheckLogin()
  if (heldMember && !holdsMember.value) await go(Login, { ReturnTo: addressOf(now) }, { replace: true })
  else await open(now, { transition: 'none', replace: true })
})

/** The other window was asked for the database, and has not answered. */
const isSilent = signal(false)

async function takeOver(): Promise<void> {
  await openDatabase({ takeOver: true })
  isSilent.value = databaseState.value === 'elsewhere'
  const now = shownScreen.value
  if (databaseState.value !== 'open' || !now) return
  // Somebody may have signed in there, or out, and have been cut short.
  await guarded('Wipe.finishWipe', undefined, finishWipe)
  await CheckLogin()
  if (now.route.member && !holdsMember.value) await go(Login, { ReturnTo: addressOf(now) }, { replace: true })
}

const Elsewhere = () => (
  <Empty
    title={t('DATABASE-1-1', 'A aplicação está aberta noutra janela.')}
    {...(isSilent.value && {
      detail: t('DATABASE-1-7', 'Essa janela não responde. Fecha-a e toca outra vez em “Continuar aqui”.'),
    })}
  >
    <Button onTap={takeOver}>{t('DATABASE-1-2', 'Continuar aqui')}</Button>
    {holdsMember.value && !isHere(Wallet) && (
      <Button kind="quiet" onTap={() => go(Wallet)}>
        {t('MENU-1-7', 'Carteira')}
      </Button>
    )}
  </Empty>
)

const Incomplete = () => (
  <Empty title={t('DATABASE-1-6', 'Falta uma parte da aplicação. Vê se tens rede.')}>
    <Button onTap={tryAgain}>{t('DATABASE-1-4', 'Tentar de novo')}</Button>
  </Empty>
)

const Failed = () => (
  <Empty
    title={t('DATABASE-1-3', 'Não foi possível abrir os dados guardados neste dispositivo.')}
    {...(holdsMember.value && {
      detail: t(
        'DATABASE-1-5',
        'Os códigos continuam a servir. Para recomeçar, precisas de rede e de voltar a entrar.',
      ),
    })}
  >
    <Button onTap={tryAgain}>{t('DATABASE-1-4', 'Tentar de novo')}</Button>
  </Empty>
)

function Reason() {
  if (databaseState.value === 'elsewhere') return <Elsewhere />
  return isIncomplete.value ? <Incomplete /> : <Failed />
}

/**
 * Says that this page can't read what the device holds. What the screens remember of it still shows below; while another
 * window has it, the wallet's codes alone.
 */
export const DatabaseNotice = () => (
  <div class="database-notice">
    <Reason />
  </div>
)
