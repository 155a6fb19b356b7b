/**
 * The road that leads a member to a place in the assembly, or to a vote. The screens show where the member is on it; every
 * decision is the club's.
 */
import { effect, signal } from '@preact/signals'
import { CheckOnline } from '../common/connectivity'
import { holdBack } from '../common/new_version'
import { whenBack } from '../common/when_back'
import { tell } from '../runtime/messages'
import { t } from '../runtime/texts'
import * as club from './actions'
import type { MessagesProps } from './Messages'
import type { Inscricao } from './records'

/** The same in every language, as are the other texts here that are not looked up. */
const offline = 'Aplicação modo offline.'

const unanswered = () =>
  CheckOnline() ? t('ACCOUNT-1-1', 'Não foi possível falar com o clube. Tenta de novo.') : offline

const wrongCode = () => t('ASSEMBLY-1-4', 'O código não está certo ou já não serve.')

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

/** The member as the club knows them now, or why it tells nothing; '' if it didn't answer. */
async function lookUp(NumSocio: string): Promise<Voter | string> {
  const [known, { NroTelemovel }] = await Promise.all([
    club.Assembly_GetEleitor({ NumSocio }),
    club.GetMember({ NumSocio }),
  ])
  // Who identified themselves too long ago has no name any more.
  if (!known.Nome) return known.ErrMsg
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
  readonly status: typeof club.Assembly_StatusVote
  /** Where it shows that the club has recorded it. */
  readonly done: 'IsAlreadyVote' | 'IsRegistered'
  readonly record: (
    request: Inscricao,
    /** The number of the chosen list. */
    Vote: number,
    proof: { readonly ReCaptchaResponse: string; readonly IsValid: boolean },
  ) => ReturnType<typeof club.Assembly_AddRegistration>
  /** What became of the member's part: the club has it, has to get it once more, or didn't get it before the end. */
  readonly recorded: (voter: Voter) => MessagesProps
  readonly lost: () => string
  readonly missed: () => MessagesProps
}

/** Who they are; to which phone or for which list; the code. */
type Step = 1 | 2 | 3

/** A code serves for ten minutes. Who goes back and on again in that time needs no other. */
const codeLasts = 9 * 60_000

/** Of the wizard that was opened last: whether its member still has to hear what became of their part. */
let isAwaited = signal(false)
holdBack(() => isAwaited.value)

