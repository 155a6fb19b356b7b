import { GameDetails } from '../common/routes'
import type { LASTESTRec } from '../core_service/tables'
import { go } from '../runtime/router'
import { MatchActions } from './MatchActions'
import { MatchField, type ShownMatch } from './MatchField'
import { listedLatest } from './match_state'
import { useCourse } from './use_course'

const shownMatch = (match: LASTESTRec): ShownMatch => ({
  ...listedLatest(match),
  competition: match.TournamentName,
  home: { name: match.HomeAbbreviation, logo: match.HomeLogo },
  away: { name: match.AwayAbbreviation, logo: match.AwayLogo },
})

export const openDetails = (GameExtId: string) => go(GameDetails, { ExternalGameId: GameExtId, FromHomepage: true })

const refresh = async () => (await import('./sync')).LocalSync_Lastest()

interface MatchHomeProps {
  readonly match: LASTESTRec
  /** Only the card in view follows its match. */
  readonly isSeen: boolean
}

/** A match on the home screen. */
export function MatchHome({ match, isSeen }: MatchHomeProps) {
  const shown = shownMatch(match)
  const course = useCourse(shown, refresh, isSeen)
  const open = () => openDetails(match.GameExtId)
  return (
    <MatchField match={shown} course={course} onTap={open}>
      <MatchActions match={match} course={course} onDetails={open} />
    </MatchField>
  )
}
