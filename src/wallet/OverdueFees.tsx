import './OverdueFees.css'
import { t } from '../runtime/texts'
import { Button } from '../widgets/buttons/Button'
import { buyForWallet } from './buy'

/** Asks for the member's overdue fees, until the club says that they are paid. */
export const OverdueFees = () => (
  <div class="overdue-fees">
    <strong>{t('Transaccoes-1-6', 'QUOTAS DE SÓCIO EM ATRASO!')}</strong>
    <Button onTap={() => buyForWallet('/loja/socios/quotas/dados-socio')}>
      {t('VenderMercadoSecundario-1-1-26', 'REGULARIZAR')}
    </Button>
  </div>
)
