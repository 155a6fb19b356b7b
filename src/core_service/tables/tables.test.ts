import { expect, it } from 'vitest'
import { type Attribute, type AttributeType, blank } from '../../runtime/record'
import { find, save } from '../database'
import { openDatabaseInMemory } from '../memory'
import { select } from '../query'
import * as exported from '.'

const samples: Partial<Record<AttributeType, unknown>> = {
  text: "Sócio n.º 1, d'Évora",
  integer: 7,
  longInteger: 9_000_000_000,
  decimal: 12.34567,
  date: new Date(2024, 4, 25),
  dateTime: new Date(2024, 4, 25, 20, 45, 30),
  binary: Uint8Array.of(0, 127, 255),
}

const sampleOf = (attribute: Attribute<unknown>) =>
  attribute.type === 'boolean' ? !attribute.blank() : samples[attribute.type]

it('lists every table that is described, once', () => {
  const described = Object.values(exported).flatMap(value => ('table' in value ? [value.name] : []))
  expect(exported.entities.map(({ name }) => name).sort()).toEqual(described.sort())
})

it('gives back what each table was given, blank or filled', async () => {
  await openDatabaseInMemory()
  for (const table of exported.entities) {
    const columns = Object.entries(table.attributes)
    const filled = Object.fromEntries(columns.map(([name, attribute]) => [name, sampleOf(attribute)]))
    for (const record of [blank(table, { Id: filled.Id }), filled]) {
      await save(table, record)
      expect(await find(select(table)), table.name).toEqual([record])
    }
  }
})
