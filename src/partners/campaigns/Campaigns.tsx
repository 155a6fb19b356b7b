import './Campaigns.css'
import { DiscountDetail, Homescreen, Campaigns as route } from '../../common/routes'
import { useSync } from '../../common/use_sync'
import { useLive } from '../../core_service/live'
import type { CAMPAIGNRec } from '../../core_service/tables'
import { back, go } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Layout } from '../../widgets/frame/Layout'
import { Empty } from '../../widgets/lists/Empty'
import { Expandable } from '../../widgets/lists/Expandable'
import { NotLoaded } from '../../widgets/lists/NotLoaded'
import { Placeholder } from '../../widgets/lists/Placeholder'
import { Row } from '../../widgets/lists/Row'
import { Picture } from '../../widgets/pictures/Picture'
import { TermsAndConditions } from '../../widgets/texts/TermsAndConditions'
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
