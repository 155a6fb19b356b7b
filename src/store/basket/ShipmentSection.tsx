import { useState } from 'preact/hooks'
import { countryName } from '../../common/account/country_names'
import { dateLocale, price } from '../../common/formats'
import { useFirst } from '../../core_service/live'
import { select, sql } from '../../core_service/query'
import { COUNTRY, type COUNTRYRec } from '../../core_service/tables'
import { isNullDate } from '../../runtime/dates'
import { t } from '../../runtime/texts'
import { Checkbox } from '../../widgets/fields/Checkbox'
import { Row } from '../../widgets/lists/Row'
import { Icon } from '../../widgets/pictures/Icon'
import type { ProductBasket } from '../basket_records'
import { BasketEstimatedTime } from './basket'
import { CountrySearch } from './CountrySearch'
import { tellWhyNot } from './tell_why_not'

/** "quarta-feira, 30 de dezembro", whose month stays beside its day. */
const dayOf = (date: Date) =>
  new Intl.DateTimeFormat(dateLocale(), { weekday: 'long', day: 'numeric', month: 'long' })
    .format(date)
    .replace(' de ', '\u00a0de\u00a0')

/** When the basket arrives. What is still to come holds up the rest, unless the member wants that first. */
function arrival({ estimatedDate, splitShippingEstimatedDate }: ProductBasket['estimatedShipping'], isSplit: boolean) {
  if (isNullDate(estimatedDate)) return undefined
  const [first, last] = [dayOf(estimatedDate), dayOf(splitShippingEstimatedDate)]
  if (isNullDate(splitShippingEstimatedDate)) return t('BASKET-4-2', 'Chega até {day}', { day: first })
  return isSplit
    ? t('BASKET-4-3', 'Chega até {first}, o resto até {last}', { first, last })
    : t('BASKET-4-2', 'Chega até {day}', { day: last })
}

interface ShipmentSectionProps {
  readonly estimate: ProductBasket['estimatedShipping']
  /** The member wants what is there already before the rest. */
  readonly isSplit: boolean
  readonly onSplit: (isSplit: boolean) => void
}

/** Where the basket is sent, what that costs, and when it arrives. */
export function ShipmentSection({ estimate, isSplit, onSplit }: ShipmentSectionProps) {
  const [OpenOverlay, setOpenOverlay] = useState(false)
  const chosen = useFirst(
    select(COUNTRY, sql`where ${COUNTRY.Code} = ${estimate.countryCode} and ${COUNTRY.Code} <> ''`),
  )

  const ChooseFlag = ({ Code }: COUNTRYRec) => {
    setOpenOverlay(false)
    tellWhyNot(BasketEstimatedTime(Code))
  }

  return (
    <>
      <Row
        title={
          chosen
            ? t('BASKET-4-4', 'Entrega: {country}', { country: countryName(chosen.Code, chosen.Name) })
            : t('SHOP-2-7-8-1-2', 'País')
        }
        detail={arrival(estimate, isSplit)}
        end={
          <span class="between">
            {chosen && price(estimate.amount)}
            <Icon name="forward" />
          </span>
        }
        onTap={() => setOpenOverlay(true)}
      />
      {estimate.hasPreSaleValues && estimate.estimatedDate < estimate.splitShippingEstimatedDate && (
        <Checkbox
          label={t(
            'SHOP-2-7-8-1-1',
            'Produto em pré-venda no carrinho. Quero receber os produtos disponiveis primeiro.',
          )}
          checked={isSplit}
          onChange={onSplit}
        />
      )}
      {OpenOverlay && <CountrySearch chosen={chosen} onChoose={ChooseFlag} onClose={() => setOpenOverlay(false)} />}
    </>
  )
}
