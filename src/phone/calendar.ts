/** The phone's calendar. */
import { plugin } from './bridge'
import { type CalendarEvent, calendarFile } from './calendar_file'

export const calendar = plugin('calendar', {
  /** A browser can't write into the calendar; it hands over a file that the calendar opens. */
  async createEvent(event: CalendarEvent): Promise<void> {
    const file = new Blob([calendarFile(event, new Date())], { type: 'text/calendar' })
    const link = document.createElement('a')
    link.href = URL.createObjectURL(file)
    link.download = `${event.title}.ics`
    link.click()
    setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
  },
})
