/** What stands over the season passes while the member lends, sells or takes back the seat of a match. */
import { signal } from '@preact/signals'
import { CheckOnline, tellOffline } from '../../common/connectivity'
import type { Ending } from '../../common/ending'
import { isSignedIn } from '../../common/sign_in'
import { message, tell } from '../../runtime/messages'
import { t } from '../../runtime/texts'
import type { PhoneContactRow } from '../contact_records'
import type { Str_WalletVantixEvent } from '../pass_records'
import { requestLimit, type Seat } from './pass_operations'

/** Each panel with the one that a step back leads to; without one, it leads to the passes. */
const before = {
  // The ways to lend the seat; by phone, the contact that was chosen, or one that is typed in.
  share: undefined,
  byNumber: 'share',
  byEmail: 'share',
  byPhone: 'share',
  toContact: 'byPhone',
  newContact: 'byPhone',
  // Giving a borrowed seat back.
  release: undefined,
  // Nothing can be done with the seat yet.
  blocked: undefined,
  // The market's conditions with its rules, and the codes that confirm a step there.
  sell: undefined,
  rules: 'sell',
  sellCode: undefined,
  withdrawCode: undefined,
  news: undefined,
} as const
type Panel = keyof typeof before

/** The panels that lie behind one, the nearest first. */
export function panelsBehind(panel: Panel): Panel[] {
  const last = before[panel]
  return last ? [last, ...panelsBehind(last)] : []
}

/** Without a panel the passes themselves are in view. */
export interface Standing {
  readonly panel?: Panel | undefined
  /** Whom "toContact" is about. */
  readonly contact?: PhoneContactRow | undefined
  /** How a request ended; told as a message where no panel shows it. */
  readonly news?: string
  /** Why the last request came to nothing, in words for the member. */
  readonly refusal?: string
  /** Why no code is on its way, whatever has been typed into its form. */
  readonly unsent?: string
}

const sessionEnded = () => t('WALLET-PASS-16', 'A tua sessão terminou. Entra de novo para atualizar a carteira.')

const codeForms: readonly (Panel | undefined)[] = ['sellCode', 'withdrawCode']

/**
 * What stands there after the answer to a request that was to lead to `next`. A refusal leaves the member where they
 * are; but when a code could not be sent, its form opens all the same, for that is where another one is asked for.
 */
export function afterAnswer(now: Standing, next: Standing, { state, why }: Ending): Standing {
  if (state === 'done') return next
  if (!isSignedIn.value) return { panel: 'news', news: sessionEnded() }
  if (why === requestLimit()) return { panel: 'news', news: why }
  return codeForms.includes(next.panel) ? { ...next, unsent: why } : { ...now, refusal: why }
}

/** The seat that it is about, and its match as it was when the member began. */
export interface Subject {
  readonly seat: Seat
  readonly match: Str_WalletVantixEvent
}

/** The panel, and the one request that may be on its way: until that is answered, no other step can be taken but back. */
export function passDesk() {
  const subject = signal<Subject | undefined>(undefined)
  const standing = signal<Standing>({})
  const isWaiting = signal(false)
  const stand = (next: Standing) => {
    if (!isWaiting.value) standing.value = next
  }
  /**
   * Takes in the club's answer. Whoever has left the panel meanwhile is told by a message, and no panel opens. Answers the
   * panel that is open now.
   */
  function end(asked: Standing, next: Standing, ending: Ending): Standing {
    const reached = afterAnswer(asked, next, ending)
    const isHere = standing.value === asked
    if (isHere) standing.value = reached.panel ? reached : {}
    const text = reached.news ?? reached.refusal ?? reached.unsent
    if (isHere && reached.panel) {
      // Whoever has asked again hears of both requests at once; the message would lie over the panel.
      if (message.value?.text === text) message.value = undefined
    } else if (text && text !== sessionEnded()) {
      // That the session has ended stands below every screen.
      tell(text, ending.state === 'done' ? 'success' : 'error')
    }
    return isHere ? standing.value : asked
  }
  return {
    subject,
    standing,
    isWaiting,
    /** All that follows is about this seat, whatever a refresh brings meanwhile. */
    begin(about: Subject, panel?: Panel): void {
      if (!isWaiting.value) subject.value = about
      stand({ panel })
    },
    show: (panel: Panel, contact?: PhoneContactRow) => stand({ panel, contact }),
    /** The seat is no longer in the wallet: there is nothing left to ask about it. */
    leave(): void {
      const { panel, refusal } = standing.value
      if (isWaiting.value || panel === 'news') return
      standing.value = {}
      // The reason may be that very refusal: nobody has had the time to read it.
      if (panel && refusal) tell(refusal, 'error')
    },
    back(): void {
      const { panel } = standing.value
      standing.value = { panel: isWaiting.value ? undefined : panel && before[panel] }
    },
    /** The member wants it gone, or has left the wallet. */
    close(): void {
      standing.value = {}
    },
    /** Makes a request; answers whether it was granted, which leads to `next`. */
    async ask(request: (seat: Seat) => Promise<Ending>, next: Standing = {}): Promise<boolean> {
      if (isWaiting.value || !subject.value) return false
      const { seat } = subject.value
      const { panel } = standing.value
      if (!CheckOnline()) {
        const why = t('WALLET-PASS-11', 'Sem rede. Tenta de novo daqui a pouco.')
        // In front of a form a message would lie on what was typed.
        if (!panel) tellOffline()
        else standing.value = { ...standing.value, [panel === next.panel ? 'unsent' : 'refusal']: why }
        return false
      }
      const asked = { ...standing.value, refusal: '' }
      standing.value = asked
      isWaiting.value = true
      try {
        const ending = await request(seat)
        const left = end(asked, next, ending)
        ending.later?.then(known => {
          // Who asks for something else with the same seat hears how that ends.
          const isOver = isWaiting.value && JSON.stringify(subject.value?.seat) === JSON.stringify(seat)
          if (!isOver) end(left, next, known)
        })
        return ending.state === 'done'
      } finally {
        isWaiting.value = false
      }
    },
  }
}

export type PassDesk = ReturnType<typeof passDesk>

/** What each panel is drawn from. */
export interface PanelProps {
  readonly desk: PassDesk
  readonly subject: Subject
  readonly standing: Standing
}
