import { computed } from '@preact/signals'
import { isNullDate } from '../runtime/dates'
import { locale } from '../runtime/texts'

const units = [
  ['year', 31_536_000],
  ['month', 2_592_000],
  ['week', 604_800],
  ['day', 86_400],
  ['hour', 3600],
  ['minute', 60],
] as const

/** Made once: a long list would be slowed down by making one for each row. */
const phrases = computed(() => new Intl.RelativeTimeFormat(locale.value, { numeric: 'auto' }))

/** How long ago it was, as a person says it: "Há 2 horas". */
export function ago(date: Date, now = new Date()): string {
  if (isNullDate(date)) return ''
  const seconds = (date.getTime() - now.getTime()) / 1000
  const [unit, length] = units.find(([, length]) => Math.abs(seconds) >= length) ?? (['second', 1] as const)
  const rounded = unit === 'second' ? 0 : Math.trunc(seconds / length)
  const phrase = phrases.value.format(rounded, unit)
  return phrase.charAt(0).toUpperCase() + phrase.slice(1)
}
