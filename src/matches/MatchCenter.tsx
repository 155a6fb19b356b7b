import { useState } from 'preact/hooks'
import { dayAndMonth, kickOffText } from '../common/formats'
import { usePresentMinute } from '../common/present_time'
import { useLive } from '../core_service/live'
import { type LASTESTRec, STATE } from '../core_service/tables'
import { dayText, midnight } from '../runtime/dates'
import { t } from '../runtime/texts'
import { useStanding } from '../widgets/frame/use_standing'
import { Placeholder } from '../widgets/lists/Placeholder'
import { Row } from '../widgets/lists/Row'
import { Carousel } from '../widgets/touch/Carousel'
import { MatchActions } from './MatchActions'
import { MatchHome, openDetails } from './MatchHome'
import { isOver, listedLatest, standing } from './match_state'
import { openingMatch } from './opening_match'
import { comingMatches, latestMatches } from './queries'
import { noScoreText } from './wording'

interface QuietMatchProps {
  readonly match: LASTESTRec
  readonly now: Date
}

/** All that there is to say of a match on a day without one, and what can be done about it. */
function QuietMatch({ match, now }: QuietMatchProps) {
  const { HomeAbbreviation, AwayAbbreviation, TournamentName, ScheduleTo, IsUnknowSchedule } = match
  const listed = listedLatest(match)
  const { state, score } = standing(listed, now)
  const past = score ? dayAndMonth(ScheduleTo) : `${dayAndMonth(ScheduleTo)}, ${noScoreText(listed)}`
  const when = isOver(state) ? past : kickOffText(ScheduleTo, IsUnknowSchedule, now)
  const open = () => openDetails(match.GameExtId)
  return (
    <>
      <Row
        title={`${HomeAbbreviation} – ${AwayAbbreviation}`}
        detail={[TournamentName, when].filter(Boolean).join(', ')}
        end={score?.join('\u2060-\u2060')}
        onTap={open}
      />
      <MatchActions match={match} course={{ state, now }} onDetails={open} />
    </>
  )
}

/** Matches side by side, beginning with the one that matters now. */
function Matches({ rows, now }: { readonly rows: readonly LASTESTRec[]; readonly now: Date }) {
  const [move, setMove] = useState({ from: '', to: 0 })
  const isStanding = useStanding()
  const position = openingMatch(rows.map(listedLatest), now)
  const opening = rows[position]
  if (!opening) return null
  // Another match to begin with makes another carousel.
  const from = `${opening.GameExtId} ${position}`
  const seen = move.from === from ? move.to : position
  const isPlayed = standing(listedLatest(opening), now).state === STATE.live
  const isMatchDay = isPlayed || dayText(opening.ScheduleTo) === dayText(now)
  return (
    <div class={isMatchDay ? 'edge-to-edge' : undefined}>
      <Carousel
        key={from}
        label={t('MENU-1-5', 'Jogos')}
        itemDots={!isMatchDay}
        itemMargin={0}
        initialPosition={position}
        onItemChange={to => setMove({ from, to })}
      >
        {rows.map((match, index) => {
          // Those beside it wait until the screen stands, those further away until a finger comes near them.
          if (Math.abs(index - seen) > (isStanding ? 1 : 0)) return <div key={match.GameExtId} />
          if (!isMatchDay) return <QuietMatch key={match.GameExtId} match={match} now={now} />
          return <MatchHome key={match.GameExtId} match={match} isSeen={index === seen} />
        })}
      </Carousel>
    </div>
  )
}

/** After weeks without a network the latest matches lie behind; what else the phone knows follows them. */
function MatchesOffline({ rows, now }: { readonly rows: readonly LASTESTRec[]; readonly now: Date }) {
  const later = useLive(comingMatches(now))
  return <Matches rows={[...rows, ...later.rows]} now={now} />
}

/** The latest and the next matches. */
export function MatchCenter({ isLoading }: { readonly isLoading: boolean }) {
  const { rows } = useLive(latestMatches)
  const now = usePresentMinute()
  if (rows.length === 0 && isLoading) return <Placeholder />
  const hasNext = rows.some(({ ScheduleTo }) => ScheduleTo >= midnight(now))
  return hasNext ? <Matches rows={rows} now={now} /> : <MatchesOffline rows={rows} now={now} />
}
