import './Bare.css'
import { appStore } from '../phone/app_store'
import { t } from '../runtime/texts'
import { Button } from '../widgets/buttons/Button'
import { Crest } from '../widgets/pictures/Crest'
import { Plate } from '../widgets/surfaces/Plate'

/** Stands in the app's place when the installed version is older than the server accepts. */
export default function AppVersionCheck() {
  return (
    <main class="bare">
      <Crest height={68} />
      <Plate>{t('VERSION-1-4', 'Atualização obrigatória')}</Plate>
      <h1>{t('VERSION-1-1', 'Há uma versão nova da aplicação')}</h1>
      <p>{t('VERSION-1-2', 'Esta versão já não funciona. Atualiza para continuar.')}</p>
      <Button onTap={appStore.open}>{t('VERSION-1-3', 'Atualizar')}</Button>
    </main>
  )
}
