import './Bare.css'
import { Wallet } from '../common/routes'
import { go } from '../runtime/router'
import { t } from '../runtime/texts'
import { Button } from '../widgets/Button'
import { Crest } from '../widgets/Crest'

/** The app on match day, at the stadium: one way, to the wallet. */
export default function AppLigthVersion() {
  return (
    <main class="bare">
      <Crest height={68} />
      <h1>{t('LIGHT-1-1', 'Está no estádio')}</h1>
      <p>{t('LIGHT-1-2', 'Tem aqui tudo o que precisa para entrar.')}</p>
      <Button onTap={() => go(Wallet)}>{t('LIGHT-1-3', 'Abrir a carteira')}</Button>
    </main>
  )
}
