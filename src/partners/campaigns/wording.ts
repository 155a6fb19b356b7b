/** How the screens say when a campaign counts. */
import { longDayText } from '../../common/formats'
import { t } from '../../runtime/texts'

/** "Até 8 jan 2027", "Terminou a 25 out 2026", "Começa a 2 fev 2027"; nothing for what has no end. */
export function periodText(start: Date, end: Date, today: Date): string {
  if (start > today) return t('PARTNERS-4-6', 'Começa a {date}', { date: longDayText(start) })
  const date = longDayText(end)
  if (!date) return ''
  return end < today ? t('PARTNERS-4-4', 'Terminou a {date}', { date }) : t('PARTNERS-4-5', 'Até {date}', { date })
}
