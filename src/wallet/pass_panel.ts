/** What stands over the season passes while the member lends, sells or takes back the seat of a match. */
import { signal } from '@preact/signals'
import { tell } from '../runtime/messages'
import { t } from '../runtime/texts'
import type { Str_WalletVantixEvent } from '../structures/season_pass'
import { limitReached } from './endpoints'
import type { PassAnswer, Seat } from './pass_operations'

/** The choice of ways to lend the seat, each of them; the market's conditions, and the codes that confirm a step there. */
type Panel = 'share' | 'byPhone' | 'byNumber' | 'byEmail' | 'sell' | 'sellCode' | 'withdrawCode' | 'news'

/** Without a panel the passes themselves are in view. */
export interface Standing {
  readonly panel?: Panel | undefined
  /** What "news" tells. */
  readonly news?: string
  /** Why the last request came to nothing, in words for the member. */
  readonly refusal?: string
}

const waysToLend: readonly (Panel | undefined)[] = ['byPhone', 'byNumber', 'byEmail']
const codeForms: readonly (Panel | undefined)[] = ['sellCode', 'withdrawCode']

/** One step back: from a way to lend the seat to the choice of ways, from anywhere else to the passes. */
export const behind = ({ panel }: Standing): Standing => (waysToLend.includes(panel) ? { panel: 'share' } : {})

/**
 * What stands there after the answer to a request that was to lead to `next`. A refusal leaves the member where they
 * are; but when a code could not be sent, its form opens all the same, for that is where another one is asked for.
 */
export function afterAnswer(now: Standing, next: Standing, { Success, ErrorMsg, ErrorCode }: PassAnswer): Standing {
  if (Success) return next
  if (ErrorCode === limitReached) {
    const limit = t('VenderMercadoSecundario-1-1-17', 'ATINGISTE O LIMITE DE PEDIDOS NOS')
    return { panel: 'news', news: `${limit} ${t('VenderMercadoSecundario-1-1-5-2', 'CANAIS QM QUELMAR')}` }
  }
  const isUnsentCode = codeForms.includes(next.panel) && ErrorMsg !== ''
  const { panel } = isUnsentCode ? next : now
  return { panel, refusal: ErrorMsg || t('VANTIX-4-4', 'Erro na ação com o VANTIX') }
}

/** The seat that it is about, and its match as it was when the member began. */
export interface Subject {
  readonly seat: Seat
  readonly match: Str_WalletVantixEvent
}

/** The panel, and the one request that may be on its way: until that is answered, taps do nothing. */
export function passDesk() {
  const subject = signal<Subject | undefined>(undefined)
  const standing = signal<Standing>({})
  const isWaiting = signal(false)
  const stand = (next: Standing) => {
    if (!isWaiting.value) standing.value = next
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
    show: (panel: Panel) => stand({ panel }),
    back: () => stand(behind(standing.value)),
    /** Makes a request; answers whether it was granted, which leads to `next`. */
    async ask(request: (seat: Seat) => Promise<PassAnswer>, next: Standing = {}): Promise<boolean> {
      if (isWaiting.value || !subject.value) return false
      const now = { panel: standing.value.panel }
      standing.value = now
      isWaiting.value = true
      try {
        const answer = await request(subject.value.seat)
        const reached = afterAnswer(now, next, answer)
        if (reached.refusal && !reached.panel) tell(reached.refusal, 'error')
        standing.value = reached
        return answer.Success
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
