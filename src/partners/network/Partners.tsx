import './Partners.css'
import { Homescreen, PartnersSearchResults, Partners as route } from '../../common/routes'
import { useNoted } from '../../common/use_noted'
import { useSync } from '../../common/use_sync'
import { useFirst, useLive } from '../../core_service/live'
import { select, sql } from '../../core_service/query'
import { PARTNERNUMBER } from '../../core_service/tables'
import { guarded } from '../../runtime/errors'
import { back, go, type InputsOf } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Layout } from '../../widgets/frame/Layout'
import { Incomplete } from '../../widgets/lists/NotLoaded'
import { Pending } from '../../widgets/lists/Pending'
import { Icon } from '../../widgets/pictures/Icon'
import { Picture } from '../../widgets/pictures/Picture'
import { RefreshPartners, SyncPartner } from '../units'
import { ZoltenAreas } from '../ZoltenAreas'
import { ZoltenMessages } from '../ZoltenMessages'
import { keepSigns } from './keep_signs'
import { PartnerTiles } from './PartnerTile'
import { countIn, highlightedIn } from './queries'
import { SelectCategory } from './SelectCategory'

/** How large the network is, in the club's words. */
function PartnerNumbers() {
  const cards = useLive(select(PARTNERNUMBER, sql`order by ${PARTNERNUMBER.Index}`))
  return (
    <div class="partners-numbers">
      {cards.rows.map(({ Id, Title, OfflineURI }) => (
        <figure key={Id}>
          <Picture address={OfflineURI} />
          <figcaption class="heading">{Title}</figcaption>
        </figure>
      ))}
    </div>
  )
}

async function refreshAll(isWanted: boolean): Promise<boolean> {
  const isComplete = await (isWanted ? RefreshPartners() : SyncPartner())
  if (isComplete) guarded('Partner.keepSigns', undefined, keepSigns)
  return isComplete
}

/** The partners that the club recommends, and the way to all others. */
export default function Partners({ isFromHome }: InputsOf<typeof route>) {
  const refresh = useSync(refreshAll)
  const [SelectedCategory, choose] = useNoted('category', '')
  const highlighted = useLive(highlightedIn(SelectedCategory))
  const count = useFirst(countIn(SelectedCategory))?.Partners ?? 0
  return (
    <Layout heading={t('Zolten-1-3-1', 'Parceiros')} onBack={() => back(Homescreen)} onPullToRefresh={refresh.again}>
      <ZoltenAreas current={route} />
      <ZoltenMessages isScreenThere={count > 0} hasCard isWanted={isFromHome} />
      {count > 0 && (
        <>
          <button
            type="button"
            class="partners-search"
            onClick={() => go(PartnersSearchResults, { CategoryExtId: SelectedCategory })}
          >
            <Icon name="search" />
            {t('PARTNERS-1-1', 'Procurar em {count} parceiros', { count })}
          </button>
          <SelectCategory selected={SelectedCategory} onSelect={choose} />
          <PartnerTiles rows={highlighted.rows} />
          <PartnerNumbers />
        </>
      )}
      {count > 0 && refresh.hasFailed && <Incomplete onAgain={refresh.again} />}
      {count === 0 && <Pending refresh={refresh} height={180} />}
    </Layout>
  )
}
