import { dayText } from '../runtime/dates'

export interface CalendarEvent {
  /** The same event has the same id, so that a calendar does not list it twice. */
  readonly id: string
  readonly title: string
  readonly location: string
  readonly notes: string
  readonly startDate: Date
  readonly endDate: Date
  /** The day is known, the hour is not. */
  readonly isAllDay: boolean
}
/** "20261223T203000Z" */
const instant = (date: Date) => date.toISOString().replace(/[-:]|\.\d+/g, '')
/** "20261223", of the device's day */
const wholeDay = (date: Date) => dayText(date).replaceAll('-', '')
const time = (name: string, date: Date, isAllDay: boolean) =>
  isAllDay ? `${name};VALUE=DATE:${wholeDay(date)}` : `${name}:${instant(date)}`
const escaped = (text: string) => text.replace(/[\\,;]/g, '\\$&').replace(/\r?\n/g, '\\n')

const encoder = new TextEncoder()

/** A line may have 75 bytes; the rest goes on in the next one, after a blank. */
function folded(line: string): string {
  let text = ''
  let bytes = 0
  for (const letter of line) {
    const size = encoder.encode(letter).length
    if (bytes + size > 75) {
      text += '\r\n '
      bytes = 1
    }
    text += letter
    bytes += size
  }
  return text
}

/** An event as calendars exchange them (RFC 5545). */
export const calendarFile = (
  { id, title, location, notes, startDate, endDate, isAllDay }: CalendarEvent,
  now: Date,
): string =>
  [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//Quelmar//App//PT',
    'BEGIN:VEVENT',
    `UID:${escaped(id)}`,
    `DTSTAMP:${instant(now)}`,
    time('DTSTART', startDate, isAllDay),
    time('DTEND', endDate, isAllDay),
    `SUMMARY:${escaped(title)}`,
    `LOCATION:${escaped(location)}`,
    `DESCRIPTION:${escaped(notes)}`,
    'END:VEVENT',
    'END:VCALENDAR',
    '',
  ]
    .map(folded)
    .join('\r\n')
