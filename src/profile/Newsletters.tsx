import { useState } from 'preact/hooks'
import { member } from '../common/account/member_row'
import { isOnline } from '../common/connectivity'
import { Settings } from '../common/routes'
import { useSync } from '../common/use_sync'
import { allRead, useFirst, useLive } from '../core_service/live'
import type { NEWSLETTERRec } from '../core_service/tables'
import { tell } from '../runtime/messages'
import { back } from '../runtime/router'
import { t } from '../runtime/texts'
import { Switch } from '../widgets/fields/Switch'
import { Layout } from '../widgets/frame/Layout'
import { Pending } from '../widgets/lists/Pending'
import { LoadNewsletter, PostNewsletter } from './newsletter_choice'
import { newsletters } from './queries'

/** Which of the club's newsletters the member receives. They show only as the club has just told them. */
export default function Newsletters() {
  const ExternalId = useFirst(member)?.ExternalId
  const stored = useLive(newsletters)
  const [isUpdated, setUpdated] = useState(false)
  const refresh = useSync(async () => {
    const length = await LoadNewsletter()
    setUpdated(before => before || length > 0)
  })
  /** The choices that are on their way to the club. */
  const [sent, setSent] = useState<readonly NEWSLETTERRec[]>()
  const rows = sent ?? stored.rows
  const acceptsMarketing = rows.some(({ IsSubscribed }) => IsSubscribed)
  const isFixed = !isOnline.value || sent !== undefined || !ExternalId

  async function choose(LocalNewsletters: readonly NEWSLETTERRec[]): Promise<void> {
    setSent(LocalNewsletters)
    const AcceptsMarketing = LocalNewsletters.some(({ IsSubscribed }) => IsSubscribed)
    const isTaken = await PostNewsletter({ LocalNewsletters, Userid: ExternalId ?? '', AcceptsMarketing })
    if (!isTaken) tell(t('NEWSLETTER-1-2', 'O clube não guardou a tua escolha. Tenta de novo.'), 'error')
    // The switch stands in its new place by then, and doesn't jump back and forth.
    await allRead()
    setSent(undefined)
  }

  return (
    <Layout heading={t('PROFILE-3-1', 'Newsletters')} onBack={() => back(Settings)}>
      {isUpdated ? (
        <>
          <Switch
            label={t('NEWSLETTER-1-1', 'Aceito receber notícias do clube por email')}
            on={acceptsMarketing}
            disabled={isFixed}
            onChange={IsSubscribed => choose(rows.map(row => ({ ...row, IsSubscribed })))}
          />
          {rows.map(({ Id, Value, IsSubscribed }) => (
            <Switch
              key={Id}
              label={`> ${Value}`}
              on={IsSubscribed}
              disabled={isFixed}
              onChange={isOn => choose(rows.map(row => (row.Id === Id ? { ...row, IsSubscribed: isOn } : row)))}
            />
          ))}
        </>
      ) : (
        <Pending refresh={refresh} rows={5} />
      )}
    </Layout>
  )
}
