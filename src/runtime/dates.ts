/** The instant that stands for "no date", the same on every device and in every time zone. */
export const nullDate = new Date(Date.UTC(1900, 0, 1))

export const isNullDate = (date: Date): boolean => date.getTime() === nullDate.getTime()

/** Whether the last day of something is over. What has no end never is. */
export const hasEnded = (end: Date, today: Date): boolean => !isNullDate(end) && end < today

const two = (number: number) => String(number).padStart(2, '0')

/** The midnight with which a date's day begins on this device, or the one some days later. */
export const midnight = (date: Date, later = 0): Date =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + later)

/** The calendar day as "yyyy-MM-dd", in the device's time zone. */
export function dayText(date: Date): string {
  if (isNullDate(date)) return '1900-01-01'
  return `${String(date.getFullYear()).padStart(4, '0')}-${two(date.getMonth() + 1)}-${two(date.getDate())}`
}

/** "20:30", in the device's time zone. */
export const timeText = (date: Date): string => `${two(date.getHours())}:${two(date.getMinutes())}`

/** Day and time as "yyyy-MM-dd HH:mm:ss", in the device's time zone. */
export function dateTimeText(date: Date): string {
  if (isNullDate(date)) return '1900-01-01 00:00:00'
  return `${dayText(date)} ${timeText(date)}:${two(date.getSeconds())}`
}

/** An instant as the tables hold it: "yyyy-MM-dd HH:mm:ss" in universal time, the same wherever the phone is taken. */
export const instantText = (date: Date): string => date.toISOString().slice(0, 19).replace('T', ' ')

export const parseInstant = (text: string): Date => parseDate(`${text.replace(' ', 'T')}Z`)

const localForm = /^(\d{4})-(\d\d)-(\d\d)(?:[ T](\d\d):(\d\d)(?::(\d\d))?(?:\.\d+)?)?$/

/**
 * Reads a day, a day with a time, and ISO 8601 with a zone. A text without a zone is in the device's
 * time zone; anything that is no date reads as the null date.
 */
export function parseDate(text: string): Date {
  const local = localForm.exec(text)
  if (!local) {
    const instant = new Date(text)
    return Number.isNaN(instant.getTime()) ? nullDate : instant
  }
  const [year = 0, month = 1, day = 1, hours = 0, minutes = 0, seconds = 0] = local
    .slice(1)
    .map(part => Number(part ?? 0))
  const isNull = year === 1900 && month === 1 && day === 1 && hours + minutes + seconds === 0
  return isNull ? nullDate : new Date(year, month - 1, day, hours, minutes, seconds)
}
