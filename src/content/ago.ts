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
const phrases = computed(() => ({
  now: new Intl.RelativeTimeFormat(locale.value, { numeric: 'auto' }).format(0, 'second'),
  // Always in numbers: "yesterday" and "last year" depend on the calendar, not on the time that has passed.
  past: new Intl.RelativeTimeFormat(locale.value),
}))

/** How long ago it was: "Há 2 horas". */
export function ago(date: Date, now = new Date()): string {
  if (isNullDate(date)) return ''
  const seconds = (date.getTime() - now.getTime()) / 1000
  const unit = units.find(([, length]) => Math.abs(seconds) >= length)
  const phrase = unit ? phrases.value.past.format(Math.trunc(seconds / unit[1]), unit[0]) : phrases.value.now
  return phrase.charAt(0).toUpperCase() + phrase.slice(1)
}
