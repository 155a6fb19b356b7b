import './MatchField.css'
import type { ComponentChildren } from 'preact'
import { useEffect, useRef, useState } from 'preact/hooks'
import { dayAndMonth, kickOffText, weekdayOf } from '../common/formats'
import { STATE } from '../core_service/tables'
import { dayText, midnight, timeText } from '../runtime/dates'
import { t } from '../runtime/texts'
import { TeamLogo } from '../widgets/pictures/TeamLogo'
import { Plate } from '../widgets/surfaces/Plate'
import { RedField } from '../widgets/surfaces/RedField'
import { FullLine } from '../widgets/texts/FullLine'
import { lastWordOn } from './last_word'
import { minuteText } from './live_match'
import { isOver, type Listed } from './match_state'
import { ScoreLine } from './ScoreLine'
import type { Course } from './use_course'
import { noScoreText } from './wording'

interface Side {
  readonly name: string
  readonly logo: string
}

export interface ShownMatch extends Listed {
  /** "Campeonato, 15.ª jornada" */
  readonly competition: string
  readonly home: Side
  readonly away: Side
}

const aMinute = 60_000

const untold = (
  <span class="match-field-untold">
    <Plate>1′</Plate>
  </span>
)

/** The minute that is played; or, when no word has come for a while, how old the score is. */
function Clock({ match, course: { live, now } }: MatchAndCourse) {
  const toldOn = lastWordOn(match.id) ?? now
  const minutes = Math.floor((now.getTime() - toldOn.getTime()) / aMinute)
  if (minutes >= 2) return <span>{t('MATCH_CENTER-3-1', 'Atualizado há {minutes} min', { minutes })}</span>
  if (!live) return untold
  const pauses: Readonly<Record<string, string>> = {
    Break: t('MATCH_CENTER-3-2', 'Intervalo'),
    Penalties: t('MATCH_CENTER-3-3', 'Penáltis'),
  }
  const text = pauses[live.gameState] ?? minuteText(live)
  return text ? <Plate>{text}</Plate> : untold
}

/** What stands beside the competition: when it is, or how far it has come. */
export function When({ match, course }: MatchAndCourse) {
  const { kickOff, isTimeOpen } = match
  const { state, score, now } = course
  if (state === STATE.live) return <Clock match={match} course={course} />
  if (isOver(state) && !score) return <span>{noScoreText(match)}</span>
  if (isOver(state)) return <span>{state === STATE.ended ? t('MATCH_CENTER-3-4', 'Final') : dayAndMonth(kickOff)}</span>
  if (dayText(kickOff) === dayText(now)) return <Plate>{t('MATCH_CENTER-3-5', 'Hoje')}</Plate>
  const isTomorrow = dayText(kickOff) === dayText(midnight(now, 1))
  const weekday = isTimeOpen ? weekdayOf(kickOff) : `${weekdayOf(kickOff)}, ${timeText(kickOff)}`
  return <span class="match-field-soft">{isTomorrow ? kickOffText(kickOff, isTimeOpen, now) : weekday}</span>
}

export interface MatchAndCourse {
  readonly match: ShownMatch
  readonly course: Course
}

/** Tells those who listen of each goal, once. */
function Goals({ match: { home, away }, course: { score, live } }: MatchAndCourse) {
  const [homeScore, awayScore] = score ?? [0, 0]
  const known = useRef<number>(undefined)
  const [news, tell] = useState<string>()
  useEffect(() => {
    if (!live) return
    const goals = homeScore + awayScore
    const isGoal = known.current !== undefined && goals > known.current
    known.current = goals
    if (isGoal) {
      const values = { home: home.name, homeScore, away: away.name, awayScore }
      tell(t('MATCH_CENTER-3-6', 'Golo! {home} {homeScore}, {away} {awayScore}', values))
    }
  }, [live !== undefined, homeScore, awayScore])
  return (
    <span role="status" class="match-field-news heard">
      {news}
    </span>
  )
}

interface MatchFieldProps extends MatchAndCourse {
  readonly onTap?: () => void
  /** What can be done about it. */
  readonly children?: ComponentChildren
}

/**
 * A match from edge to edge: white with the day or the hour of the kick-off, red while it is played, white again with
 * the score. All of it keeps its place meanwhile.
 *
 *   const course = useCourse(match)
 *   <MatchField match={match} course={course} onTap={…}>…</MatchField>
 */
export function MatchField({ match, course, onTap, children }: MatchFieldProps) {
  const { home, away, kickOff, isTimeOpen, competition } = match
  const { state, score, live, now } = course
  const isLive = state === STATE.live
  const isToday = dayText(kickOff) === dayText(now)
  const isKickOffNear = isToday || isLive
  const face = (
    <>
      <span class="match-field-head small-strong">
        <span>{competition}</span>
        <When match={match} course={course} />
      </span>
      <span class={score || isKickOffNear ? 'match-field-line match-field-score' : 'match-field-line'}>
        {score ? (
          <ScoreLine score={score} />
        ) : (
          <FullLine>{isToday && !isTimeOpen && !isOver(state) ? timeText(kickOff) : dayAndMonth(kickOff)}</FullLine>
        )}
      </span>
      <span class="match-field-progress">
        <span style={{ width: `${Math.min(live?.percentage ?? 0, 100)}%` }} />
      </span>
      <span class="match-field-teams heading">
        {[home, away].map(({ name, logo }, index) => (
          <span key={name} class="match-field-team">
            <TeamLogo URL={logo} TeamAbbreviation={name} />
            {name}
            {score && <span class="heard"> {score[index]}</span>}
          </span>
        ))}
      </span>
    </>
  )
  return (
    <RedField isLive={isLive}>
      {onTap ? (
        <button type="button" class="match-field-face" onClick={onTap}>
          {face}
        </button>
      ) : (
        <div class="match-field-face">{face}</div>
      )}
      {children}
      <Goals match={match} course={course} />
    </RedField>
  )
}
