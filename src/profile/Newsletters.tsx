import './Newsletters.css'
import { useState } from 'preact/hooks'
import { isOnline } from '../common/connectivity'
import { tellWhy } from '../common/ending'
import { Settings } from '../common/routes'
import { useSync } from '../common/use_sync'
import { allRead, useLive } from '../core_service/live'
import type { NEWSLETTERRec } from '../core_service/tables'
import { back } from '../runtime/router'
import { t } from '../runtime/texts'
import { Switch } from '../widgets/fields/Switch'
import { Layout } from '../widgets/frame/Layout'
import { Pending } from '../widgets/lists/Pending'
import { LoadNewsletter, PostNewsletter } from './newsletter_choice'
import { newsletters } from './queries'

/** Which of the club's newsletters the member receives. They show only as the club has just told them. */
export default function Newsletters() {
  const stored = useLive(newsletters)
  const [isUpdated, setUpdated] = useState(false)
  const refresh = useSync(async () => {
    const length = await LoadNewsletter()
    setUpdated(before => before || length > 0)
    return length > 0
  })
  /** The choices that are on their way to the club. */
  const [sent, setSent] = useState<readonly NEWSLETTERRec[]>()
  const rows = sent ?? stored.rows
  const all = rows.map(({ Key }) => Key)
  const acceptsMarketing = rows.some(({ IsSubscribed }) => IsSubscribed)
  const isFixed = !isOnline.value || sent !== undefined

  async function choose(IsSubscribed: boolean, Keys: readonly string[], Name = ''): Promise<void> {
    setSent(rows.map(row => (Keys.includes(row.Key) ? { ...row, IsSubscribed } : row)))
    tellWhy(await PostNewsletter({ Keys, Name, IsSubscribed }))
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
            onChange={isOn => choose(isOn, all)}
          />
          <div class="newsletters-each stack">
            {rows.map(({ Id, Key, Value, IsSubscribed }) => (
              <Switch
                key={Id}
                label={`> ${Value}`}
                on={IsSubscribed}
                disabled={isFixed}
                onChange={isOn => choose(isOn, [Key], Value)}
              />
            ))}
          </div>
        </>
      ) : (
        <Pending refresh={refresh} rows={5} />
      )}
    </Layout>
  )
}
