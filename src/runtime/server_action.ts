/**
 * What the app asks of its server. An action is one line of data, shared with the server's side, and
 * `call` makes the request:
 *
 *   export const GetBoot = serverAction('QMR_CoreService', 'GetBoot', {}, { ServerCountryList: list(SERVERCOUNTRY) })
 *   const { ServerCountryList } = await call(GetBoot, {})
 */
import { signal } from '@preact/signals'
import { AppError, messageOf, Refused, Unanswered } from './errors'
import { hash } from './hash'
import { type Attributes, blank, fromJson, type Json, type RecordOf, type Shape, shape, toJson } from './record'
import { locale } from './texts'

export interface ServerAction<I extends Attributes = Attributes, O extends Attributes = Attributes> {
  readonly path: string
  readonly inputs: Shape<I>
  readonly outputs: Shape<O>
  readonly timeOut: number
  /** Given where the server's build fixes it; otherwise it follows from the description. */
  readonly version?: string
}

const seconds: Readonly<Record<string, number>> = { QMR: 40, QMR_Common: 30, QMR_Library: 30 }

/** The action `name` of a module; a screen's or block's own action names its place: "QMR/Common_QMR/Login". */
export function serverAction<const I extends Attributes, const O extends Attributes>(
  owner: string,
  name: string,
  inputs: I,
  outputs: O,
  version?: string,
): ServerAction<I, O> {
  const [module = owner] = owner.split('/')
  return {
    path: `screenservices/${owner}/Action${name}`,
    inputs: shape(inputs),
    outputs: shape(outputs),
    timeOut: (seconds[module] ?? 10) * 1000,
    ...(version && { version }),
  }
}

function describe(of: Shape): string {
  return Object.entries(of.attributes)
    .map(
      ([name, attribute]) =>
        `${attribute.jsonName ?? name}:${attribute.type}${attribute.of ? `(${describe(attribute.of())})` : ''}`,
    )
    .join()
}

const letters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/'

/**
 * 22 characters that change with the names and types of what an action takes and answers, so that an
 * app and a server which were built apart notice it instead of misreading each other.
 */
export function versionOf(action: ServerAction): string {
  if (action.version) return action.version
  const description = `${action.path}(${describe(action.inputs)})${describe(action.outputs)}`
  let token = ''
  for (let seed = 0; seed < 22; seed++) {
    const number = hash(description, seed)
    token += letters[(number ^ (number >>> 15)) & 63]
  }
  return token
}

/** Whether the server has said that it is of another version than the app. */
export const isOutdated = signal(false)

/** Counts what the server has answered: each time, the signal is there. */
export const answers = signal(0)

const refusals: Readonly<Record<number, 'security' | 'user'>> = {
  401: 'security',
  403: 'security',
  422: 'user',
  429: 'user',
}

/**
 * Asks the server. Inputs left out take their defaults. A failure is never an answer: it is thrown
 * with its kind, nothing is retried, and an output that the answer lacks has its declared default.
 */
export async function call<I extends Attributes, O extends Attributes>(
  action: ServerAction<I, O>,
  inputs: Partial<RecordOf<Shape<I>>>,
): Promise<RecordOf<Shape<O>>> {
  const request = fetch(`/${action.path}`, {
    method: 'POST',
    headers: {
      'Content-Type': 'application/json',
      'X-Action-Version': versionOf(action),
      // For names in answers to calls that don't take a language.
      'Accept-Language': locale.value,
    },
    body: JSON.stringify(toJson(action.inputs, blank(action.inputs, inputs))),
    signal: AbortSignal.timeout(action.timeOut),
  })
  const answer = await request.catch(cause => {
    throw new Unanswered(`${action.path}: no answer`, { cause })
  })
  const status = `${action.path}: status ${answer.status}`
  if (answer.status >= 500) throw new Unanswered(status)
  if (answer.status === 409) isOutdated.value = true
  if (!answer.ok) {
    const kind = refusals[answer.status] ?? 'communication'
    if (kind !== 'user') throw new AppError(kind, status)
    // The club says it in plain words, or not at all. A page is that of a host on the way, which passed nothing on.
    const type = answer.headers.get('Content-Type') ?? 'text/plain'
    if (!type.startsWith('text/plain')) throw new AppError('communication', status)
    const why = await answer.text().catch(() => '')
    throw why ? new Refused(why) : new AppError(kind, status)
  }
  const outputs: Json = await answer.json().catch(() => {
    // The reason would quote the answer, and that may hold a token.
    throw new Unanswered(`${action.path}: the answer is no JSON`)
  })
  answers.value++
  try {
    return fromJson(action.outputs, outputs)
  } catch (cause) {
    throw new Unanswered(`${action.path}: the answer is broken: ${messageOf(cause)}`, { cause })
  }
}
