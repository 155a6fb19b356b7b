import { useRef } from 'preact/hooks'
import { ourLeague } from '../../common/settings'
import { t } from '../../runtime/texts'
import { MatchActions } from '../MatchActions'
import { MatchField, type ShownMatch } from '../MatchField'
import type { Listed } from '../match_state'
import { LocalSync_MatchById } from '../sync'
import { useCourse } from '../use_course'
import { useListedGame } from './called_off'
import type { Game } from './list'
import { MatchStrip } from './MatchStrip'

/** "16.ª jornada"; the rounds of a cup have names, which the club does not tell here. */
const roundText = ({ CupRoundMatch: round, TournamentId }: Game['GAME_NEW']): string =>
  TournamentId === ourLeague && round > 0 ? t('MATCH_CENTER-2-4', '{round}.ª jornada', { round }) : ''

const shownGame = ({ GAME_NEW, Home, Away }: Game, listed: Listed, tournament: string): ShownMatch => ({
  ...listed,
  competition: [tournament, roundText(GAME_NEW)].filter(Boolean).join(', ') || GAME_NEW.Vanue,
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
  const { GAME_NEW } = game
  const shown = shownGame(game, useListedGame()(GAME_NEW), tournament)
  const course = useCourse(shown, () => LocalSync_MatchById(GAME_NEW.Id))
  const field = useRef<HTMLDivElement>(null)
  return (
    <>
      <div ref={field} class="edge-to-edge">
        <MatchField match={shown} course={course} {...(onTap && { onTap })}>
          <MatchActions match={GAME_NEW} course={course} />
        </MatchField>
      </div>
      {tournament && <MatchStrip match={shown} course={course} field={field} />}
    </>
  )
}