export function openWizard(purpose: Purpose) {
  const step = signal<Step>(1)
  const voter = signal<Voter | undefined>(undefined)
  const typed = { NumSocio: signal(''), DocIdentificacao: signal(''), PIN: signal('') }
  const Vote = signal(0)
  const ShowReCaptcha = signal(true)
  /** Why the last request came to nothing. */
  const refusal = signal('')
  const isWaiting = signal(false)
  const period = signal({ IsOpen: false, IsClosed: false, IsEnded: false })
  /** The member's part has left for the club, and nobody knows whether it has arrived. */
  const isUnsure = signal(false)
  isAwaited = isUnsure
  let hasLeft = false
  let ReCaptchaResponse = ''
  let codeSentOn = 0

  function goTo(next: Step): void {
    refusal.value = ''
    step.value = next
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
    const found = known.IsSucess ? await lookUp(NumSocio) : known.ErrMsg
    if (typeof found !== 'string') {
      // Nothing is left of whoever was here before.
      Vote.value = 0
      typed.PIN.value = ''
      codeSentOn = 0
      isUnsure.value = false
      voter.value = found
      return ''
    }
    // The answer of the human check has served, whatever came of it.
    if (known.IsAnswered) askForHumanCheck()
    if (known.RetryCaptcha) return t('ASSEMBLY-1-1', 'A verificação não foi aceite. Faz outra vez.')
    return found || unanswered()
  }

  async function sendCode({ NumSocio }: Voter): Promise<string> {
    const { IsSucess, ErrMsg } = await club.Assembly_SendSMS({ NumSocio })
    if (!IsSucess) return ErrMsg || unanswered()
    codeSentOn = Date.now()
    // Without a new message, the club tells why, and the code before still serves.
    if (ErrMsg) {
      tell(ErrMsg)
      return ''
    }
    typed.PIN.value = ''
    if (step.value === 3) tell('SMS Enviado.', 'success')
    return ''
  }

  const isOver = () => period.value.IsEnded && !period.value.IsOpen

  /** Asks how the period stands, and the member in it: they may have done their part on another phone. */
  async function look() {
    const by = voter.value
    const [now, found] = await Promise.all([purpose.status({}), by ? lookUp(by.NumSocio) : ''])
    if (now.IsAnswered) period.value = now
    if (typeof found !== 'string' && voter.value === by) voter.value = found
    return { isAnswered: now.IsAnswered && (!by || found !== ''), found }
  }

  /** Finds out whether the club has recorded the member's part, although its answer was lost. */
  async function settle(): Promise<string> {
    const asked = voter.value?.NumSocio
    const { found } = await look()
    // Somebody else has identified themselves meanwhile.
    if (voter.value?.NumSocio !== asked) return ''
    isUnsure.value = typeof found === 'string'
    if (typeof found === 'string') {
      return found || t('CHANGE-1-2', 'Não sabemos se chegou ao clube. Confirmamos assim que houver rede.')
    }
    return found[purpose.done] || isOver() ? '' : purpose.lost()
  }

  /** Whoever has left the screen does not see there what became of their part, or why it was `refused`. */
  function tellWhoLeft(refused: string): void {
    const by = voter.value
    if (!hasLeft || !by || isUnsure.value) return
    if (by[purpose.done]) tell(purpose.recorded(by).Description, 'success')
    else tell(refused || purpose.missed().Description, 'error')
  }

  /** Finds out what became of the member's part; answers whether anybody knows. */
  async function find(): Promise<boolean> {
    if (isWaiting.value) return false
    const lost = await settle()
    if (isUnsure.value || !voter.value) return false
    refusal.value = lost
    tellWhoLeft(lost)
    return true
  }
  effect(() => (isUnsure.value ? whenBack(find) : undefined))

  async function record(by: Voter): Promise<string> {
    if (isUnsure.value) return settle()
    const { NumSocio } = by
    const PIN = typed.PIN.value
    const verified = await club.Assembly_VerifyPIN({ NumSocio, PIN })
    if (!verified.IsAnswered) return unanswered()
    if (!verified.IsSucess) {
      askForHumanCheck()
      // It may have served on another phone.
      await look()
      return wrongCode()
    }
    const answer = await purpose.record({ NumSocio, Pin: PIN }, Vote.value, { ReCaptchaResponse, IsValid: true })
    if (!answer.IsAnswered) return settle()
    if (answer.RetryCaptcha) {
      askForHumanCheck()
      return 'ReCaptcha não é mais válido.'
    }
    if (answer.IsSucess) voter.value = { ...by, [purpose.done]: true }
    else await look()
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
    period,
    isUnsure,
    isOver,
    identify: () => ask(identify, 2),
    /** Has the code sent, unless the last one still serves, and leads to where it is typed. */
    goToCode: () => askFor(async by => (codeSentOn + codeLasts > Date.now() ? '' : sendCode(by)), 3),
    resendCode: () => askFor(sendCode),
    /** Registers, or votes. */
    confirm: () =>
      askFor(async by => {
        const refused = await record(by)
        tellWhoLeft(refused)
        return refused
      }),
    /** When the screen opens, the person comes back, or the connection does. */
    async refresh(): Promise<boolean> {
      if (refusal.value === offline) refusal.value = ''
      return isUnsure.value || (await look()).isAnswered
    },
    /** The member has left the screen. */
    leave(): void {
      hasLeft = true
    },
    back(): void {
      if (step.value === 2) askForHumanCheck()
      goTo(step.value === 3 ? 2 : 1)
    },
    /** The human check has ended, with an answer if it was passed. */
    ReCaptchaVerificationFinish(answer: string): void {
      ReCaptchaResponse = answer
      ShowReCaptcha.value = answer === ''
      // A wrong code is no better for it, and stands there until it is typed anew.
      if (refusal.value !== wrongCode()) refusal.value = ''
    },
  }
}

export type Wizard = ReturnType<typeof openWizard>
