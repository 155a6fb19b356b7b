import './MatchActions.css'
import { Wallet } from '../common/routes'
import { useFirst } from '../core_service/live'
import { type LASTESTRec, STATE } from '../core_service/tables'
import { go } from '../runtime/router'
import { t } from '../runtime/texts'
import { buyForWallet } from '../wallet/buy'
import { Button } from '../widgets/buttons/Button'
import type { IconName } from '../widgets/pictures/Icon'
import { isOver } from './match_state'
import { seatFor } from './queries'
import type { Course } from './use_course'

interface Action {
  readonly icon: IconName
  readonly text: string
  readonly act: () => unknown
}

interface MatchActionsProps {
  readonly match: Pick<LASTESTRec, 'TicketingId' | 'TicketingSellStartOn' | 'TicketingSellEndOn'>
  readonly course: Pick<Course, 'state' | 'now'>
  /** Opens the match; not on its own screen. */
  readonly onDetails?: () => void
}

/** What a person wants next: the details once a match has begun; before it their seat, or tickets while they are sold. */
export function MatchActions({ match, course: { state, now }, onDetails }: MatchActionsProps) {
  const hasSeat = useFirst(seatFor(match.TicketingId))?.HasSeat
  const isOnSale = match.TicketingSellStartOn <= now && now < match.TicketingSellEndOn
  const isLive = state === STATE.live
  const next = (): Action | undefined => {
    if (onDetails && isLive) return { icon: 'pitch', text: t('MATCH_CENTER-1-5', 'Direto'), act: onDetails }
    if (isOver(state)) {
      return onDetails && { icon: 'pitch', text: t('MATCH_CENTER-2-3', 'Detalhes'), act: onDetails }
    }
    if (hasSeat) return { icon: 'wallet', text: t('MATCH_CENTER-3-7', 'O teu lugar'), act: () => go(Wallet) }
    if (!isOnSale) return undefined
    return { icon: 'ticket', text: t('MATCH_CENTER-3-8', 'Bilhetes'), act: () => buyForWallet('/loja/bilhetes/jogos') }
  }
  const bet: Action = {
    icon: 'external',
    text: t('MATCH_CENTER-2-5', 'Apostas'),
    act: async () => (await import('./outside_services')).GoPlacard(),
  }
  const actions = [next(), isOver(state) ? undefined : bet].filter(action => action !== undefined)
  if (actions.length === 0) return null
  return (
    <div class="match-actions">
      {actions.map(({ icon, text, act }) => (
        <Button key={icon} kind={isLive ? 'onRed' : 'quiet'} icon={icon} onTap={act}>
          {text}
        </Button>
      ))}
    </div>
  )
}
