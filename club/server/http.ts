/** Between Node's requests and the web's, in which the club's side is written. */
import type { IncomingMessage, ServerResponse } from 'node:http'
import { Readable } from 'node:stream'
import type { ReadableStream } from 'node:stream/web'

const largestBody = 5_000_000

export async function toRequest(incoming: IncomingMessage): Promise<Request> {
  const chunks: Buffer[] = []
  let size = 0
  for await (const chunk of incoming) {
    size += chunk.length
    if (size > largestBody) throw new RangeError('The request is too large')
    chunks.push(chunk)
  }
  const headers = new Headers(incoming.headers as Record<string, string>)
  const body = chunks.length ? Buffer.concat(chunks) : null
  return new Request(`http://${incoming.headers.host}${incoming.url}`, {
    method: incoming.method ?? 'GET',
    headers,
    body,
  })
}

export function send(answer: Response, to: ServerResponse): void {
  to.writeHead(answer.status, Object.fromEntries(answer.headers))
  if (answer.body) Readable.fromWeb(answer.body as ReadableStream).pipe(to)
  else to.end()
}
