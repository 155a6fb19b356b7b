import './AboutApp.css'
import { useEffect, useState } from 'preact/hooks'
import { ReturnURL } from '../common/addresses'
import { useSync } from '../common/use_sync'
import { CheckAppVersion } from '../common/version'
import { useLive } from '../core_service/live'
import { device } from '../phone/device'
import { dateTimeText, isNullDate } from '../runtime/dates'
import { guarded } from '../runtime/errors'
import { t } from '../runtime/texts'
import { List } from '../widgets/lists/List'
import { Row } from '../widgets/lists/Row'
import { Icon } from '../widgets/pictures/Icon'
import { debugReport } from './queries'

const tapsForReport = 5

/** Which of the club's servers the app speaks with. */
async function environment(): Promise<string> {
  const { IsProd, IsStg } = await ReturnURL()
  if (IsProd) return t('SETTINGS-4-4', 'Servidor do clube')
  return IsStg ? t('SETTINGS-4-5', 'Servidor de ensaio') : t('SETTINGS-4-6', 'Servidor de desenvolvimento')
}

/** What the app has noted of its failures on this device, and where it runs. */
function DebugReport({ Debug }: { readonly Debug: boolean }) {
  const report = useLive(debugReport)
  const [ambient, setAmbient] = useState('')
  useSync(() =>
    guarded('AboutApp.environment', false, async () => {
      setAmbient(await environment())
      return true
    }),
  )
  return (
    <>
      <p class="about-app">
        {ambient} {Debug && '(debug)'}
      </p>
      <List of={report} empty={t('SETTINGS-4-3', 'Sem erros registados')}>
        {({ ERRORMESSAGE, JAVASCRIPT: { Id, Action, Instante, Success } }) => (
          <Row
            key={`${ERRORMESSAGE.Id} ${Id}`}
            title={Action}
            detail={
              <>
                {!isNullDate(Instante) && dateTimeText(Instante)}
                <br />
                {ERRORMESSAGE.Error}
              </>
            }
            end={Success ? <Icon name="check" /> : undefined}
          />
        )}
      </List>
    </>
  )
}

/** Which app this is, and on which phone. Five taps show what has gone wrong in it. */
export function AboutApp() {
  const [version, setVersion] = useState({ Version: '', Build: '', Debug: false })
  const [id, setId] = useState('')
  const [taps, setTaps] = useState(0)
  useEffect(() => {
    CheckAppVersion().then(setVersion)
    device.id().then(setId)
  }, [])
  const { Version, Build, Debug } = version
  return (
    <>
      <button type="button" class="about-app" onClick={() => setTaps(taps + 1)}>
        {Version
          ? t('SETTINGS-4-1', 'Versão {version} ({build})', { version: Version, build: Build })
          : t('SETTINGS-4-2', 'Versão para o navegador')}
        <span>{device.system()}</span>
        <span>{device.description()}</span>
        <span>{id}</span>
      </button>
      {taps >= tapsForReport && <DebugReport Debug={Debug} />}
    </>
  )
}
