import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { midnight, nullDate } from '../runtime/dates'
import { blank, date, dateTime, integer, text } from '../runtime/record'
import {
  change,
  create,
  find,
  first,
  onCommit,
  remove,
  removeAll,
  replaceAll,
  save,
  saveAll,
  transaction,
} from './database'
import { entity, key, reference } from './entity'
import { allRead, watch } from './live'
import { openDatabaseInMemory } from './memory'
import { as, compute, refersTo, select, sql, without } from './query'
import { prepareTables, type Run } from './sqlite'
import {
  ADDRESS,
  BINARY,
  CONTACTREGISTER,
  COUNTRY,
  GAME_NEW,
  LANGUAGE,
  NEWSMESSAGE,
  PLAYER,
  REGION,
  SETTING,
  TEAM_NEW,
  TOKEN,
} from './tables'

let run: Run
const plain = (statement: string) => run([{ sql: statement }])[0]?.rows
const names = async () => (await find(select(LANGUAGE, sql`order by ${LANGUAGE.Id}`))).map(({ Name }) => Name)
const language = (Name: string, Id = 0) => blank(LANGUAGE, { Id, Name })

beforeEach(async () => {
  run = await openDatabaseInMemory()
})

describe('saving', () => {
  it('numbers a new row, replaces an existing one whole, and never gives a number twice', async () => {
    const Id = await save(LANGUAGE, blank(LANGUAGE, { Code: 'pt', Name: 'Português' }))
    expect(await save(LANGUAGE, language('Espanhol', Id))).toBe(Id)
    expect(await first(LANGUAGE)).toEqual({ Id, Code: '', Name: 'Espanhol' })
    expect(await save(LANGUAGE, language('Inglês', 500))).toBe(500)
    await remove(LANGUAGE, 500)
    expect(await save(LANGUAGE, language('Francês'))).toBe(501)
  })

  it('keeps references to nothing as NULL and finds them by 0', async () => {
    await save(ADDRESS, blank(ADDRESS, { Address: 'Rua do Cais' }))
    expect(plain('select CountryId from OSUSR_IOM_ADDRESS')).toEqual([[null]])
    const [found] = await find(select(ADDRESS, sql`where ${refersTo(ADDRESS.CountryId, 0)}`))
    expect(found).toMatchObject({ Address: 'Rua do Cais', CountryId: 0 })
  })

  it('accepts an empty text as a key, but not where the key names another row', async () => {
    await save(CONTACTREGISTER, { Id: '' })
    expect(await find(select(CONTACTREGISTER))).toEqual([{ Id: '' }])
    await expect(save(NEWSMESSAGE, blank(NEWSMESSAGE))).rejects.toThrow('NOT NULL')
  })

  it('saves a list longer than one statement can hold, all of it or nothing', async () => {
    const countries = Array.from({ length: 20_000 }, (_, index) => blank(COUNTRY, { Name: `${index}` }))
    const list = [...countries]
    const saving = saveAll(COUNTRY, list)
    // The list is the caller's own again as soon as the save has begun.
    list.length = 0
    await saving
    expect(plain('select count(*) from OSUSR_IOM_COUNTRY')).toEqual([[20_000]])
    const broken = [...countries.map(({ Name }) => ({ Id: Name })), { Id: null as unknown as string }]
    await expect(saveAll(CONTACTREGISTER, broken)).rejects.toThrow('NOT NULL')
    expect(plain('select count(*) from OSUSR_IOM_CONTACTREGISTER')).toEqual([[0]])
    await saveAll(COUNTRY, [])
  })

  it('puts a list in the place of all rows, and tells nobody when they are the same ones', async () => {
    const told = vi.fn()
    const stop = onCommit(told)
    const portuguese = { Id: 0, Code: 'pt', Name: 'Português' }
    for (const [list, times] of [
      [[portuguese, language('Inglês')], 1],
      [[portuguese, language('Inglês')], 1],
      [[language('Inglês'), portuguese], 2],
      [[language('Inglês')], 3],
      [[language('Inglês', 500)], 4],
      [[], 5],
      [[], 5],
    ] as const) {
      await replaceAll(LANGUAGE, list)
      expect(await names()).toEqual(list.map(({ Name }) => Name))
      expect(told).toHaveBeenCalledTimes(times)
    }
    stop()
  })

  it('refuses to create a row whose key exists', async () => {
    await create(CONTACTREGISTER, { Id: '912345678' })
    await expect(create(CONTACTREGISTER, { Id: '912345678' })).rejects.toThrow('UNIQUE')
  })
})

