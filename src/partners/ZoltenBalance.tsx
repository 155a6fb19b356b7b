import { BreakDate } from '../common/date_parts'
import type { MEMBERBALANCERec } from '../core_service/tables'
import { isNullDate } from '../runtime/dates'
import { t } from '../runtime/texts'
import { Row } from '../widgets/lists/Row'
import { FullLine } from '../widgets/texts/FullLine'
import { balanceText } from './movements/wording'

interface ZoltenBalanceProps {
  readonly balance: MEMBERBALANCERec
  /** When the member joined the club. */
  readonly AdmissionOn: Date
  /** On the card's own screen the balance is the one thing to see. */
  readonly isMovementsScreen?: boolean
  /** Nobody spends the balance before the fees are paid, so it is no news then. */
  readonly isOverdueInstalments?: boolean
}

/** What the loyalty card holds, and what it has saved the member so far. */
export function ZoltenBalance({ balance, AdmissionOn, isMovementsScreen, isOverdueInstalments }: ZoltenBalanceProps) {
  const label = t('Zolten-1-2-1', 'AINDA TENS NO CARTÃO')
  const available = balanceText(balance.AvailableBalance)
  const { Month, Year } = BreakDate(AdmissionOn)
  return (
    <>
      {!isOverdueInstalments &&
        (isMovementsScreen ? (
          <p>
            <FullLine>{available}</FullLine>
            <span class="small-strong">{label}</span>
          </p>
        ) : (
          <Row title={<span class="small-strong">{label}</span>} end={available} />
        ))}
      <Row
        title={t('ZOLTEN-2-1', 'Já poupaste')}
        detail={!isNullDate(AdmissionOn) && `${t('Zolten-1-2-4', 'DESDE')} ${Month}/${Year}`}
        end={balanceText(balance.TotalSavings)}
      />
    </>
  )
}
