import './GameDetails.css'
import { useRef } from 'preact/hooks'
import { GamesList, Homescreen, type GameDetails as route } from '../../common/routes'
import { useSync } from '../../common/use_sync'
import { useFirst } from '../../core_service/live'
import { back, type InputsOf } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Layout } from '../../widgets/frame/Layout'
import { Pending } from '../../widgets/lists/Pending'
import { LocalSync_MatchById } from '../sync'
import { GameTabs } from './GameTabs'
import { MatchHero_New } from './MatchHero_New'
import { gameOf } from './queries'

/** One match: how it stands, and all that is told of it. */
export default function GameDetails({ ExternalGameId, FromHomepage }: InputsOf<typeof route>) {
  const refresh = useSync(async () => (await LocalSync_MatchById(ExternalGameId)).IsSucess)
  const stories = useRef(async () => {})
  const game = useFirst(gameOf(ExternalGameId))
  const TournamentId = game?.GAME_NEW.TournamentId ?? ''
  const name = game ? `${game.Home.Abbreviation} – ${game.Away.Abbreviation}` : t('MATCH_CENTER-2-10', 'Jogo')
  return (
    <Layout
      heading={name}
      onBack={() => (FromHomepage ? back(Homescreen) : back(GamesList, { TournamentId }))}
      onPullToRefresh={() => Promise.all([refresh.again(), stories.current()])}
    >
      {game ? (
        <>
          <MatchHero_New game={game} tournament={game.TOURNAMENT_NEW.Name} />
          <GameTabs key={ExternalGameId} game={game.GAME_NEW} stories={stories} />
        </>
      ) : (
        <Pending refresh={refresh} height={120} />
      )}
    </Layout>
  )
}