describe('a transaction', () => {
  it('counts as a whole, or not at all', async () => {
    await save(LANGUAGE, language('Português'))
    const failing = transaction(async database => {
      await database.removeAll(LANGUAGE)
      await database.save(LANGUAGE, language('Inglês'))
      throw new Error('lost the thread')
    })
    await expect(failing).rejects.toThrow('lost the thread')
    expect(await names()).toEqual(['Português'])
    await replaceAll(LANGUAGE, [language('Inglês'), language('Espanhol')])
    expect(await names()).toEqual(['Inglês', 'Espanhol'])
  })

  it('counts not at all on a full phone, whoever has caught the error, which is the one that is told', async () => {
    await save(LANGUAGE, language('Português'))
    plain('pragma max_page_count = 1')
    const long = language('x'.repeat(10_000))
    await expect(replaceAll(LANGUAGE, [long])).rejects.toThrow('database or disk is full')
    const caught = transaction(async database => {
      await database.removeAll(LANGUAGE)
      await database.save(LANGUAGE, long).catch(() => {})
      await database.save(LANGUAGE, language('Inglês'))
    })
    await expect(caught).rejects.toThrow('database or disk is full')
    expect(await names()).toEqual(['Português'])
  })

  it('is not entered by what others read and write meanwhile', async () => {
    const changes = transaction(async database => {
      await database.removeAll(LANGUAGE)
      await new Promise(resolve => setTimeout(resolve, 5))
      await database.save(LANGUAGE, language('Inglês'))
    })
    const read = names()
    const written = save(LANGUAGE, language('Espanhol'))
    await changes
    expect(await read).toContain('Inglês')
    await written
    expect(await names()).toEqual(['Inglês', 'Espanhol'])
  })

  it('may be long, but is broken off when it does nothing, and writes no more then', async () => {
    vi.useFakeTimers()
    const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time))
    const long = transaction(async database => {
      for (const name of ['Português', 'Inglês', 'Espanhol']) {
        await wait(4000)
        await database.save(LANGUAGE, language(name))
      }
    })
    await Promise.all([long, vi.advanceTimersByTimeAsync(12_000)])
    const refused = vi.fn()
    const idle = transaction(database =>
      wait(6000)
        .then(() => database.removeAll(LANGUAGE))
        .catch(refused),
    )
    await Promise.all([expect(idle).rejects.toThrow('stood still'), vi.advanceTimersByTimeAsync(6000)])
    vi.useRealTimers()
    expect(refused).toHaveBeenCalledOnce()
    expect(await names()).toHaveLength(3)
  })

  it('tells of its tables once, after it has been committed', async () => {
    const told: string[][] = []
    const stop = onCommit(tables => told.push([...tables]))
    await transaction(async database => {
      await database.removeAll(LANGUAGE)
      await database.save(COUNTRY, blank(COUNTRY))
      expect(told).toEqual([])
    })
    await transaction(database => database.removeAll(LANGUAGE).then(() => Promise.reject())).catch(() => {})
    stop()
    expect(told).toEqual([['OSUSR_IOM_LANGUAGE', 'OSUSR_IOM_COUNTRY']])
  })

  it('lets parallel changes of the one settings row keep each other', async () => {
    await Promise.all([change(SETTING, { Language: 'es-ES' }), change(SETTING, { ShowZolten: false })])
    expect(await find(select(SETTING))).toEqual([blank(SETTING, { Id: 1, Language: 'es-ES', ShowZolten: false })])
  })
})

