/** What it costs to send an order to a country, and how many working days it takes. */
import { callingCodes } from '../../src/common/phone_numbers'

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

/** The holidays of Portugal, where all is sent from, as month and day. */
const holidays = ['1-1', '4-25', '5-1', '6-10', '8-15', '10-5', '11-1', '12-1', '12-8', '12-25']
/** Good Friday and Corpus Christi, which move. */
const movable = ['2027-3-26', '2027-5-27', '2028-4-14', '2028-6-15', '2029-3-30', '2029-5-31']

function isWorkingDay(day: Date): boolean {
  const date = `${day.getMonth() + 1}-${day.getDate()}`
  return day.getDay() % 6 !== 0 && !holidays.includes(date) && !movable.includes(`${day.getFullYear()}-${date}`)
}

export function afterWorkingDays(days: number, from: Date): Date {
  const day = new Date(from)
  for (let left = days; left > 0; ) {
    day.setDate(day.getDate() + 1)
    if (isWorkingDay(day)) left--
  }
  return day
}
