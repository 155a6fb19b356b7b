/** What it costs to send an order to a country, and how many working days it takes. */
import { callingCodes } from '../../src/common/account/calling_codes'

const near = ['AT', 'BE', 'CH', 'DE', 'FR', 'GB', 'IE', 'IT', 'LU', 'NL']

/** At home, larger orders are sent for nothing. */
const freeFrom = 75

/** Nothing for a country that there isn't. */
export function deliveryTo(country: string, goods: number) {
  if (country === 'PT') return { price: goods < freeFrom ? 4.9 : 0, days: 3 }
  if (country === 'ES') return { price: 11.9, days: 5 }
  if (near.includes(country)) return { price: 14.9, days: 8 }
  return callingCodes.has(country) ? { price: 24.9, days: 14 } : undefined
}

export function afterWorkingDays(days: number, from: Date): Date {
  const day = new Date(from)
  for (let left = days; left > 0; ) {
    day.setDate(day.getDate() + 1)
    if (day.getDay() % 6 !== 0) left--
  }
  return day
}
