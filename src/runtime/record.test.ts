import { describe, expect, it } from 'vitest'
import { nullDate } from './dates'
import {
  binary,
  blank,
  boolean,
  date,
  dateTime,
  decimal,
  fromJson,
  integer,
  list,
  named,
  record,
  shape,
  text,
  toJson,
} from './record'

const Seat = shape({ Row: text(), Place: integer(1) })
const Ticket = shape({
  IsOwner: named('isOwner', boolean(true)),
  Value: decimal(),
  Day: date(),
  Sold: dateTime(),
  Code: binary(),
  Seat: record(Seat),
  Others: list(Seat),
  Tags: list(text()),
})

describe('a record in JSON', () => {
  it('comes back as it was', () => {
    const ticket = blank(Ticket, {
      IsOwner: false,
      Value: 22.5,
      Day: new Date(2026, 11, 24),
      Sold: new Date(2026, 11, 23, 20, 30, 15),
      Code: Uint8Array.of(0, 200, 255),
      Others: [{ Row: 'Q', Place: 14 }],
      Tags: ['a', 'b'],
    })
    const json = JSON.parse(JSON.stringify(toJson(Ticket, ticket)))
    expect(json).toMatchObject({ isOwner: false, Day: '2026-12-24' })
    expect(fromJson(Ticket, json)).toEqual(ticket)
  })

  it('takes defaults for what is missing and ignores what is unknown', () => {
    expect(fromJson(Ticket, { Seat: { Row: 'Q', Colour: 'red' }, Value: null })).toEqual(
      blank(Ticket, { Seat: { Row: 'Q', Place: 1 } }),
    )
  })

  it.each([
    [{ Others: [{ Row: 'Q' }, 'x'] }, 'Others: 1: a record was expected'],
    [{ Others: [null] }, 'Others: 0: a record was expected'],
    [{ Others: { Row: 'Q' } }, 'Others: a list was expected'],
    [{ Seat: 'Q 14' }, 'Seat: a record was expected'],
  ])('can’t be read where it is something else, and says where (%j)', (json, reason) => {
    expect(() => fromJson(Ticket, json)).toThrow(reason)
  })

  it.each([
    ['1900-01-01 00:00:00', nullDate],
    ['1900-01-01T00:00:00.000Z', nullDate],
    ['', nullDate],
    ['no date', nullDate],
    ['2026-12-24 20:30:00', new Date(2026, 11, 24, 20, 30)],
    ['2026-12-24T20:30:00+01:00', new Date(Date.UTC(2026, 11, 24, 19, 30))],
  ])('reads the date-time %j', (text, expected) => {
    expect(fromJson(Ticket, { Sold: text }).Sold).toEqual(expected)
  })
})
