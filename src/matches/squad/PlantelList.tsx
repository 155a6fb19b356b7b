import './PlantelList.css'
import { Homescreen, PlantelDetails } from '../../common/routes'
import { ourTeam } from '../../common/settings'
import { useSync } from '../../common/use_sync'
import { stateOfAll, useLive } from '../../core_service/live'
import { back, go } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Layout } from '../../widgets/frame/Layout'
import { Expandable } from '../../widgets/lists/Expandable'
import { Grid } from '../../widgets/lists/Grid'
import { List } from '../../widgets/lists/List'
import { PlayersItem } from './PlayersItem'
import { squadByPosition, squadPlayers, squadPositions } from './queries'
import type { Str_PlayerInPosition } from './records'
import { PlayerLoad, refreshSquad } from './sync'

const open = ({ ExternalId, Name }: Str_PlayerInPosition) =>
  go(PlantelDetails, { PlayerId: ExternalId, TeamExtId: ourTeam, PlayerName: Name })

/** The club's players, by their positions. */
export default function PlantelList() {
  const refresh = useSync(isWanted => (isWanted ? PlayerLoad() : refreshSquad()))
  const positions = useLive(squadPositions)
  const players = useLive(squadPlayers)
  const squad = { state: stateOfAll(positions, players), rows: squadByPosition(positions.rows, players.rows) }
  return (
    <Layout heading={t('MENU-1-6', 'Plantel')} onBack={() => back(Homescreen)} onPullToRefresh={refresh.again}>
      <div class="plantel-list">
        <List of={squad} refresh={refresh} height={180} empty={t('CONTENT-1-1', 'Sem conteúdo disponível')}>
          {({ PositionExtId, PositionName, PlayerInPositionList }) => (
            <Expandable key={PositionExtId} heading={PositionName} isOpen>
              <Grid narrowest={80}>
                {PlayerInPositionList.map(player => (
                  <PlayersItem key={player.ExternalId} player={player} onTap={() => open(player)} />
                ))}
              </Grid>
            </Expandable>
          )}
        </List>
      </div>
    </Layout>
  )
}
