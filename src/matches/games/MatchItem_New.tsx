import './MatchItem_New.css'
import { useRef } from 'preact/hooks'
import { isOnline } from '../../common/connectivity'
import { dayAndMonth } from '../../common/formats'
import { timeText } from '../../runtime/dates'
import { t } from '../../runtime/texts'
import { useStanding } from '../../widgets/frame/use_standing'
import { Icon, type IconName } from '../../widgets/pictures/Icon'
import { TeamLogo } from '../../widgets/pictures/TeamLogo'
import { useDrag } from '../../widgets/touch/drag'
import { isOver, type Listed, standing } from '../match_state'
import { noScoreText } from '../wording'
import { GoDetail, GoMedia, GoNews, SaveGameToCalendar } from './actions'
import type { Game } from './list'
import { followed, type Rest, restAfter, restingOffset } from './swipe_card'

interface BackAction {
  readonly icon: IconName
  readonly label: () => string
  readonly act: (game: Game) => unknown
}

const actions: readonly BackAction[] = [
  { icon: 'play', label: () => t('MATCH_CENTER-1-2', 'Videos'), act: GoMedia },
  { icon: 'news', label: () => t('MATCH_CENTER-1-3', 'Noticias'), act: GoNews },
  { icon: 'pitch', label: () => t('MATCH_CENTER-2-3', 'Detalhes'), act: GoDetail },
  { icon: 'calendar', label: () => t('MATCH_CENTER-1-7', 'Evento'), act: SaveGameToCalendar },
]

/** One team's line: its logo, and its goals once there are any. */
function Side({ of, goals, against }: { of: Game['Home']; goals: number | undefined; against: number | undefined }) {
  const isBeaten = goals !== undefined && against !== undefined && goals < against
  return (
    <span class={isBeaten ? 'match-item-side soft' : 'match-item-side'}>
      <span class="match-item-team">{of.Abbreviation}</span>
      <TeamLogo URL={of.Image} TeamAbbreviation={of.Abbreviation} size={22} />
      {goals !== undefined && <span class="match-item-goals">{goals}</span>}
    </span>
  )
}

interface MatchItemProps {
  readonly game: Game
  readonly listed: Listed
  readonly now: Date
  readonly rest: Rest
  readonly onRest: (rest: Rest) => void
  /** Shows once that there is something behind it. */
  readonly isHint: boolean
}

/** A match in the list. Its face moves aside for what can be done with it. */
export function MatchItem_New({ game, listed, now, rest, onRest, isHint }: MatchItemProps) {
  const { ScheduleTo, IsUnknowSchedule, Vanue, TVTransmition } = game.GAME_NEW
  const { state, score } = standing(listed, now)
  const face = useRef<HTMLButtonElement>(null)
  const isStanding = useStanding()
  /** Where the face is while a finger holds it. */
  const offset = useRef<number>(undefined)
  const width = () => face.current?.offsetWidth ?? 0
  const draw = () => {
    const at = offset.current
    if (!face.current) return
    face.current.style.translate = at === undefined ? '' : `${at}px`
    face.current.classList.toggle('match-item-held', at !== undefined)
    face.current.parentElement?.classList.toggle('match-item-rightwards', at !== undefined && at > 0)
  }
  const { handlers } = useDrag({
    isPrivate: true,
    follow: moved => {
      const start = restingOffset(rest, width())
      offset.current = followed(offset.current ?? start, start + moved, width())
      draw()
    },
    release: moved => {
      offset.current = undefined
      draw()
      onRest(restAfter(rest, moved, width()))
    },
  })

  return (
    <article class="match-item" data-rest={rest} {...handlers}>
      <p class="match-item-notes small" aria-hidden={rest !== 'right'}>
        <span>{Vanue}</span>
        <span class="soft">{TVTransmition}</span>
      </p>
      <button
        ref={face}
        type="button"
        class={isHint ? 'match-item-face match-item-hint' : 'match-item-face'}
        onClick={() => (rest === 'closed' ? GoDetail(game) : onRest('closed'))}
      >
        <time class="match-item-day">{dayAndMonth(ScheduleTo)}</time>
        <span class="match-item-sides">
          <Side of={game.Home} goals={score?.[0]} against={score?.[1]} />
          <Side of={game.Away} goals={score?.[1]} against={score?.[0]} />
        </span>
        {!score && isOver(state) && <span class="match-item-hour small soft">{noScoreText(listed)}</span>}
        {!score && !isOver(state) && !IsUnknowSchedule && <span class="match-item-hour">{timeText(ScheduleTo)}</span>}
      </button>
      {/* Who walks through with the keyboard opens the card by it. */}
      <div
        class="match-item-actions"
        onFocusIn={({ target }) => target instanceof Element && target.matches(':focus-visible') && onRest('left')}
      >
        {isStanding &&
          actions.map(({ icon, label, act }) => (
            <button key={icon} type="button" disabled={!isOnline.value} onClick={() => act(game)}>
              <Icon name={icon} size={20} />
              <span>{label()}</span>
            </button>
          ))}
      </div>
    </article>
  )
}
