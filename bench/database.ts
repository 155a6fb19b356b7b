/** Times the app's database beside the bare engine, with the same rows and statements, in turns. */
import { openDatabase } from '../src/core_service/connection'
import { find, saveAll } from '../src/core_service/database'
import { columnsOf, type Stored, statements, type Table, toStored } from '../src/core_service/entity'
import { CONTACT, MEMBER } from '../src/core_service/tables'
import { blank } from '../src/runtime/record'
import EngineWorker from './engine.worker?worker'
import { joinedQuery } from './queries'

const rounds = 15

const engine = new EngineWorker()
const reply = () => new Promise<unknown>(resolve => engine.addEventListener('message', resolve, { once: true }))
const onEngine = (sql: string, values: readonly Stored[] = []) => {
  const answer = reply()
  engine.postMessage({ sql, values })
  return answer
}

const valuesOf = (of: Table, record: object) => {
  const values = Object.values(record)
  return columnsOf(of).map(([, column], index) => toStored(column, values[index]))
}

const contacts = Array.from({ length: 1000 }, (_, index) => blank(CONTACT, { Id: index + 1, Phone: `9${index}` }))
const members = contacts.map(({ Id }) => blank(MEMBER, { Id, ContactId: Id, FirstName: `Sócio ${Id}` }))
const values = contacts.flatMap(contact => valuesOf(CONTACT, contact))

async function time(work: () => Promise<unknown>): Promise<number> {
  const start = performance.now()
  await work()
  return performance.now() - start
}

const median = (times: number[]) => times.sort((a, b) => a - b)[Math.floor(times.length / 2)] ?? 0

/** Milliseconds of one piece of work through the database and on the engine. */
async function compare(throughIt: () => Promise<unknown>, alone: () => Promise<unknown>) {
  const times = { database: [] as number[], engine: [] as number[] }
  for (let round = 0; round < rounds; round++) {
    times.engine.push(await time(alone))
    times.database.push(await time(throughIt))
  }
  return { database: median(times.database), engine: median(times.engine) }
}

async function measure() {
  await reply()
  openDatabase()
  for (const table of [CONTACT, MEMBER]) await onEngine(statements.createTable(table))
  await saveAll(MEMBER, members)
  for (const member of members) await onEngine(statements.upsert(MEMBER), valuesOf(MEMBER, member))
  return {
    write: await compare(
      () => saveAll(CONTACT, contacts),
      () => onEngine(statements.upsert(CONTACT, contacts.length), values),
    ),
    read: await compare(
      () => find(joinedQuery),
      () => onEngine(joinedQuery.text, joinedQuery.values),
    ),
  }
}

Object.assign(globalThis, { measured: measure() })
