import { expect, it } from 'vitest'
import { unbroken } from '../../common/formats'
import { inPeriod } from './filter'
import { amountText, balanceText, filterText } from './wording'

it.each([
  [0, '-', '€\u00a00.00'],
  [0.001, '€0.00', '€\u00a00.00'],
  [12.5, '€12.50', '€\u00a012.50'],
  [2500, '€2,500.00', '€\u00a02,500.00'],
  [-3, '€-3.00', '€\u00a0-3.00'],
])('writes %d as %s in a movement and as %s on the card', (amount, movement, balance) => {
  expect([amountText(amount), balanceText(amount)]).toEqual([movement, balance])
})

it('says in one line what narrows the list', () => {
  const month = inPeriod(new Date(2026, 10, 23), new Date(2026, 11, 23))
  const period = `De ${unbroken('2026-11-23')} a ${unbroken('2026-12-23')}`
  expect(filterText(month, undefined)).toBe(period)
  expect(filterText({ ...month, Search: 'pão', Category: 'Comer', ValueTo: 20 }, 'Oferta')).toBe(
    `${period}, “pão”, Comer, Oferta, até €20.00`,
  )
})
