import './DiscountDetail.css'
import { useEffect } from 'preact/hooks'
import { useToday } from '../../common/present_time'
import { Campaigns, PartnerDetail, type DiscountDetail as route } from '../../common/routes'
import { useSync } from '../../common/use_sync'
import { useLive } from '../../core_service/live'
import { back, go, type InputsOf } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Layout } from '../../widgets/frame/Layout'
import { Empty } from '../../widgets/lists/Empty'
import { Expandable } from '../../widgets/lists/Expandable'
import { Pending } from '../../widgets/lists/Pending'
import { Row } from '../../widgets/lists/Row'
import { Picture } from '../../widgets/pictures/Picture'
import { TermsAndConditions } from '../../widgets/texts/TermsAndConditions'
import { discountBy } from './queries'
import { LoadCampaign } from './sync'
import { periodText } from './wording'

/** On a low screen the picture gives way: what the person came for stands below it. */
function useScrollBottom(isThere: boolean): void {
  useEffect(() => {
    if (!isThere) return
    const timer = setTimeout(() => scrollTo({ top: document.body.scrollHeight, behavior: 'smooth' }), 100)
    return () => clearTimeout(timer)
  }, [isThere])
}

/** One discount of a campaign, with its terms and those of the campaign. */
export default function DiscountDetail({ DiscountId }: InputsOf<typeof route>) {
  // A change of language has removed it, or a link leads to one that this phone doesn't know.
  const load = useSync(LoadCampaign)
  const { state, rows } = useLive(discountBy(DiscountId))
  const [found] = rows
  const today = useToday()
  useScrollBottom(found !== undefined)
  return (
    <Layout heading={found?.CAMPAIGN.Name ?? ''} onBack={() => back(Campaigns)}>
      {!found &&
        state === 'ready' &&
        (load.isOver && !load.hasFailed ? (
          <Empty title={t('PARTNERS-4-2', 'Este desconto já não existe')} />
        ) : (
          <Pending refresh={load} height={168} />
        ))}
      {found && (
        <>
          <Picture address={found.PARTNER.Thumbnail} ratio={1 / 0.48} />
          <p class="discount-detail-value">{found.DISCOUNT.Value}</p>
          <p>{found.DISCOUNT.Description}</p>
          <p class="small soft">{periodText(found.CAMPAIGN.StartAt, found.CAMPAIGN.EndAt, today)}</p>
          <Row
            title={found.PARTNER.Name}
            detail={found.DISCOUNTTYPE.Name}
            onTap={() => go(PartnerDetail, { PartnerExtId: found.PARTNER.ExternalId })}
          />
          <Expandable heading={t('PARTNERS-4-1', 'Condições')}>
            <TermsAndConditions MessageId={found.DISCOUNT.TermsAndConditionId} />
            <TermsAndConditions MessageId={found.CAMPAIGN.TermsAndConditionId} />
          </Expandable>
        </>
      )}
    </Layout>
  )
}
