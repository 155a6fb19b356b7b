import './OverdueFees.css'
import { openShop } from '../common/shop'
import { t } from '../runtime/texts'
import { Button } from '../widgets/buttons/Button'
import { refreshEntries } from './sync'

/** Asks for the member's overdue fees, until the club says that they are paid. */
export const OverdueFees = () => (
  <div class="overdue-fees">
    <strong>{t('Transaccoes-1-6', 'QUOTAS DE SÓCIO EM ATRASO!')}</strong>
    <Button onTap={() => openShop('/loja/socios/quotas/dados-socio', refreshEntries)}>
      {t('VenderMercadoSecundario-1-1-26', 'REGULARIZAR')}
    </Button>
  </div>
)
