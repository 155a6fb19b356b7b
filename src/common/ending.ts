/** How a change at the club has ended, and in which words the person hears of it. */
import { AppError, kindOf, Refused, Unanswered } from '../runtime/errors'
import { tell } from '../runtime/messages'
import { isOutdated } from '../runtime/server_action'
import { t } from '../runtime/texts'
import { hasSignInEnded, isSignedIn } from './sign_in'

export interface Ending {
  readonly state: 'done' | 'refused' | 'unknown'
  /** What a person reads about it; empty when it is done. */
  readonly why: string
  /** How it ended after all, once the app has been able to look. For an unknown end only. */
  readonly later?: Promise<Ending>
}

export const done: Ending = { state: 'done', why: '' }

export const refused = (why: string): Ending => ({ state: 'refused', why })

/** The name is for whoever hears of it late: they may have gone on to something else. */
export const notArrived = (name?: string) =>
  refused(
    name === undefined
      ? t('CHANGE-1-1', 'Não chegou ao clube. Tenta de novo.')
      : t('CHANGE-1-7', 'Não chegou ao clube: {name}. Tenta de novo.', { name }),
  )

export const unknown = (later: Promise<Ending>): Ending => ({
  state: 'unknown',
  why: t('CHANGE-1-2', 'Não sabemos se chegou ao clube. Confirmamos assim que houver rede.'),
  later,
})

/** The same once the app no longer looks by itself. Whoever tries again hears what became of it first. */
export const unsettled = (later: Promise<Ending>): Ending => ({
  state: 'unknown',
  why: t('CHANGE-1-10', 'Não sabemos se chegou ao clube. Tenta de novo para confirmar.'),
  later,
})

/** Of a member who has left: nobody is there to be told, and the next one's account would not know. */
export const nobodys: Ending = { state: 'unknown', why: '' }

/** Why a change has failed for certain; nothing if the club may have done it all the same. */
export function refusalIn(error: unknown): Ending | undefined {
  if (error instanceof Refused) return refused(error.message)
  if (kindOf(error) === 'security' && !isSignedIn.value) {
    return refused(t('CHANGE-1-5', 'A tua sessão terminou. Entra de novo.'))
  }
  if (['user', 'security'].includes(kindOf(error))) {
    return refused(t('CHANGE-1-3', 'O clube não aceitou. Se não percebes porquê, fala com a secretaria.'))
  }
  if (!(error instanceof AppError) || error instanceof Unanswered) return undefined
  return isOutdated.value
    ? refused(t('CHANGE-1-9', 'Há uma versão nova da aplicação. Muda de página e tenta de novo.'))
    : notArrived()
}

/** For a change that has no form where its refusal could stand. That a sign-in has ended stands below every screen. */
export function tellWhy({ state, why }: Ending): void {
  if (why && !hasSignInEnded.value) tell(why, state === 'refused' ? 'error' : 'information')
}
