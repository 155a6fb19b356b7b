/** What it costs to send an order to a country, and how long it takes. */
import { callingCodes } from '../../src/common/account/calling_codes'

const near = ['ES', 'FR', 'LU', 'CH', 'DE', 'GB', 'IT', 'BE', 'NL', 'IE', 'AT']

/** Nothing for a country that there isn't. */
export function deliveryTo(country: string) {
  if (country === 'PT') return { price: 3.9, days: 3 }
  if (near.includes(country)) return { price: 9.9, days: 6 }
  return callingCodes.has(country) ? { price: 24.9, days: 12 } : undefined
}

/** The day that is so many working days after another. */
export function afterWorkingDays(days: number, from: Date): Date {
  const day = new Date(from)
  for (let left = days; left > 0; ) {
    day.setDate(day.getDate() + 1)
    if (day.getDay() % 6 !== 0) left--
  }
  return day
}
