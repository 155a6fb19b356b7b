/**
 * The road that leads a member to a place in the assembly, or to a vote. The screens show where the member is on it; every
 * decision is the club's.
 */
import { signal } from '@preact/signals'
import { tell } from '../runtime/messages'
import { t } from '../runtime/texts'
import type { Inscricao } from '../structures/assembly'
import * as club from './actions'

/** The same in every language, as are the other texts here that are not looked up. */
const offline = 'Aplicação modo offline.'

/** A member as the club knows them. */
export interface Voter {
  readonly NumSocio: string
  readonly NomeSocio: string
  readonly TotalVotos: number
  readonly IsElegible: boolean
  readonly MsgNotElegible: string
  readonly IsRegistered: boolean
  readonly IsAlreadyVote: boolean
  /** As far as it may be shown. */
  readonly Phone: string
}

async function lookUp(NumSocio: string): Promise<Voter | undefined> {
  const [known, { NroTelemovel }] = await Promise.all([
    club.Assembly_GetEleitor({ NumSocio }),
    club.GetMember({ NumSocio }),
  ])
  if (!known.IsAnswered) return undefined
  return {
    NumSocio,
    NomeSocio: known.Nome,
    TotalVotos: known.NroVotos,
    IsElegible: known.IsSucess,
    MsgNotElegible: known.ErrMsg,
    IsRegistered: known.HasRegistration,
    IsAlreadyVote: known.HasVote,
    Phone: NroTelemovel,
  }
}

/** What tells the vote from the registration. */
export interface Purpose {
  /** Where it shows that the club has recorded it. */
  readonly done: 'IsAlreadyVote' | 'IsRegistered'
  readonly record: (
    request: Inscricao,
    /** The number of the chosen list. */
    Vote: number,
    proof: { readonly ReCaptchaResponse: string; readonly IsValid: boolean },
  ) => ReturnType<typeof club.Assembly_AddRegistration>
}

/** Who they are; to which phone or for which list; the code. */
type Step = 1 | 2 | 3

/** A code serves for ten minutes. Who goes back and on again in that time needs no other. */
const codeLasts = 9 * 60_000

/** `move` draws what comes next, from the side on which it lies. */
export function openWizard(purpose: Purpose, move = (_way: 'on' | 'back', draw: () => void): void => draw()) {
  const step = signal<Step>(1)
  const voter = signal<Voter | undefined>(undefined)
  const typed = { NumSocio: signal(''), DocIdentificacao: signal(''), PIN: signal('') }
  const Vote = signal(0)
  const ShowReCaptcha = signal(true)
  /** Why the last request came to nothing. */
  const refusal = signal('')
  const isWaiting = signal(false)
  let ReCaptchaResponse = ''
  let codeSentOn = 0
  /** The member's part has left for the club, and nobody knows whether it has arrived. */
  let isUnsure = false

  function goTo(next: Step): void {
    refusal.value = ''
    move(next > step.value ? 'on' : 'back', () => {
      step.value = next
    })
  }

  /** One request at a time; `work` answers what speaks against it. Who has gone back meanwhile is not led on. */
  async function ask(work: () => Promise<string>, next?: Step): Promise<void> {
    if (isWaiting.value) return
    const from = step.value
    isWaiting.value = true
    refusal.value = ''
    try {
      const objection = await work()
      if (step.value !== from) return
      refusal.value = objection
      if (next && !objection) goTo(next)
    } finally {
      isWaiting.value = false
    }
  }

  function askForHumanCheck(): void {
    ReCaptchaResponse = ''
    ShowReCaptcha.value = true
  }

  async function identify(): Promise<string> {
    const NumSocio = typed.NumSocio.value
    const known = await club.Assembly_IsSocio({ NumSocio, BI: typed.DocIdentificacao.value, ReCaptchaResponse })
    const found = known.IsSucess ? await lookUp(NumSocio) : undefined
    if (found) {
      // Nothing is left of whoever was here before.
      Vote.value = 0
      typed.PIN.value = ''
      codeSentOn = 0
      voter.value = found
      return ''
    }
    // The answer of the human check has served, whatever came of it.
    if (known.IsAnswered) askForHumanCheck()
    if (known.RetryCaptcha) return t('ASSEMBLY-1-1', 'A verificação não foi aceite. Faz outra vez.')
    return known.ErrMsg || offline
  }

  async function sendCode({ NumSocio }: Voter): Promise<string> {
    const { IsSucess, ErrMsg } = await club.Assembly_SendSMS({ NumSocio })
    if (!IsSucess) return ErrMsg || offline
    codeSentOn = Date.now()
    typed.PIN.value = ''
    return ''
  }

  /** Finds out whether the club has recorded it, although its answer was lost. */
  async function settle({ NumSocio }: Voter): Promise<string> {
    const found = await lookUp(NumSocio)
    isUnsure = !found
    if (!found) return t('ASSEMBLY-1-2', 'Não sabemos se chegou ao clube. Vemos assim que houver rede.')
    if (!found[purpose.done]) return t('ASSEMBLY-1-3', 'Não chegou ao clube. Tenta de novo.')
    finish(found)
    return ''
  }

  const finish = (by: Voter) =>
    move('on', () => {
      voter.value = { ...by, [purpose.done]: true }
    })

  async function record(by: Voter): Promise<string> {
    if (isUnsure) return settle(by)
    const { NumSocio } = by
    const PIN = typed.PIN.value
    const verified = await club.Assembly_VerifyPIN({ NumSocio, PIN })
    if (!verified.IsAnswered) return offline
    if (!verified.IsSucess) {
      askForHumanCheck()
      return t('ASSEMBLY-1-4', 'O código não está certo ou já não serve.')
    }
    const answer = await purpose.record({ NumSocio, Pin: PIN }, Vote.value, { ReCaptchaResponse, IsValid: true })
    if (!answer.IsAnswered) return settle(by)
    if (answer.RetryCaptcha) {
      askForHumanCheck()
      return 'ReCaptcha não é mais válido.'
    }
    if (answer.IsSucess) finish(by)
    return answer.ErrMsg
  }

  /** Asks in the name of the member who has identified themselves. */
  const askFor = async (work: (by: Voter) => Promise<string>, next?: Step) => {
    const by = voter.value
    if (by) await ask(() => work(by), next)
  }

  return {
    step,
    voter,
    typed,
    Vote,
    ShowReCaptcha,
    refusal,
    isWaiting,
    identify: () => ask(identify, 2),
    /** Has the code sent, unless the last one still serves, and leads to where it is typed. */
    goToCode: () => askFor(async by => (codeSentOn + codeLasts > Date.now() ? '' : sendCode(by)), 3),
    resendCode: () =>
      askFor(async by => {
        const objection = await sendCode(by)
        if (!objection) tell('SMS Enviado.', 'success')
        return objection
      }),
    /** Registers, or votes. */
    confirm: () => askFor(record),
    /** When the connection is back. */
    catchUp: () => {
      if (isUnsure) askFor(settle)
    },
    back(): void {
      if (step.value === 2) askForHumanCheck()
      goTo(step.value === 3 ? 2 : 1)
    },
    /** The human check has ended, with an answer if it was passed. */
    ReCaptchaVerificationFinish(answer: string): void {
      ReCaptchaResponse = answer
      ShowReCaptcha.value = answer === ''
      refusal.value = ''
    },
  }
}

export type Wizard = ReturnType<typeof openWizard>
