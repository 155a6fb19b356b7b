import './Campaigns.css'
import { DiscountDetail, Homescreen, Campaigns as route } from '../../common/routes'
import { useSync } from '../../common/use_sync'
import { useLive } from '../../core_service/live'
import type { CAMPAIGNRec } from '../../core_service/tables'
import { back, go } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Empty } from '../../widgets/Empty'
import { Expandable } from '../../widgets/Expandable'
import { Layout } from '../../widgets/Layout'
import { NotLoaded } from '../../widgets/NotLoaded'
import { Picture } from '../../widgets/Picture'
import { Placeholder } from '../../widgets/Placeholder'
import { Row } from '../../widgets/Row'
import { TermsAndConditions } from '../../widgets/TermsAndConditions'
import { ZoltenAreas } from '../ZoltenAreas'
import { campaigns, discountsOf } from './queries'
import { LoadCampaign } from './sync'

/** A campaign with what it grants and under which terms. */
function SpotlightDiscountCampaign({ campaign }: { readonly campaign: CAMPAIGNRec }) {
  const { Id, Name, Title, OfflineURI, TermsAndConditionId } = campaign
  return (
    <section class="campaign">
      <Picture address={OfflineURI} ratio={1 / 0.48} />
      <h2>{Name}</h2>
      <p>{Title}</p>
      <div>
        {useLive(discountsOf(Id)).rows.map(({ DISCOUNT, PARTNER }) => (
          <Row
            key={DISCOUNT.Id}
            title={PARTNER.Name}
            detail={DISCOUNT.Description}
            end={DISCOUNT.Value}
            onTap={() => go(DiscountDetail, { DiscountId: DISCOUNT.ExternalId })}
          />
        ))}
      </div>
      {TermsAndConditionId !== 0 && (
        <Expandable heading={t('PARTNERS-4-1', 'Condições')}>
          <TermsAndConditions MessageId={TermsAndConditionId} />
        </Expandable>
      )}
    </section>
  )
}

/** What the club and its partners grant together for a time. */
export default function Campaigns() {
  const load = useSync(LoadCampaign)
  const { rows } = useLive(campaigns)
  const nothing = load.hasFailed ? (
    <NotLoaded onAgain={load.again} />
  ) : (
    <Empty title={t('PARTNERS-4-3', 'Agora não há campanhas')} />
  )
  return (
    <Layout heading={t('Zolten-1-3-2', 'Campanhas')} onBack={() => back(Homescreen)} onPullToRefresh={load.again}>
      <ZoltenAreas current={route} />
      {rows.map(campaign => (
        <SpotlightDiscountCampaign key={campaign.Id} campaign={campaign} />
      ))}
      {rows.length === 0 && (load.isOver ? nothing : <Placeholder rows={2} height={168} />)}
    </Layout>
  )
}
