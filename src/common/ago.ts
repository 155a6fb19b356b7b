import { isNullDate } from '../runtime/dates'
import { t } from '../runtime/texts'
import { presentTime } from './present_time'

/*
 * The phrases are our own: the browser's take 14 ms to prepare, and the first screen would wait for them.
 * Always in numbers, for "yesterday" and "last year" depend on the calendar, not on the time that has passed.
 */
const phrases: readonly (readonly [seconds: number, one: () => string, more: (n: number) => string])[] = [
  [31_536_000, () => t('AGO-1-1', 'Há 1 ano'), n => t('AGO-1-2', 'Há {n} anos', { n })],
  [2_592_000, () => t('AGO-2-1', 'Há 1 mês'), n => t('AGO-2-2', 'Há {n} meses', { n })],
  [604_800, () => t('AGO-3-1', 'Há 1 semana'), n => t('AGO-3-2', 'Há {n} semanas', { n })],
  [86_400, () => t('AGO-4-1', 'Há 1 dia'), n => t('AGO-4-2', 'Há {n} dias', { n })],
  [3600, () => t('AGO-5-1', 'Há 1 hora'), n => t('AGO-5-2', 'Há {n} horas', { n })],
  [60, () => t('AGO-6-1', 'Há 1 minuto'), n => t('AGO-6-2', 'Há {n} minutos', { n })],
]

/** How long ago it was: "Há 2 horas". */
export function ago(date: Date, now = presentTime()): string {
  if (isNullDate(date)) return ''
  const passed = (now.getTime() - date.getTime()) / 1000
  const phrase = phrases.find(([seconds]) => passed >= seconds)
  if (!phrase) return t('AGO-7-1', 'Agora')
  const [seconds, one, more] = phrase
  const n = Math.trunc(passed / seconds)
  return n === 1 ? one() : more(n)
}
