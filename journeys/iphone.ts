/** Makes Linux's WebKit an iPhone, by what a server in front of the app's puts before two of its scripts. */
import { once } from 'node:events'
import { createServer, request } from 'node:http'
import type { AddressInfo } from 'node:net'
import { lacking } from '../scripts/oldest_iphone.mjs'
import { startServer } from './app'

/** As much of private files as SQLite uses. A cache keeps them, as private mode has nothing better. */
const privateFiles = `
  const cache = await caches.open('private files')
  const bytesOf = ({ buffer, byteOffset, byteLength }) => new Uint8Array(buffer, byteOffset, byteLength)
  self.FileSystemHandle = self.FileSystemDirectoryHandle = self.FileSystemFileHandle = class {
    async createSyncAccessHandle() {
      const kept = (await (await cache.match(this.name))?.arrayBuffer()) ?? new ArrayBuffer()
      const file = new ArrayBuffer(kept.byteLength, { maxByteLength: 2 ** 26 })
      const bytes = new Uint8Array(file) // Grows and shrinks with the file.
      bytes.set(new Uint8Array(kept))
      const read = (into, { at }) => {
        const part = bytes.subarray(at, at + into.byteLength)
        bytesOf(into).set(part)
        return part.length
      }
      const write = (from, { at }) => {
        file.resize(Math.max(file.byteLength, at + from.byteLength))
        bytes.set(bytesOf(from), at)
        return from.byteLength
      }
      // Nobody can wait for it here, but the cache keeps the order, which is what a database needs.
      const flush = () => void cache.put(this.name, new Response(bytes.slice()))
      return { read, write, flush, getSize: () => file.byteLength, truncate: size => file.resize(size), close() {} }
    }
  }
  const folder = {
    getDirectoryHandle: async () => folder,
    getFileHandle: async name => Object.assign(new FileSystemFileHandle(), { kind: 'file', name }),
    removeEntry: name => cache.delete(name),
    async *[Symbol.asyncIterator]() {
      for (const { url } of await cache.keys()) yield [url, await folder.getFileHandle(url)]
    },
  }
  Object.defineProperty(navigator, 'storage', { value: { getDirectory: async () => folder } });`

/** There, a tap on a button gives the focus to what can have it around the button, or takes it away. */
const giveButtonsNoFocus = `
  addEventListener('mousedown', event => {
    const button = event.target.closest('button, a')
    if (!button) return
    event.preventDefault()
    const around = button.parentElement.closest('[tabindex]')
    if (around) around.focus({ preventScroll: true })
    else document.activeElement?.blur()
  }, true)`

/** Takes from the page what the oldest iPhone lacks. */
const becomeOldest = `
  for (const place of ${JSON.stringify(lacking)}) {
    const names = place.split('.')
    const name = names.pop()
    const owner = names.reduce((found, name) => found?.[name], globalThis)
    if (owner) Reflect.deleteProperty(owner, name)
  }`

export interface Circumstances {
  /** The oldest iPhone that the app runs on. */
  readonly isOldest?: boolean
  /** Each file of the app is lost on the way when it is first asked for, once its first script is there. */
  readonly isSignalWeak?: boolean
}

export async function serveIPhone({ isOldest = false, isSignalWeak = false }: Circumstances) {
  const app = await startServer()
  const lost = new Set<string>()
  const server = createServer((asked, answer) => {
    const { url = '', method, headers } = asked
    delete headers['accept-encoding'] // Nothing can be put before a compressed script.
    if (isSignalWeak && /^\/assets\/(?!begin-)/.test(url) && !lost.has(url)) {
      lost.add(url)
      // Of a file that has not begun to come, the browser would ask for the rest by itself.
      answer.writeHead(200, { 'Content-Length': 1000 }).write('/', () => answer.destroy())
      return
    }
    const passed = request(app.address + url, { method, headers }, from => {
      answer.writeHead(from.statusCode ?? 502, from.headers)
      if (url.startsWith('/assets/database.worker-')) answer.write(privateFiles)
      if (url.startsWith('/assets/begin-')) answer.write(`${giveButtonsNoFocus};${isOldest ? becomeOldest : ''};`)
      from.pipe(answer)
    })
    asked.pipe(passed.on('error', () => answer.destroy()))
  })
  await once(server.listen(0, '127.0.0.1'), 'listening')
  const stop = () => {
    server.close().closeAllConnections()
    app.stop()
  }
  return { ...app, stop, address: `http://127.0.0.1:${(server.address() as AddressInfo).port}` }
}
