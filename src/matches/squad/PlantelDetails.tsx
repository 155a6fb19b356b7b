import './PlantelDetails.css'
import { FormatPlayerName } from '../../common/formats'
import { PlantelList, type PlantelDetails as route } from '../../common/routes'
import { useFirst } from '../../core_service/live'
import { back, type InputsOf } from '../../runtime/router'
import { Layout } from '../../widgets/frame/Layout'
import { PrintedShirt } from '../../widgets/pictures/PrintedShirt'
import { SportsData } from '../sports_data/SportsData'
import { playerInfo } from '../sports_data/widgets'
import { nameSeparator } from './names'
import { positionOf } from './positions'
import { playerOf } from './queries'

/** One player: what the phone knows, and below it what the provider of sports data tells. */
export default function PlantelDetails({ PlayerId, TeamExtId, PlayerName }: InputsOf<typeof route>) {
  const found = useFirst(playerOf(PlayerId))
  return (
    <Layout heading={FormatPlayerName(PlayerName, nameSeparator)} onBack={() => back(PlantelList)}>
      {found && (
        <div class="plantel-details">
          <PrintedShirt address={found.BINARY.OriginURL} number={String(found.PLAYER.JerseyNumber || '')} />
          <p class="plantel-details-position">{positionOf(found.PLAYER)}</p>
        </div>
      )}
      <SportsData
        widgets={[playerInfo]}
        about={{ playerId: PlayerId, teamUid: TeamExtId.replace('sr:competitor:', '') }}
      />
    </Layout>
  )
}
