import { inspect } from 'node:util'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { boolean, integer, list, shape, text } from './record'
import { call, serverAction, versionOf } from './server_action'

const Goal = shape({ Player: text() })
const Goals = serverAction(
  'QMR_Common',
  'Goals',
  { GameId: text(), Max: integer(20) },
  { IsSucess: boolean(), Goals: list(Goal) },
)

const fetched = vi.fn<typeof fetch>()
const failure = (request: Promise<unknown>) => request.catch(({ kind }) => kind)

beforeEach(() => vi.stubGlobal('fetch', fetched))
afterEach(() => {
  vi.unstubAllGlobals()
  fetched.mockReset()
})

describe('a call', () => {
  it('sends every input, and gives every output its type', async () => {
    fetched.mockResolvedValue(Response.json({ Goals: [{ Player: 'Varela' }] }))
    expect(await call(Goals, { GameId: 'sr:match:1' })).toEqual({ IsSucess: false, Goals: [{ Player: 'Varela' }] })
    const [address, request] = fetched.mock.lastCall ?? []
    expect(address).toBe('/screenservices/QMR_Common/ActionGoals')
    expect(JSON.parse(String(request?.body))).toEqual({ GameId: 'sr:match:1', Max: 20 })
  })

  it.each([
    [() => Promise.reject(new TypeError('offline')), 'communication'],
    [async () => new Response('<html>'), 'communication'],
    [async () => Response.json({ IsSucess: true, Goals: 'none' }), 'communication'],
    [async () => Response.json({}, { status: 500 }), 'communication'],
    [async () => Response.json({}, { status: 401 }), 'security'],
    [async () => new Response(null, { status: 403 }), 'security'],
    [async () => new Response('Esse número já é de outro sócio.', { status: 422 }), 'user'],
    [async () => new Response('<h1>', { status: 429, headers: { 'Content-Type': 'text/html' } }), 'communication'],
  ])('fails with the kind of its failure, never with an answer (%#)', async (answer, kind) => {
    fetched.mockImplementation(answer)
    expect(await failure(call(Goals, {}))).toBe(kind)
  })
})

it('names the broken member of an answer, but quotes nothing of it', async () => {
  fetched.mockResolvedValueOnce(Response.json({ Goals: [null] }))
  await expect(call(Goals, {})).rejects.toMatchObject({
    message: expect.stringContaining('Goals: 0: a record was expected'),
    cause: expect.any(TypeError),
  })
  fetched.mockResolvedValueOnce(new Response('secret'))
  const broken = await call(Goals, {}).catch(error => error)
  expect(inspect(broken)).not.toContain('secret')
})

it('has a version that changes with what the action takes and answers, down to the records within', () => {
  const versions = [
    Goals,
    serverAction('QMR_Common', 'Goals', { GameId: text() }, { IsSucess: boolean(), Goals: list(Goal) }),
    serverAction('QMR_Common', 'Goals', Goals.inputs.attributes, {
      IsSucess: boolean(),
      Goals: list(shape({ Scorer: text() })),
    }),
  ].map(versionOf)
  expect(new Set(versions).size).toBe(versions.length)
  for (const version of versions) expect(version).toMatch(/^[\w+/]{22}$/)
})
