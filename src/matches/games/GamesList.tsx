import { useRef, useState } from 'preact/hooks'
import { isOnline } from '../../common/connectivity'
import { presentTime } from '../../common/present_time'
import { GamesList as route } from '../../common/routes'
import { ourLeague } from '../../common/settings'
import { useSync } from '../../common/use_sync'
import { stateOfAll, useLive } from '../../core_service/live'
import { remembered } from '../../core_service/query'
import type { LASTESTRec } from '../../core_service/tables'
import { dayText } from '../../runtime/dates'
import { go, type InputsOf } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Layout } from '../../widgets/frame/Layout'
import { NotLoaded } from '../../widgets/lists/NotLoaded'
import { Placeholder } from '../../widgets/lists/Placeholder'
import { listedLatest } from '../match_state'
import { openingMatch } from '../opening_match'
import { GetClosestGame_New, latestMatches } from '../queries'
import { LocalSync_Tournaments } from '../sync'
import { tournaments } from './queries'
import { TournamentGames } from './TournamentGames'
import { TournamentNames } from './TournamentNames'

/** The tournament of today's match. Its matches may not be on the device yet. */
function tournamentOfToday(rows: readonly LASTESTRec[]): string {
  const now = presentTime()
  const match = rows[openingMatch(rows.map(listedLatest), now)]
  return isOnline.value && match && dayText(match.ScheduleTo) === dayText(now) ? match.TournamentExtId : ''
}

/** The place of the match on top and of those below it. */
const Outline = () => (
  <>
    <Placeholder height={230} />
    <Placeholder rows={4} height={80} />
  </>
)

/** The matches of one tournament; the others lie beside it. */
export default function GamesList({ TournamentId }: InputsOf<typeof route>) {
  const refresh = useSync(LocalSync_Tournaments)
  const games = useRef(async () => {})
  const list = useLive(tournaments)
  const latest = useLive(latestMatches)
  const closest = useLive(remembered('closest-game', GetClosestGame_New()))
  // What arrives while a person reads leads to no other tournament.
  const [first, settle] = useState('')
  const isKnown = stateOfAll(list, latest, closest) !== 'waiting'
  // Before any match is there, the league: which tournament stands first is a matter of language.
  const wishes = [tournamentOfToday(latest.rows), closest.rows[0]?.TournamentId, ourLeague]
  const wished = wishes.find(wish => list.rows.some(({ Id }) => Id === wish))
  const nearest = isKnown ? (wished ?? list.rows[0]?.Id) : ''
  if (!first && nearest) settle(nearest)
  const current = TournamentId || first
  const [isThere, setThere] = useState(false)

  return (
    <Layout
      heading={t('MENU-1-5', 'Jogos')}
      onPullToRefresh={() => Promise.all([refresh.again(), games.current()])}
      names={
        list.rows.length > 0 && (
          <TournamentNames
            tournaments={list.rows}
            current={current}
            onChoose={(Id, transition) => go(route, { TournamentId: Id }, { transition })}
          />
        )
      }
    >
      {current && <TournamentGames key={current} TournamentId={current} again={games} onThere={() => setThere(true)} />}
      {!current && refresh.isOver ? <NotLoaded onAgain={refresh.again} /> : !isThere && <Outline />}
    </Layout>
  )
}
