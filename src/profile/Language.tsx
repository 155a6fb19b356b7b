import { useState } from 'preact/hooks'
import { CheckOnline, tellOffline } from '../common/connectivity'
import { languages } from '../common/language'
import { Homescreen, Settings } from '../common/routes'
import { isSignedIn } from '../common/sign_in'
import { untilDrawn } from '../common/until_drawn'
import { goOnFrom } from '../runtime/focus'
import { back, markScreen } from '../runtime/router'
import { locale, t } from '../runtime/texts'
import { Layout } from '../widgets/frame/Layout'
import { Placeholder } from '../widgets/lists/Placeholder'
import { Row } from '../widgets/lists/Row'
import { Icon } from '../widgets/pictures/Icon'
import { changeLanguage } from './change_language'

export default function Language() {
  const [isLoading, setLoading] = useState(false)

  async function choose(code: string): Promise<void> {
    // What the app holds in the old language would be gone, with nothing to take its place.
    if (!CheckOnline()) return tellOffline()
    const isStillHere = markScreen()
    setLoading(true)
    if (!(await changeLanguage(code))) tellOffline()
    setLoading(false)
    // What was tapped has gone; the screen's name tells the new language.
    await untilDrawn()
    if (isStillHere()) goOnFrom()
  }

  return (
    <Layout heading={t('MENU-1-15', 'Perfil')} onBack={() => back(isSignedIn.value ? Settings : Homescreen)}>
      <h2>{t('PROFILE-1-6-8', 'Idioma')}</h2>
      {isLoading ? (
        <Placeholder rows={3} />
      ) : (
        <div class="list">
          {Object.entries(languages).map(([code, name]) =>
            code === locale.value ? (
              <Row key={code} title={name} detail={t('LANGUAGE-1-1', 'Em uso')} end={<Icon name="check" />} />
            ) : (
              <Row key={code} title={name} onTap={() => choose(code)} />
            ),
          )}
        </div>
      )}
    </Layout>
  )
}
