import './PartnerDetail.css'
import { useState } from 'preact/hooks'
import { isOnline } from '../../common/connectivity'
import { useToday } from '../../common/present_time'
import { Partners, type PartnerDetail as route } from '../../common/routes'
import { useSync } from '../../common/use_sync'
import { useViewFocus } from '../../common/use_view_focus'
import { useFirst, useLive } from '../../core_service/live'
import { back, type InputsOf } from '../../runtime/router'
import { TriggerOfflineDataSync } from '../../runtime/sync_queue'
import { t } from '../../runtime/texts'
import { Button } from '../../widgets/buttons/Button'
import { Layout } from '../../widgets/frame/Layout'
import { Empty } from '../../widgets/lists/Empty'
import { Pending } from '../../widgets/lists/Pending'
import { Html } from '../../widgets/texts/Html'
import { periodText } from '../campaigns/wording'
import { OfflineShops } from './OfflineShops'
import { PartnerContact } from './PartnerContact'
import { PartnerShops } from './PartnerShops'
import { PartnerSign } from './PartnerSign'
import { contactsOf, discountsOf, partnerBy, shopsOf } from './queries'
import { Async_PartnerByExtId } from './sync'

/** The partner's own data at once, and all the others behind it. */
async function refresh(PartnerExtId: string): Promise<boolean> {
  const isKnown = await Async_PartnerByExtId(PartnerExtId)
  if (isKnown) TriggerOfflineDataSync('Partner', true)
  return isKnown
}

/** One partner: what it grants, where it is and how it is reached. */
export default function PartnerDetail({ PartnerExtId }: InputsOf<typeof route>) {
  const load = useSync(() => refresh(PartnerExtId))
  const partner = useFirst(partnerBy(PartnerExtId))
  const discounts = useLive(discountsOf(PartnerExtId)).rows
  const contacts = useLive(contactsOf(PartnerExtId)).rows
  const shopRows = useLive(shopsOf(PartnerExtId)).rows
  const [isShowLocation, setShowLocation] = useState(false)
  useViewFocus(isShowLocation)
  const today = useToday()

  const heading = t('Zolten-1-3-1', 'Parceiros')
  if (!partner) {
    return (
      <Layout heading={heading} onBack={() => back(Partners)}>
        {load.isOver && !load.hasFailed ? (
          <Empty title={t('PARTNERS-3-7', 'Este parceiro já não faz parte do programa')} />
        ) : (
          <Pending refresh={load} height={96} />
        )}
      </Layout>
    )
  }
  if (isShowLocation) {
    const close = () => setShowLocation(false)
    return (
      <Layout
        heading={
          <>
            {heading}
            <span class="heard">, {t('PARTNERS-3-6', 'Mapa das lojas')}</span>
          </>
        }
        onBack={close}
      >
        <PartnerShops partner={partner} rows={shopRows} onClose={close} />
      </Layout>
    )
  }
  return (
    <Layout heading={heading} onBack={() => back(Partners)} onPullToRefresh={load.again}>
      <div class="partner-detail-head">
        <PartnerSign partner={partner} />
        <h2>{partner.Name}</h2>
      </div>
      {partner.Description && <Html text={partner.Description} />}
      <div>
        {discounts.map(({ DISCOUNT }) => (
          <p key={DISCOUNT.Id} class="partner-detail-discount">
            <strong>{DISCOUNT.Value}</strong>
            {[DISCOUNT.Description, periodText(DISCOUNT.StartOn, DISCOUNT.EndOn, today)].filter(Boolean).join(' · ')}
          </p>
        ))}
      </div>
      {isOnline.value && shopRows.length > 0 && (
        <Button onTap={() => setShowLocation(true)}>
          <span class="partner-detail-where">{t('Zolten-1-3-14', 'ONDE ENCONTRAR?')}</span>
        </Button>
      )}
      {!isOnline.value && (
        <p class="partner-detail-offline">
          {t('LOADING-1-3', 'Ligação à Internet Indisponível. Aplicação em modo offline.')}
        </p>
      )}
      <div>
        {contacts.map(contact => (
          <PartnerContact key={contact.Id} {...contact} />
        ))}
      </div>
      {!isOnline.value && <OfflineShops rows={shopRows} />}
    </Layout>
  )
}
