import { ourTeam } from '../../common/settings'
import { useNoted } from '../../common/use_noted'
import type { Again } from '../../common/use_sync'
import { type GAME_NEWRec, STATE } from '../../core_service/tables'
import { t } from '../../runtime/texts'
import { Tabs } from '../../widgets/frame/Tabs'
import { isOver } from '../match_state'
import { SportsData } from '../sports_data/SportsData'
import * as widgets from '../sports_data/widgets'
import { GameStories } from './GameStories'

/** The name of a tab; the first one has none of the club's. */
export const GetTabTitle = (ActiveTab: number): string =>
  ({
    1: t('GAME_DETAILS-1-3', 'Estatísticas'),
    2: t('GAME_DETAILS-1-4', 'Formações'),
    3: t('GAME_DETAILS-1-5', 'Tops'),
    4: t('GAME_DETAILS-1-6', 'Últimas'),
  })[ActiveTab] ?? ''

/** Any number will do, as long as no other screen has it: the provider's script is loaded anew for each. */
const marker = '11062237'

/** What the provider of sports data and the club tell of a match. */
export function GameTabs({ game, stories }: { readonly game: GAME_NEWRec; readonly stories: Again }) {
  const { Id, TournamentId, StateId, Vanue, TVTransmition } = game
  const [active, setActive] = useNoted('tab', 0)
  const matchId = Id.replaceAll('sr:match:', '')
  const about = { matchId, tournamentId: TournamentId, teamUid: ourTeam.replace('sr:competitor:', '') }
  // Once the match begins or ends, there is other data to draw.
  const data = (...shown: widgets.Widget[]) => (
    <SportsData key={StateId} widgets={shown} about={about} marker={marker} />
  )
  const { teamInfo, statistics, headToHead, standings, scoringProbability } = widgets
  const figures = isOver(StateId)
    ? [teamInfo, statistics, headToHead, standings]
    : [teamInfo, headToHead, standings, scoringProbability]
  const contents = [
    <>
      <p class="game-details-place">{[Vanue, TVTransmition].filter(Boolean).join(' · ')}</p>
      {StateId === STATE.notStarted ? (
        <p>{t('GAME_DETAILS-2-2', 'O relato começa com o jogo.')}</p>
      ) : (
        data(widgets.tracker, widgets.commentary)
      )}
    </>,
    data(...figures),
    data(widgets.lineUps),
    data(widgets.topLists),
    <GameStories key="stories" GameId={Id} again={stories} />,
  ]
  return (
    <div class="game-details-tabs">
      <Tabs
        tabs={contents.map((content, tab) => ({
          title: GetTabTitle(tab) || t('GAME_DETAILS-2-1', 'Ao minuto'),
          content,
        }))}
        active={active}
        onTabChange={tab => {
          setActive(tab)
          // Each goal is a piece of news.
          if (tab === contents.length - 1) stories.current()
        }}
      />
    </div>
  )
}
