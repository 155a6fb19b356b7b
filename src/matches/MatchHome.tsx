import { GameDetails, Wallet } from '../common/routes'
import { openShop } from '../common/shop'
import { useFirst } from '../core_service/live'
import { type LASTESTRec, STATE } from '../core_service/tables'
import { go } from '../runtime/router'
import { t } from '../runtime/texts'
import { Button } from '../widgets/buttons/Button'
import type { IconName } from '../widgets/pictures/Icon'
import { MatchField, type ShownMatch } from './MatchField'
import { isOver } from './match_state'
import { seatFor } from './queries'
import { useCourse } from './use_course'

const shownMatch = (match: LASTESTRec): ShownMatch => ({
  id: match.GameExtId,
  competition: match.TournamentName,
  kickOff: match.ScheduleTo,
  isTimeOpen: match.IsUnknowSchedule,
  state: match.StateId,
  score: [Number(match.HomeScore), Number(match.AwayScore)],
  home: { name: match.HomeAbbreviation, logo: match.HomeLogo },
  away: { name: match.AwayAbbreviation, logo: match.AwayLogo },
})

export const openDetails = (GameExtId: string) => go(GameDetails, { ExternalGameId: GameExtId, FromHomepage: true })

interface Action {
  readonly icon: IconName
  readonly text: string
  readonly act: () => unknown
}

/** What a person wants next: the details once the match has begun; before it their seat, or tickets while they are sold. */
function nextAction(match: LASTESTRec, state: number, hasSeat: boolean, now: Date): Action | undefined {
  const details = () => openDetails(match.GameExtId)
  if (state === STATE.live) return { icon: 'pitch', text: t('MATCH_CENTER-1-5', 'Direto'), act: details }
  if (isOver(state)) return { icon: 'pitch', text: t('MATCH_CENTER-2-3', 'Detalhes'), act: details }
  if (hasSeat) return { icon: 'wallet', text: t('MATCH_CENTER-3-7', 'O teu lugar'), act: () => go(Wallet) }
  const isOnSale = match.TicketingSellStartOn <= now && now < match.TicketingSellEndOn
  if (!isOnSale) return undefined
  return { icon: 'ticket', text: t('MATCH_CENTER-3-8', 'Bilhetes'), act: () => openShop('/loja/bilhetes/jogos') }
}

interface MatchHomeProps {
  readonly match: LASTESTRec
  /** Only the card in view follows its match. */
  readonly isSeen: boolean
}

/** A match on the home screen. */
export function MatchHome({ match, isSeen }: MatchHomeProps) {
  const shown = shownMatch(match)
  const course = useCourse(shown, isSeen)
  const hasSeat = useFirst(seatFor(match.TicketingId))?.HasSeat ?? false
  const next = nextAction(match, course.state, hasSeat, course.now)
  const kind = course.state === STATE.live ? 'onRed' : 'quiet'
  return (
    <MatchField match={shown} course={course} onTap={() => openDetails(match.GameExtId)}>
      {next && (
        <Button kind={kind} icon={next.icon} onTap={next.act}>
          {next.text}
        </Button>
      )}
      {!isOver(course.state) && (
        <Button kind={kind} icon="external" onTap={async () => (await import('./outside_services')).GoPlacard()}>
          {t('MATCH_CENTER-2-5', 'Apostas')}
        </Button>
      )}
    </MatchField>
  )
}