describe('reading', () => {
  it('joins tables into one record each, blank where there is no partner', async () => {
    const CountryId = await save(COUNTRY, blank(COUNTRY, { Name: 'Portugal' }))
    await saveAll(REGION, [blank(REGION, { Name: 'Évora', CountryId }), blank(REGION, { Name: 'Badajoz' })])
    const regions = select([REGION, COUNTRY], sql`left join ${COUNTRY} on ${REGION.CountryId} = ${COUNTRY.Id}`)
    expect((await find(regions)).map(({ REGION, COUNTRY }) => [REGION.Name, COUNTRY.Name])).toEqual([
      ['Évora', 'Portugal'],
      ['Badajoz', ''],
    ])
  })

  it('binds values, whatever they hold, and compares accents without case', async () => {
    await save(REGION, blank(REGION, { Name: 'Évora' }))
    const named = (name: string) => find(select(REGION, sql`where upper(${REGION.Name}) = upper(${name})`))
    expect(await named('évora')).toHaveLength(1)
    expect(await named("' or 1 = 1 --")).toHaveLength(0)
    const [counted] = await find(
      compute({ Count: integer() }, sql`select count(*) from ${REGION} where ${REGION.Id} in ${[1, 2]}`),
    )
    expect(counted).toEqual({ Count: 1 })
  })

  it('reads a match with both its teams, and again when one of them changes', async () => {
    await save(GAME_NEW, blank(GAME_NEW, { Id: 'm1', HomeTeamExternalId: 'quelmar', AwayTeamExternalId: 'vilarem' }))
    const team = (ExternalTeamId: string, Name: string) =>
      save(TEAM_NEW, blank(TEAM_NEW, { Id: `m1-${ExternalTeamId}`, GameId: 'm1', ExternalTeamId, Name }))
    await team('quelmar', 'Quelmar')
    const Home = as(TEAM_NEW, 'Home')
    const Away = as(TEAM_NEW, 'Away')
    const matches = select(
      [GAME_NEW, Home, Away],
      sql`left join ${Home} on ${Home.GameId} = ${GAME_NEW.Id} and ${Home.ExternalTeamId} = ${GAME_NEW.HomeTeamExternalId}
        left join ${Away} on ${Away.GameId} = ${GAME_NEW.Id} and ${Away.ExternalTeamId} = ${GAME_NEW.AwayTeamExternalId}`,
    )
    const seen: string[] = []
    const stop = watch(
      matches,
      rows =>
        seen.push(
          rows
            .map(matches.read)
            .map(({ Home, Away }) => `${Home.Name} x ${Away.Name}`)
            .join(),
        ),
      error => seen.push(String(error)),
    )
    await vi.waitFor(() => expect(seen).toEqual(['Quelmar x ']))
    await team('vilarem', 'Vilarém')
    await vi.waitFor(() => expect(seen.at(-1)).toBe('Quelmar x Vilarém'))
    stop()
  })

  it('knows of a read that is under way, also when another table changes meanwhile', async () => {
    const changing = transaction(database => database.save(COUNTRY, blank(COUNTRY)))
    const onRows = vi.fn()
    const stop = watch(select(LANGUAGE), onRows, onRows)
    await changing
    await allRead()
    expect(onRows).toHaveBeenCalledOnce()
    stop()
  })

  it('finds what happens today by its day, whatever the hour', async () => {
    const at = (Id: string, ...time: [number, number, number, number]) =>
      blank(GAME_NEW, { Id, ScheduleTo: new Date(...time) })
    await saveAll(GAME_NEW, [
      at('yesterday', 2026, 8, 17, 23),
      at('today', 2026, 8, 18, 15),
      at('later', 2026, 8, 19, 0),
    ])
    const evening = new Date(2026, 8, 18, 21, 30)
    const [begins, ends] = [midnight(evening), midnight(evening, 1)]
    const ids = async (condition: ReturnType<typeof sql>) =>
      (await find(select(GAME_NEW, sql`where ${condition} order by ${GAME_NEW.ScheduleTo}`))).map(({ Id }) => Id)
    expect(await ids(sql`${GAME_NEW.ScheduleTo} >= ${begins}`)).toEqual(['today', 'later'])
    expect(await ids(sql`${GAME_NEW.ScheduleTo} >= ${begins} and ${GAME_NEW.ScheduleTo} < ${ends}`)).toEqual(['today'])
  })

  it('leaves out pictures that nobody looks at', async () => {
    const PictureId = await save(BINARY, blank(BINARY, { OriginURL: '/selas.jpg', Binary: Uint8Array.of(1) }))
    await save(PLAYER, blank(PLAYER, { Name: 'Selas', PictureId }))
    const squad = select(
      [PLAYER, without(BINARY, 'Binary')],
      sql`left join ${BINARY} on ${BINARY.Id} = ${PLAYER.PictureId}`,
    )
    const [player] = await find(squad)
    expect(player).toMatchObject({ PLAYER: { Name: 'Selas' }, BINARY: { OriginURL: '/selas.jpg' } })
    expect(player?.BINARY).not.toHaveProperty('Binary')
  })

  it('gives secrets back as written, and holds none of them in clear', async () => {
    await change(TOKEN, { TokenAccess: 'only-for-me' })
    expect((await first(TOKEN)).TokenAccess).toBe('only-for-me')
    expect(JSON.stringify(plain('select * from OSUSR_IOM_TOKEN'))).not.toContain('only-for-me')
    await removeAll(TOKEN)
    expect(await first(TOKEN)).toEqual(blank(TOKEN))
  })
})

