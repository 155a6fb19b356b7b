import './Bare.css'
import { useSignal } from '@preact/signals'
import { useEffect, useState } from 'preact/hooks'
import { CheckOnline } from '../common/connectivity'
import { Homescreen, Login, LoginReset } from '../common/routes'
import { CheckLogin } from '../common/sign_in'
import { signIn } from '../common/sign_in_provider'
import { hasDatabase } from '../core_service/connection'
import { storage } from '../phone/storage'
import { guarded } from '../runtime/errors'
import { inTime } from '../runtime/in_time'
import { go, markScreen, open, place, placeAt } from '../runtime/router'
import { TriggerOfflineDataSync } from '../runtime/sync_queue'
import { t } from '../runtime/texts'
import { Button } from '../widgets/buttons/Button'
import { Crest } from '../widgets/pictures/Crest'

interface LoginProviderProps {
  /** The person has forgotten the password, and sets a new one first. */
  readonly isReset: boolean
  /** The address of the screen that sent the person here. */
  readonly ReturnTo: string
}

const goHome = () => go(Homescreen, {}, { transition: 'slideFromLeft', replace: true })

/** Stands behind the pages of the club's identity provider, and says what to do when they can't be shown. */
export function LoginProvider({ isReset, ReturnTo }: LoginProviderProps) {
  const state = useSignal<'busy' | 'failed' | 'offline'>('busy')
  const [leaving] = useState(() => new AbortController())

  async function goOn(): Promise<void> {
    if (!leaving.signal.aborted) await open(placeAt(ReturnTo) ?? place(Homescreen), { replace: true })
  }

  /** Whoever gives it up is back where they were, if that is open to visitors. */
  const goBack = () => {
    const from = placeAt(ReturnTo)
    return from && !from.route.member ? open(from, { transition: 'slideFromLeft', replace: true }) : goHome()
  }

  /** Answers whether the person was led on from here. */
  async function letIn(): Promise<boolean> {
    if (await CheckLogin()) {
      await goOn()
      return true
    }
    const isStillHere = markScreen()
    const answer = await signIn(isReset, leaving.signal, placeAt(ReturnTo)?.route.name)
    if (answer === 'refused') return false
    // A step back over several screens at once closes the window, too, and leads to another one already.
    if (answer === 'closed' && !isStillHere()) return true
    if (answer === 'closed') await goHome()
    else if (answer === 'forgotten') await go(LoginReset, { ReturnTo }, { replace: true })
    else if (answer === 'cancelled') await (isReset ? go(Login, { ReturnTo }, { replace: true }) : goBack())
    else {
      storage.persist()
      TriggerOfflineDataSync('SignIn')
      await goOn()
    }
    return true
  }

  /** Given up at the tap: on a slow network the way home takes a while, and nobody is to come in meanwhile. */
  const giveUp = () => {
    leaving.abort()
    goHome()
  }

  async function start(): Promise<void> {
    state.value = 'busy'
    if (!CheckOnline()) {
      // A full phone can't note who is signed in, but its database knows, and holds the codes for the gate.
      if (await inTime(guarded('Login.CheckLogin', false, CheckLogin), false)) await goOn()
      else state.value = 'offline'
      return
    }
    const isOver = await guarded('Login.TriggerExit', false, letIn)
    if (!isOver && !leaving.signal.aborted) state.value = 'failed'
  }

  useEffect(() => {
    start()
    return () => leaving.abort()
  }, [])

  const isBusy = state.value === 'busy'
  // Without its tables nobody can come in: why, and how to go on, stands above.
  const canRetry = state.value === 'offline' || (state.value === 'failed' && hasDatabase.value)
  return (
    <main class="bare">
      <Crest height={68} />
      <h1>{isBusy ? t('LOGIN-1-1', 'A entrar…') : t('LOGIN-1-2', 'Não foi possível entrar')}</h1>
      {canRetry && (
        <p role="alert">
          {state.value === 'offline'
            ? t('LOGIN-1-3', 'Estás sem ligação à Internet. Tenta de novo quando tiveres rede.')
            : t('LOGIN-1-4', 'O clube não respondeu como devia. Tenta de novo daqui a pouco.')}
        </p>
      )}
      {canRetry && <Button onTap={start}>{t('LOGIN-1-5', 'Tentar de novo')}</Button>}
      <Button kind="quiet" onTap={giveUp}>
        {t('LOGIN-1-6', 'Voltar ao início')}
      </Button>
    </main>
  )
}
