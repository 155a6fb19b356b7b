import { openStore, storeState } from '../core_service/connection'
import { t } from '../runtime/texts'
import { Button } from '../widgets/Button'
import { Empty } from '../widgets/Empty'

/**
 * Says that this page can't read what the device holds. What the screens remember of it still shows below,
 * unless another window has it.
 */
export const StoreNotice = () =>
  storeState.value === 'elsewhere' ? (
    <Empty title={t('STORE-1-1', 'A aplicação está aberta noutra janela.')}>
      <Button onTap={() => openStore({ takeOver: true })}>{t('STORE-1-2', 'Continuar aqui')}</Button>
    </Empty>
  ) : (
    <Empty title={t('STORE-1-3', 'Não foi possível abrir os dados guardados neste dispositivo.')}>
      <Button onTap={() => openStore()}>{t('STORE-1-4', 'Tentar de novo')}</Button>
    </Empty>
  )
