import './TournamentGames.css'
import { useEffect, useLayoutEffect, useState } from 'preact/hooks'
import { presentTime, useToday } from '../../common/present_time'
import { useNoted } from '../../common/use_noted'
import { type Again, useSync } from '../../common/use_sync'
import { change, first } from '../../core_service/database'
import { type Live, useFirst, useLive } from '../../core_service/live'
import { remembered } from '../../core_service/query'
import { SETTING } from '../../core_service/tables'
import { guarded } from '../../runtime/errors'
import { giveFocus } from '../../runtime/focus'
import { t } from '../../runtime/texts'
import { Button } from '../../widgets/buttons/Button'
import { Tabs } from '../../widgets/frame/Tabs'
import { List } from '../../widgets/lists/List'
import { NotLoaded } from '../../widgets/lists/NotLoaded'
import { GetClosestGame_New } from '../queries'
import { LocalSync_MatchsByTournament } from '../sync'
import { GoDetail } from './actions'
import { useListedGame } from './called_off'
import { type Choice, choices, type Game, listed } from './list'
import { MatchHero_New } from './MatchHero_New'
import { MatchItem_New } from './MatchItem_New'
import { gamesOf } from './queries'
import type { Rest } from './swipe_card'

const titles = {
  all: () => t('MATCH_CENTER-2-7', 'Todos'),
  coming: () => t('MATCH_CENTER-2-8', 'Próximos'),
  played: () => t('MATCH_CENTER-2-9', 'Resultados'),
}

/** Whether to show this once that the cards open. Asked when there is a card to show it with. */
function useFirstVisit(hasCards: boolean): boolean {
  const [isFirst, setFirst] = useState(false)
  useEffect(() => {
    if (!hasCards) return
    guarded('GamesList.useFirstVisit', undefined, async () => {
      const { AnimateFirstTime } = await first(SETTING)
      setFirst(AnimateFirstTime)
      if (AnimateFirstTime) await change(SETTING, { AnimateFirstTime: false })
    })
  }, [hasCards])
  return isFirst
}

interface TournamentGamesProps {
  readonly TournamentId: string
  readonly again: Again
  /** Until then the screen keeps the place of the matches. */
  readonly onThere: () => void
}

/** The match of a tournament that matters now, and the others below it. */
export function TournamentGames({ TournamentId, again, onThere }: TournamentGamesProps) {
  const refresh = useSync(async () => (await LocalSync_MatchsByTournament(TournamentId)).IsSucess)
  again.current = refresh.again
  useToday()
  const now = presentTime()
  const listedGame = useListedGame()
  // Asked for first, so that it doesn't come later than the list.
  const closest = useFirst(remembered('game-in-front', GetClosestGame_New(TournamentId, now)))
  const games = useLive(remembered('games', gamesOf(TournamentId)))
  const [tab, setTab] = useNoted('tab', 0)
  const [isWhole, showAll] = useNoted('isWhole', false)
  const [opened, open] = useState<{ readonly id: string; readonly rest: Rest }>()
  const isFirstVisit = useFirstVisit(games.rows.length > 0)
  const top = games.rows.find(({ GAME_NEW }) => GAME_NEW.Id === closest?.Id)

  const show = (rows: readonly Game[]) => {
    const live: Live<Game> = { state: games.state, rows }
    return (
      <List of={live} refresh={refresh} empty={t('CONTENT-1-1', 'Sem conteúdo disponível')}>
        {game => {
          const { Id } = game.GAME_NEW
          return (
            <MatchItem_New
              key={Id}
              game={game}
              listed={listedGame(game.GAME_NEW)}
              now={now}
              rest={opened?.id === Id ? opened.rest : 'closed'}
              onRest={rest => open({ id: Id, rest })}
              isHint={isFirstVisit && game === rows[0]}
            />
          )
        }}
      </List>
    )
  }

  const isEmpty = games.rows.length === 0
  const isAwaited = isEmpty && !refresh.isOver
  useLayoutEffect(() => {
    if (!isAwaited) onThere()
  }, [isAwaited])
  // The tabs come together with what stands above them, and nothing moves away from under a finger.
  if (isAwaited) return null
  if (isEmpty && refresh.hasFailed) return <NotLoaded onAgain={refresh.again} />

  const rowsOf = (choice: Choice, whole: boolean) => listed(games.rows, closest?.Id ?? '', choice, whole, now)
  const lists = choices.map((choice, index) => rowsOf(choice, isWhole && index === tab))
  const hasMore = (lists[tab]?.length ?? 0) < rowsOf(choices[tab] ?? 'all', true).length
  return (
    <>
      {top && <MatchHero_New key={top.GAME_NEW.Id} game={top} onTap={() => GoDetail(top)} />}
      <div class="tournament-games">
        <Tabs
          tabs={choices.map((choice, index) => ({ title: titles[choice](), content: show(lists[index] ?? []) }))}
          active={tab}
          onTabChange={active => {
            setTab(active)
            showAll(false)
          }}
        />
      </div>
      {hasMore && (
        <Button
          kind="quiet"
          onTap={() => {
            showAll(true)
            scrollTo({ top: 0, behavior: 'smooth' })
            giveFocus()
          }}
        >
          {t('MATCH_CENTER-1-1', 'Mostrar Tudo')}
        </Button>
      )}
    </>
  )
}
