import { expect, it } from 'vitest'
import { find, saveAll } from '../core_service/database'
import { openDatabaseInMemory } from '../core_service/memory'
import { VANTIX, VANTIXEVENT } from '../core_service/tables'
import { nullDate } from '../runtime/dates'
import { blank } from '../runtime/record'
import { coming, matches, passCards } from './queries'

it('what is being played comes first, then the next matches and those without a date; what is over has gone', () => {
  const now = new Date(2026, 11, 23, 21, 50)
  const dates = {
    lastWeek: new Date(2026, 11, 16, 20, 30),
    undated: nullDate,
    nextWeek: new Date(2026, 11, 30, 20, 30),
    secondHalfNow: new Date(2026, 11, 23, 20, 30),
    tomorrow: new Date(2026, 11, 24, 18, 0),
  }
  const ordered = coming(Object.entries(dates), ([, date]) => date, now)
  expect(ordered.map(([name]) => name)).toEqual(['secondHalfNow', 'tomorrow', 'nextWeek', 'undated'])
})

const inDays = (days: number) => new Date(Date.now() + days * 24 * 60 * 60 * 1000)
const match = (VantixExternalId: string, days: number, TransmitedTo = '') =>
  blank(VANTIXEVENT, { VantixExternalId, ExternalId: `in ${days} days`, Sheduled: inDays(days), TransmitedTo })

it('the pass that opens the gate next is in front; a lent one goes with its match, the own one stays', () => {
  const pass = (ExternalId: string, IsOwner: boolean) => blank(VANTIX, { ExternalId, IsOwner })
  const cards = passCards(
    [pass('1', true), pass('2', false), pass('3', false), pass('4', true), pass('5', true)],
    [
      ...[match('4', 8), match('4', 1), match('4', -6), match('2', 8), match('3', -6), match('1', -6)],
      ...[match('5', 1, 'Rita'), match('5', 15)],
    ],
  )
  expect(cards.map(card => [card.Vantix_structure.Vantix_ID, card.Vantix_Games_List[0]?.ExternalId])).toEqual([
    [4, 'in 1 days'],
    [2, 'in 8 days'],
    [5, 'in 1 days'],
    [1, undefined],
  ])
})

it('the rows that are remembered for the next start are those needed next', async () => {
  await openDatabaseInMemory()
  const undated = blank(VANTIXEVENT, { ExternalId: 'undated' })
  await saveAll(VANTIXEVENT, [match('1', 90), undated, match('1', -6), match('1', 2), match('1', 0)])
  const names = (await find(matches)).map(({ ExternalId }) => ExternalId)
  expect(names).toEqual(['in 0 days', 'in 2 days', 'in 90 days', 'undated', 'in -6 days'])
})
