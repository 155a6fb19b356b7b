/** The time that a promotion has left. */
import { t } from '../runtime/texts'

const two = (count: number) => String(count).padStart(2, '0')

/** "1:57:12", or "3 d 01:57:12" with days to go. Everything is 0 once the end has come. */
export function timeLeft(end: Date, now = new Date()): string {
  const left = Math.max(0, Math.floor((end.getTime() - now.getTime()) / 1000))
  const DaysToGo = Math.floor(left / 86_400)
  const HoursToGo = Math.floor((left % 86_400) / 3600)
  const clock = `${two(Math.floor((left % 3600) / 60))}:${two(left % 60)}`
  return DaysToGo > 0
    ? t('STORE-1-4', '{days} d {time}', { days: DaysToGo, time: `${two(HoursToGo)}:${clock}` })
    : `${HoursToGo}:${clock}`
}
