import './Notification.css'
import { useState } from 'preact/hooks'
import { isOnline } from '../common/connectivity'
import { returned } from '../common/present_time'
import { Login, Notification as route, Settings } from '../common/routes'
import { isSignedIn } from '../common/sign_in'
import { useSync } from '../common/use_sync'
import { allRead, useFirst, useLive } from '../core_service/live'
import { select, sql } from '../core_service/query'
import { NOTIFICATION, SETTING } from '../core_service/tables'
import { type PushPermission, push } from '../phone/push'
import { tell } from '../runtime/messages'
import { addressOf, back, go, place } from '../runtime/router'
import { t } from '../runtime/texts'
import { Button } from '../widgets/buttons/Button'
import { Switch } from '../widgets/fields/Switch'
import { Layout } from '../widgets/frame/Layout'
import { Empty } from '../widgets/lists/Empty'
import { List } from '../widgets/lists/List'
import { Notification_UpdateDataBase, rings, SetAllTags, SetTag } from './notifications'

const allTopics = select(NOTIFICATION, sql`order by ${NOTIFICATION.Order} limit 50`)

/** Why no notification can come to this phone, and what to do about it. */
function Obstacle({ permission }: { readonly permission: PushPermission }) {
  if (!isSignedIn.value) {
    return (
      <Empty title={t('NOTIFICATION-2-1', 'Entra para escolheres o que queres saber.')}>
        <Button onTap={() => go(Login, { ReturnTo: addressOf(place(route)) })}>{t('MENU-4-2', 'Entrar')}</Button>
      </Empty>
    )
  }
  const texts = {
    denied: t(
      'NOTIFICATION-2-2',
      'O telemóvel não deixa o Quelmar avisar-te. Abre as definições do telemóvel ou do navegador, procura o Quelmar e permite as notificações.',
    ),
    missing: t(
      'NOTIFICATION-2-3',
      'Este navegador não recebe notificações. Num iPhone, adiciona primeiro o Quelmar ao ecrã principal: toca em Partilhar e em “Adicionar ao ecrã principal”.',
    ),
    default: '',
    granted: '',
  }
  const text = texts[permission]
  return text ? <p role="status">{text}</p> : null
}

/** Which topics the phone may ring for. */
export default function Notification() {
  const setting = useFirst(select(SETTING, sql`limit 1`))
  const topics = useLive(allTopics)
  /** The switch that is on its way to the club, in its new place: a topic's key, or "all". */
  const [moved, setMoved] = useState<{ readonly what: number | 'all'; readonly isOn: boolean }>()
  const refresh = useSync(Notification_UpdateDataBase)
  // The person may have been in the phone's settings.
  returned.value
  const isRinging = rings(setting ?? { SendNotification: true })

  async function move(what: number | 'all', isOn: boolean, change: () => Promise<string>): Promise<void> {
    if (moved) return
    setMoved({ what, isOn })
    const why = await change()
    // The switch stands in its new place by then, and doesn't jump back and forth.
    await allRead()
    setMoved(undefined)
    if (why) tell(why)
  }

  const permission = push.permission()
  const isRefused = permission === 'denied' || permission === 'missing'
  const isFixed = !isOnline.value || !isSignedIn.value || isRefused || moved !== undefined
  const isAllOn = moved?.what === 'all' ? moved.isOn : isRinging
  return (
    <Layout heading={t('NOTIFICATION-1-1', 'Notificações')} onBack={() => back(Settings)}>
      <Obstacle permission={permission} />
      <Switch
        label={`${isRinging ? t('NOTIFICATION-1-5', 'Desactivar') : t('NOTIFICATION-1-6', 'Activar')} ${t('NOTIFICATION-1-7', 'Tudo')}`}
        on={isAllOn}
        disabled={isFixed}
        onChange={isOn => move('all', isOn, () => SetAllTags(isOn))}
      />
      <List of={topics} refresh={refresh} empty={t('NOTIFICATION-1-2', 'Ainda não há temas para escolher.')}>
        {topic => (
          <div key={topic.Id}>
            {topic.ShowTitle && <h2 class="notification-section">{topic.SectionName}</h2>}
            <Switch
              label={topic.Name}
              on={moved?.what === topic.Id ? moved.isOn : isRinging && topic.IsSelected}
              disabled={isFixed}
              onChange={isOn => move(topic.Id, isOn, () => SetTag(topic, isOn))}
            />
          </div>
        )}
      </List>
    </Layout>
  )
}
