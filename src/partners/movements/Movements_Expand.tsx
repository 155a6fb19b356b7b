import './Movements_Expand.css'
import { useState } from 'preact/hooks'
import { dayText } from '../../runtime/dates'
import { t } from '../../runtime/texts'
import { OverdueFees } from '../../wallet/OverdueFees'
import { IconButton } from '../../widgets/buttons/IconButton'
import { Row } from '../../widgets/lists/Row'
import type { Str_Movement } from './filter'
import { amountText } from './wording'

const detailOf = (movement: Str_Movement) => (
  <>
    {dayText(movement.Date)}
    {(movement.Discount !== 0 || movement.PayedValue !== 0) && (
      <>
        <br />
        {t('MOVEMENTS-1-1', 'Desconto {discount}, pago {paid}', {
          discount: amountText(movement.Discount),
          paid: amountText(movement.PayedValue),
        })}
      </>
    )}
  </>
)

/** While fees are overdue, movements are grey, and each can say why. */
function OverdueMovement({ movement }: { readonly movement: Str_Movement }) {
  const [ShowRegulateQuotas, setRegulateQuotas] = useState(false)
  return (
    <div class="movements-expand-overdue">
      <Row
        title={movement.Partner}
        detail={
          <>
            {detailOf(movement)}
            {`, ${t('MOVEMENTS-1-2', 'cartão {credit}', { credit: amountText(movement.CreditQmrCard) })}`}
          </>
        }
        end={
          <IconButton
            icon="information"
            label={t('MOVEMENTS-1-3', 'Porque está a cinzento?')}
            onTap={() => setRegulateQuotas(!ShowRegulateQuotas)}
          />
        }
      />
      {ShowRegulateQuotas && <OverdueFees />}
    </div>
  )
}

interface MovementsExpandProps {
  readonly movement: Str_Movement
  readonly isOverdue: boolean
}

/** One movement of the card; a tap tells the rest of it. */
export function Movements_Expand({ movement, isOverdue }: MovementsExpandProps) {
  if (isOverdue) return <OverdueMovement movement={movement} />
  const facts = [
    [t('MOVEMENTS-1-4', 'Operação'), movement.Operation],
    [t('MOVEMENTS-1-5', 'Local'), movement.Local],
    [t('MOVEMENTS-1-6', 'Descrição'), movement.Description],
    [t('MOVEMENTS-1-7', 'Valor original'), amountText(movement.OriginalValue)],
  ] as const
  return (
    <details class="movements-expand">
      <summary>
        <Row title={movement.Partner} detail={detailOf(movement)} end={amountText(movement.CreditQmrCard)} />
      </summary>
      <dl class="movements-expand-facts">
        {facts.map(
          ([name, fact]) =>
            fact && (
              <div key={name} class="between">
                <dt>{name}</dt>
                <dd>{fact}</dd>
              </div>
            ),
        )}
      </dl>
    </details>
  )
}