it('gives an older table its new columns, with their defaults, and keeps its rows', async () => {
  const older = entity('VISIT', { Id: key(), Name: text() })
  const newer = entity('VISIT', { Id: key(), Name: text(), Mood: text(20, "it's fine"), PlaceId: reference() })
  prepareTables(run, [older])
  await save(older, { Id: 0, Name: 'first' })
  prepareTables(run, [newer])
  prepareTables(run, [newer])
  expect(await first(newer)).toEqual({ Id: 1, Name: 'first', Mood: "it's fine", PlaceId: 0 })
  expect(nullDate.toISOString()).toBe('1900-01-01T00:00:00.000Z')
})

describe('on a journey', () => {
  const { TZ } = process.env
  const fly = (zone?: string) => {
    if (zone) process.env.TZ = zone
    else delete process.env.TZ
  }
  afterEach(() => fly(TZ))

  const visit = entity('VISIT', { Id: key(), On: date(), At: dateTime(), Never: dateTime() })
  const seen = (hours: number) => ({
    Id: 1,
    On: new Date(2026, 6, 4),
    At: new Date(2026, 6, 4, hours, 30),
    Never: nullDate,
  })

  it('an instant moves with the clocks, a day stays the day', async () => {
    fly('Europe/Lisbon')
    prepareTables(run, [visit])
    await save(visit, seen(20))
    expect(plain('select * from OSUSR_IOM_VISIT')).toEqual([
      [1, '2026-07-04', '2026-07-04 19:30:00', '1900-01-01 00:00:00'],
    ])
    fly('Asia/Tbilisi')
    expect(await first(visit)).toEqual(seen(23))
  })

  it('a file that held instants in the phone’s own time is put right, once', async () => {
    fly('Europe/Lisbon')
    prepareTables(run, [visit])
    run([
      {
        sql: "insert into OSUSR_IOM_VISIT values (1, '2026-07-04 00:00:00', '2026-07-04 20:30:00', '1900-01-01 00:00:00')",
      },
      { sql: 'pragma user_version = 0' },
    ])
    prepareTables(run, [visit])
    prepareTables(run, [visit])
    fly('Asia/Tbilisi')
    expect(await first(visit)).toEqual(seen(23))
  })
})
