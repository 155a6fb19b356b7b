import { useEffect, useRef } from 'preact/hooks'
import { Wallet } from '../../common/routes'
import { ourLeague } from '../../common/settings'
import { useFirst } from '../../core_service/live'
import { remembered } from '../../core_service/query'
import { STATE } from '../../core_service/tables'
import { go } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Button } from '../../widgets/buttons/Button'
import { MatchField, type ShownMatch } from '../MatchField'
import { isOver } from '../match_state'
import { GoPlacard } from '../outside_services'
import { seatFor } from '../queries'
import { LocalSync_MatchById } from '../sync'
import { useCourse } from '../use_course'
import type { Game } from './list'
import { MatchStrip } from './MatchStrip'

/** "16.ª jornada"; the rounds of a cup have names, which the club does not tell here. */
const roundText = ({ CupRoundMatch: round, TournamentId }: Game['GAME_NEW']): string =>
  TournamentId === ourLeague && round > 0 ? t('MATCH_CENTER-2-4', '{round}.ª jornada', { round }) : ''

const shownGame = ({ GAME_NEW, Home, Away }: Game, tournament: string): ShownMatch => ({
  id: GAME_NEW.Id,
  competition: [tournament, roundText(GAME_NEW)].filter(Boolean).join(', ') || GAME_NEW.Vanue,
  kickOff: GAME_NEW.ScheduleTo,
  isTimeOpen: GAME_NEW.IsUnknowSchedule,
  state: GAME_NEW.StateId,
  score: [GAME_NEW.HomeScore, GAME_NEW.AwayScore],
  home: { name: Home.Abbreviation, logo: Home.Image },
  away: { name: Away.Abbreviation, logo: Away.Image },
})

interface MatchHeroProps {
  readonly game: Game
  /** On its own screen the match also names its tournament, and stays in view while a person reads on. */
  readonly tournament?: string
  readonly onTap?: () => void
}

/** The match that a screen is about, minute by minute while it is played. */
export function MatchHero_New({ game, tournament = '', onTap }: MatchHeroProps) {
  const { Id, StateId, TicketingId } = game.GAME_NEW
  const shown = shownGame(game, tournament)
  const course = useCourse(shown)
  const hasSeat = useFirst(remembered('seat-in-front', seatFor(TicketingId)))?.HasSeat ?? false
  // The kick-off has passed; the club may know already that it is late.
  const isDue = course.state === STATE.live && StateId === STATE.notStarted
  useEffect(() => {
    if (isDue) LocalSync_MatchById(Id)
  }, [Id, isDue])

  const field = useRef<HTMLDivElement>(null)
  const kind = course.state === STATE.live ? 'onRed' : 'quiet'
  return (
    <>
      <div ref={field} class="edge-to-edge">
        <MatchField match={shown} course={course} {...(onTap && { onTap })}>
          {!isOver(course.state) && (
            <>
              {hasSeat && (
                <Button kind={kind} icon="wallet" onTap={() => go(Wallet)}>
                  {t('MATCH_CENTER-3-7', 'O teu lugar')}
                </Button>
              )}
              <Button kind={kind} icon="external" onTap={GoPlacard}>
                {t('MATCH_CENTER-2-5', 'Apostas')}
              </Button>
            </>
          )}
        </MatchField>
      </div>
      {tournament && <MatchStrip match={shown} course={course} field={field} />}
    </>
  )
}
