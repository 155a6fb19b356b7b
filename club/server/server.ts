/** Serves the built app and the club's side on this machine. */
import { createServer } from 'node:http'
import { fileURLToPath } from 'node:url'
import { handle, isOurs } from '.'
import { filesOf } from './files'
import { send, toRequest } from './http'

const port = Number(process.env.PORT ?? 4000)
const appFile = filesOf(fileURLToPath(new URL('../app', import.meta.url)))

const server = createServer(async (incoming, outgoing) => {
  try {
    const request = await toRequest(incoming)
    const isClubs = isOurs(incoming.url ?? '')
    send(isClubs ? await handle(request, incoming.socket.remoteAddress ?? '') : await appFile(request), outgoing)
  } catch (error) {
    console.error(error)
    outgoing.writeHead(error instanceof RangeError ? 413 : 500).end()
  }
})

server.listen(port, '127.0.0.1', () => {
  const address = server.address()
  console.log(`Quelmar: http://127.0.0.1:${typeof address === 'object' ? address?.port : port}`)
})

for (const signal of ['SIGTERM', 'SIGINT']) {
  process.on(signal, () => {
    server.close()
    server.closeAllConnections()
  })
}
