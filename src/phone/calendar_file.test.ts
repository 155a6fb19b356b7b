import { expect, it } from 'vitest'
import { calendarFile } from './calendar_file'

it('writes an event so that calendars read back what was meant', () => {
  const file = calendarFile(
    {
      id: 'sr:match:4115',
      title: 'Quelmar – União de Vilarém',
      location: 'Estádio da Foz; porta 7, Quelmar',
      notes: `${'Ó mar salgado, '.repeat(9)}\nfim`,
      startDate: new Date('2026-12-23T20:30:00Z'),
      endDate: new Date('2026-12-23T22:30:00Z'),
      isAllDay: false,
    },
    new Date('2026-12-01T08:00:00.123Z'),
  )
  const lines = file.split('\r\n')
  expect(Math.max(...lines.map(line => Buffer.byteLength(line)))).toBeLessThanOrEqual(75)
  const unfolded = file.replaceAll('\r\n ', '').split('\r\n')
  expect(unfolded).toContain('DTSTART:20261223T203000Z')
  expect(unfolded).toContain('DTSTAMP:20261201T080000Z')
  expect(unfolded).toContain('LOCATION:Estádio da Foz\\; porta 7\\, Quelmar')
  expect(unfolded).toContain(`DESCRIPTION:${'Ó mar salgado\\, '.repeat(9)}\\nfim`)
})
