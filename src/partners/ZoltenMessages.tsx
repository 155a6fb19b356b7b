import './ZoltenMessages.css'
import { useEffect, useRef, useState } from 'preact/hooks'
import { CheckOnline, isOnline } from '../common/connectivity'
import { useSync } from '../common/use_sync'
import { change, first } from '../core_service/database'
import { useLive } from '../core_service/live'
import { select, sql } from '../core_service/query'
import { POP, SETTING } from '../core_service/tables'
import { guarded } from '../runtime/errors'
import { markTap } from '../runtime/focus'
import { t } from '../runtime/texts'
import { lazily } from '../widgets/lazily'
import { Icon } from '../widgets/pictures/Icon'

const ZoltenPopup = lazily(async () => (await import('./ZoltenPopup')).ZoltenPopup)

/** Brings the messages to a device that has none yet; afterwards they come whenever the app is returned to. */
const loadFirstMessages = () =>
  guarded('Homescreen.AfterFetch_PopupOn', false, async () => {
    const hasMessages = (await first(POP)).Id !== 0
    if (!hasMessages && CheckOnline()) await (await import('./pop_messages')).LoadPopMessage()
    return true
  })

/** Whoever has had the screen for longer, in milliseconds, has begun to read: nothing opens over that by itself. */
const arriving = 10_000

interface ZoltenMessagesProps {
  /** The screen stands: until then the messages don't open by themselves. */
  readonly isScreenThere: boolean

  /** Among the partners everybody has. */
  readonly hasCard?: boolean
  /** Opens the messages even if they were seen before. */
  readonly isWanted?: boolean
}

/** The loyalty programme introduces itself once; a link brings it back. Both need a connection. */
export function ZoltenMessages({ isScreenThere, hasCard = false, isWanted = false }: ZoltenMessagesProps) {
  const settings = useLive(select(SETTING, sql`limit 1`))
  const messages = useLive(select(POP, sql`limit 1`))
  const [isOpen, choose] = useState<boolean | undefined>(isWanted || undefined)
  const standsSince = useRef(0)
  const [isIdle, begin] = useState(markTap)
  useSync(loadFirstMessages)

  const isFirstTime = settings.state === 'ready' && (settings.rows[0]?.ShowZolten ?? true)
  const hasMessages = messages.rows.length > 0
  useEffect(() => {
    if (!isScreenThere) return
    standsSince.current ||= Date.now()
    const isReading = scrollY > 0 || Date.now() - standsSince.current > arriving
    if (isFirstTime && hasMessages) choose(before => before ?? !isReading)
  }, [isScreenThere, isFirstTime, hasMessages])
  const close = () => {
    choose(false)
    change(SETTING, { ShowZolten: false })
  }
  return (
    <>
      <button
        type="button"
        class={`zolten-messages-link edge-to-edge${hasCard ? '' : ' zolten-messages-link-stays'}`}
        disabled={!isOnline.value}
        onClick={() => {
          begin(markTap)
          choose(true)
        }}
      >
        <Icon name="card" size={18} />
        {t('Zolten-1-1-17', 'Sabe como podes acumular saldo do cartão de Sócio')}
      </button>
      {isOpen && hasMessages && isOnline.value && <ZoltenPopup hasCard={hasCard} isIdle={isIdle} onClose={close} />}
    </>
  )
}
