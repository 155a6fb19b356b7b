/** How the card's screen writes amounts, months and what is filtered. */

import { BreakDate, GetMonths } from '../../common/date_parts'
import { unbroken } from '../../common/formats'
import { dayText } from '../../runtime/dates'
import { locale, t } from '../../runtime/texts'
import type { Filter_OptMovement } from './filter'

const figures = new Intl.NumberFormat('en-US', { minimumFractionDigits: 2, maximumFractionDigits: 2 })

/** "€ 1,234.50": the card writes its amounts in another way than the store its prices. */
export const balanceText = (amount: number): string => `€\u00a0${figures.format(amount)}`

/** "€12.50", "€-3.00"; nothing at all is "-". */
export const amountText = (amount: number): string => (amount === 0 ? '-' : `€${figures.format(amount)}`)

/** "Dezembro 2026" */
export function monthText(date: Date): string {
  const { Month, Year } = BreakDate(date)
  return `${GetMonths(locale.value).find(({ MonthNr }) => MonthNr === Month)?.MonthName} ${Year}`
}

/** All that narrows the list, in one line. */
export function filterText(filter: Filter_OptMovement, discountType: string | undefined): string {
  const { DateFrom, DateTo, Search, Category, ValueFrom, ValueTo } = filter
  const least = ValueFrom && t('MOVEMENTS-2-1', 'desde {amount}', { amount: amountText(ValueFrom) })
  const most = ValueTo && t('MOVEMENTS-2-2', 'até {amount}', { amount: amountText(ValueTo) })
  const period = t('MOVEMENTS-2-3', 'De {from} a {to}', {
    from: unbroken(dayText(DateFrom)),
    to: unbroken(dayText(DateTo)),
  })
  return [period, Search && `“${Search}”`, Category, discountType, least, most].filter(Boolean).join(', ')
}
