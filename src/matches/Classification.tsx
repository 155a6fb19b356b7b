import { Homescreen } from '../common/routes'
import { ourLeague } from '../common/settings'
import { useLive } from '../core_service/live'
import { select, sql } from '../core_service/query'
import { GAME } from '../core_service/tables'
import { back } from '../runtime/router'
import { t } from '../runtime/texts'
import { Layout } from '../widgets/frame/Layout'
import { SportsData } from './sports_data/SportsData'
import { leagueTable } from './sports_data/widgets'

/** The provider's script is told a match of the season; any will do. */
const anyMatch = select(GAME, sql`where ${GAME.ExternalId} like 'sr%' order by ${GAME.ExternalId} limit 1`)

/** The table of the league. */
export default function Classification() {
  const { state, rows } = useLive(anyMatch)
  const marker = rows[0]?.ExternalId.split(':').at(-1) ?? ''
  return (
    <Layout heading={t('MENU-1-11', 'Classificação')} onBack={() => back(Homescreen)}>
      {state !== 'waiting' && (
        <SportsData
          widgets={[leagueTable]}
          about={{ tournamentId: ourLeague.replace('sr:tournament:', '') }}
          marker={marker}
        />
      )}
    </Layout>
  )
}
