/** A hub that pages listen to: SignalR over long polling, as `@microsoft/signalr` speaks it. */
import { randomUUID } from 'node:crypto'
import { setTimeout as wait } from 'node:timers/promises'

const recordEnd = '\u001e'
/** In milliseconds. The client itself gives a poll up after 100 s. */
const longestPoll = 25_000
const longestSilence = 30_000
/** A page that listens takes its messages at once, and its calls are short. */
const mostMessages = 100
const longestCall = 10_000

export interface Listener {
  readonly messages: object[]
  isNew: boolean
  /** It has said which protocol it speaks; what comes sooner breaks the connection. */
  isReady: boolean
  isOver: boolean
  wake: () => void
  silence?: NodeJS.Timeout
}

/** What a page may call, each by its name. */
type Calls = Readonly<Record<string, (caller: Listener, ...inputs: never[]) => void>>

const listeners = new Map<string, Listener>()

function put(to: Listener, message: object): void {
  if (to.messages.length < mostMessages) to.messages.push(message)
  to.wake()
}

export const send = (to: Listener, target: string, message: object): void =>
  put(to, { type: 1, target, arguments: [message] })

export function sendToAll(target: string, message: object): void {
  for (const listener of listeners.values()) if (listener.isReady) send(listener, target, message)
}

/** Ends all connections. Pages that come back are new ones. */
export function hangUp(): void {
  for (const listener of listeners.values()) {
    listener.isOver = true
    put(listener, { type: 7 })
  }
}

/** A page that is closed says no goodbye, and some never begin to listen. */
function awaitSilence(id: string, listener: Listener): void {
  clearTimeout(listener.silence)
  listener.silence = setTimeout(() => listeners.delete(id), longestSilence).unref()
}

function negotiate(): Response {
  const id = randomUUID()
  const listener: Listener = { messages: [], isNew: true, isReady: false, isOver: false, wake: () => {} }
  listeners.set(id, listener)
  awaitSilence(id, listener)
  const availableTransports = [{ transport: 'LongPolling', transferFormats: ['Text'] }]
  return Response.json({ negotiateVersion: 1, connectionId: id, connectionToken: id, availableTransports })
}

async function poll(id: string, listener: Listener): Promise<Response> {
  clearTimeout(listener.silence)
  listener.wake()
  if (!listener.isNew && !listener.isOver && listener.messages.length === 0) {
    const message = new Promise<void>(resolve => {
      listener.wake = resolve
    })
    await Promise.race([message, wait(longestPoll, undefined, { ref: false })])
  }
  awaitSilence(id, listener)
  // The client throws away what the first answer holds.
  const messages = listener.isNew ? [] : listener.messages.splice(0)
  listener.isNew = false
  if (listener.isOver && messages.length === 0) return new Response(null, { status: 204 })
  return new Response(messages.map(message => JSON.stringify(message) + recordEnd).join(''))
}

function receive(text: string, listener: Listener, calls: Calls): Response {
  for (const record of text.split(recordEnd).slice(0, -1)) {
    const { protocol, type, target, arguments: inputs, invocationId } = JSON.parse(record)
    if (protocol) {
      put(listener, {})
      listener.isReady = true
    }
    if (type !== 1) continue
    const call = Object.hasOwn(calls, target) ? calls[target] : undefined
    call?.(listener, ...(inputs as never[]))
    put(listener, { type: 3, invocationId, ...(call ? { result: null } : { error: `No ${target}` }) })
  }
  return new Response('')
}

/** Answers everything at a path and below it. */
export const hubAt = (path: string, calls: Calls) => async (request: Request) => {
  const { pathname, searchParams } = new URL(request.url)
  if (pathname === `${path}/negotiate`) return negotiate()
  const id = searchParams.get('id') ?? ''
  const listener = listeners.get(id)
  if (!listener) return new Response(null, { status: 404 })
  if (request.method === 'GET') return poll(id, listener)
  if (request.method === 'POST') {
    const text = await request.text()
    return text.length > longestCall ? new Response(null, { status: 413 }) : receive(text, listener, calls)
  }
  // The goodbye may come after its DELETE: the listener goes when it has been silent for long enough.
  listener.isOver = true
  listener.wake()
  return new Response(null, { status: 202 })
}
