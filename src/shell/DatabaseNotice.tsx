import { databaseState, openDatabase } from '../core_service/connection'
import { t } from '../runtime/texts'
import { Button } from '../widgets/Button'
import { Empty } from '../widgets/Empty'

/**
 * Says that this page can't read what the device holds. What the screens remember of it still shows below,
 * unless another window has it.
 */
export const DatabaseNotice = () =>
  databaseState.value === 'elsewhere' ? (
    <Empty title={t('DATABASE-1-1', 'A aplicação está aberta noutra janela.')}>
      <Button onTap={() => openDatabase({ takeOver: true })}>{t('DATABASE-1-2', 'Continuar aqui')}</Button>
    </Empty>
  ) : (
    <Empty title={t('DATABASE-1-3', 'Não foi possível abrir os dados guardados neste dispositivo.')}>
      <Button onTap={() => openDatabase()}>{t('DATABASE-1-4', 'Tentar de novo')}</Button>
    </Empty>
  )
