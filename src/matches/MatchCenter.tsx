import { useState } from 'preact/hooks'
import { dayAndMonth } from '../common/formats'
import { usePresentMinute } from '../common/present_time'
import { useLive } from '../core_service/live'
import { type LASTESTRec, STATE } from '../core_service/tables'
import { dayText, timeText } from '../runtime/dates'
import { t } from '../runtime/texts'
import { useStanding } from '../widgets/frame/use_standing'
import { Placeholder } from '../widgets/lists/Placeholder'
import { Row } from '../widgets/lists/Row'
import { Carousel } from '../widgets/touch/Carousel'
import { MatchHome, openDetails } from './MatchHome'
import { isOver, SetMatchInfoState } from './match_state'
import { openingMatch } from './opening_match'
import { latestMatches } from './queries'

/** All that there is to say of a match on a day without one. */
function QuietMatch({ match }: { readonly match: LASTESTRec }) {
  const { HomeAbbreviation, AwayAbbreviation, HomeScore, AwayScore, ScheduleTo, IsUnknowSchedule } = match
  const day = dayAndMonth(ScheduleTo)
  const when = IsUnknowSchedule || isOver(match.StateId) ? day : `${day}, ${timeText(ScheduleTo)}`
  return (
    <Row
      title={`${HomeAbbreviation} – ${AwayAbbreviation}`}
      detail={`${match.TournamentName}, ${when}`}
      end={isOver(match.StateId) ? `${HomeScore}\u2060-\u2060${AwayScore}` : undefined}
      onTap={() => openDetails(match.GameExtId)}
    />
  )
}

/** The latest and the next matches side by side, beginning with the one that matters now. */
export function MatchCenter({ isLoading }: { readonly isLoading: boolean }) {
  const { rows } = useLive(latestMatches)
  const now = usePresentMinute()
  const [move, setMove] = useState({ from: '', to: 0 })
  const isStanding = useStanding()
  const position = openingMatch(rows, now)
  const opening = rows[position]
  if (!opening) return isLoading ? <Placeholder /> : null
  // Another match to begin with makes another carousel.
  const from = `${opening.GameExtId} ${position}`
  const seen = move.from === from ? move.to : position
  const isPlayed = SetMatchInfoState(opening.StateId, opening.ScheduleTo, now) === STATE.live
  const isMatchDay = isPlayed || dayText(opening.ScheduleTo) === dayText(now)
  return (
    <div class={isMatchDay ? 'edge-to-edge' : undefined}>
      <Carousel
        key={from}
        label={t('MENU-1-5', 'Jogos')}
        itemDots={false}
        itemMargin={0}
        initialPosition={position}
        onItemChange={to => setMove({ from, to })}
      >
        {rows.map((match, index) => {
          if (!isMatchDay) return <QuietMatch key={match.GameExtId} match={match} />
          // Those beside it wait until the screen stands, those further away until a finger comes near them.
          if (Math.abs(index - seen) > (isStanding ? 1 : 0)) return <div key={match.GameExtId} />
          return <MatchHome key={match.GameExtId} match={match} isSeen={index === seen} />
        })}
      </Carousel>
    </div>
  )
}
