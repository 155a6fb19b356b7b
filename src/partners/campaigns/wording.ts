/** How the screens say until when a campaign counts. */
import { longDayText } from '../../common/formats'
import { t } from '../../runtime/texts'

/** "Até 8 jan 2027", "Terminou a 25 out 2026"; nothing for what has no end. */
export function endText(end: Date, today: Date): string {
  const date = longDayText(end)
  if (!date) return ''
  return end < today ? t('PARTNERS-4-4', 'Terminou a {date}', { date }) : t('PARTNERS-4-5', 'Até {date}', { date })
}
