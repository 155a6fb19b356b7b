/**
 * The club's answers to what the app asks. Each is checked against the same description that the app
 * reads, so an answer that does not fit does not compile:
 *
 *   answer(Sync_Tickets, (inputs, caller) => ({ IsSucess: true, TicketList: ticketsOf(memberOf(caller)) }))
 */
import {
  type Attributes,
  blank,
  fromJson,
  type Json,
  type RecordOf,
  type Shape,
  toJson,
} from '../../src/runtime/record'
import { type ServerAction, versionOf } from '../../src/runtime/server_action'
import { memberOf } from '../common/members'
import { Refusal } from './refusal'

/** Who is asking, as far as the request tells. */
export interface Caller {
  readonly address: string
  /** The club's own address, as the caller reached it. */
  readonly origin: string
  readonly cookie: string
  /** The language that the app speaks with them. */
  readonly language: string
  /** Leaves a cookie with them. */
  readonly leave: (cookie: string) => void
}

/** No phone holds more rows of a kind that it compares with the club's. */
const longestList = 10_000

/** Who asks in a member's name is known before anything long is read. */
function check({ inputs }: ServerAction, json: Json): void {
  const sent = json !== null && typeof json === 'object' && !Array.isArray(json) ? json : {}
  const hasList = Object.values(inputs.attributes).some(({ type }) => type === 'list')
  if (hasList && inputs.attributes.Authorization)
    memberOf(typeof sent.Authorization === 'string' ? sent.Authorization : '')
  if (Object.values(sent).some(value => Array.isArray(value) && value.length > longestList)) throw new Refusal(422)
}

/** The inputs as the action describes them; the app sends no others. */
function read<I extends Attributes>(action: ServerAction<I>, json: Json): RecordOf<Shape<I>> {
  try {
    return fromJson(action.inputs, json)
  } catch {
    throw new Refusal(400)
  }
}

type Answer = (json: Json, caller: Caller) => Promise<Json>

const answers = new Map<string, { readonly version: string; readonly answer: Answer }>()

export function answer<I extends Attributes, O extends Attributes>(
  action: ServerAction<I, O>,
  reply: (
    inputs: RecordOf<Shape<I>>,
    caller: Caller,
  ) => Partial<RecordOf<Shape<O>>> | Promise<Partial<RecordOf<Shape<O>>>>,
): void {
  answers.set(`/${action.path}`, {
    version: versionOf(action),
    async answer(json, caller) {
      check(action, json)
      return toJson(action.outputs, blank(action.outputs, await reply(read(action, json), caller)))
    },
  })
}

/** Answers a server action's request. */
export async function answerAction(request: Request, caller: Omit<Caller, 'leave'>): Promise<Response> {
  const known = answers.get(new URL(request.url).pathname)
  if (!known || request.method !== 'POST') return new Response(null, { status: 404 })
  // An app and a club that were built apart must not misread each other.
  if (request.headers.get('X-Action-Version') !== known.version) return new Response(null, { status: 409 })
  const headers = new Headers()
  const leave = (cookie: string) => headers.append('Set-Cookie', cookie)
  try {
    const json = await request.json().catch(() => {
      throw new Refusal(400)
    })
    return Response.json(await known.answer(json, { ...caller, leave }), { headers })
  } catch (error) {
    if (error instanceof Refusal) return new Response(error.why || null, { status: error.status })
    console.error(error)
    return new Response(null, { status: 500 })
  }
}
