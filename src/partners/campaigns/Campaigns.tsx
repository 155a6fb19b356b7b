import './Campaigns.css'
import { useToday } from '../../common/present_time'
import { DiscountDetail, Homescreen, Campaigns as route } from '../../common/routes'
import { useSync } from '../../common/use_sync'
import { stateOfAll, useLive } from '../../core_service/live'
import type { CAMPAIGNRec } from '../../core_service/tables'
import { hasEnded } from '../../runtime/dates'
import { back, go } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Layout } from '../../widgets/frame/Layout'
import { Expandable } from '../../widgets/lists/Expandable'
import { List } from '../../widgets/lists/List'
import { Row } from '../../widgets/lists/Row'
import { Picture } from '../../widgets/pictures/Picture'
import { TermsAndConditions } from '../../widgets/texts/TermsAndConditions'
import { ZoltenAreas } from '../ZoltenAreas'
import { campaigns, type Granted, granted } from './queries'
import { LoadCampaign } from './sync'
import { periodText } from './wording'

interface SpotlightProps {
  readonly campaign: CAMPAIGNRec
  readonly discounts: readonly Granted[]
}

/** A campaign with what it grants and under which terms. One that is over grants nothing any more. */
function SpotlightDiscountCampaign({ campaign, discounts }: SpotlightProps) {
  const { Name, Title, OfflineURI, StartAt, EndAt, TermsAndConditionId } = campaign
  const today = useToday()
  return (
    <section class="campaigns-entry">
      <Picture address={OfflineURI} ratio={1 / 0.48} />
      <h2>{Name}</h2>
      <p>{Title}</p>
      <p class="small soft">{periodText(StartAt, EndAt, today)}</p>
      <div>
        {(hasEnded(EndAt, today) ? [] : discounts).map(({ DISCOUNT, PARTNER }) => (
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
  const found = useLive(campaigns)
  const discounts = useLive(granted)
  // Together, or a campaign would move away when what the one above it grants arrives.
  const list = { state: stateOfAll(found, discounts), rows: found.rows }
  return (
    <Layout heading={t('Zolten-1-3-2', 'Campanhas')} onBack={() => back(Homescreen)} onPullToRefresh={load.again}>
      <ZoltenAreas current={route} />
      <List of={list} refresh={load} empty={t('PARTNERS-4-3', 'Agora não há campanhas')} height={168}>
        {campaign => (
          <SpotlightDiscountCampaign
            key={campaign.Id}
            campaign={campaign}
            discounts={discounts.rows.filter(({ DISCOUNT }) => DISCOUNT.CampaignId === campaign.Id)}
          />
        )}
      </List>
    </Layout>
  )
}
