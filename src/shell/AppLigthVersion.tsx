import './Bare.css'
import { Wallet } from '../common/routes'
import { go } from '../runtime/router'
import { t } from '../runtime/texts'
import { Button } from '../widgets/buttons/Button'
import { Crest } from '../widgets/pictures/Crest'

/** The app on match day, at the stadium: one way, to the wallet. */
export default function AppLigthVersion() {
  return (
    <main class="bare on-red">
      <Crest height={68} />
      <h1>{t('LIGHT-1-1', 'Estás no estádio')}</h1>
      <p>{t('LIGHT-1-2', 'Tens aqui tudo o que é preciso para entrar.')}</p>
      <Button kind="onRed" onTap={() => go(Wallet)}>
        {t('LIGHT-1-3', 'Abrir a carteira')}
      </Button>
    </main>
  )
}
