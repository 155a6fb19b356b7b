/** Serves the built app: its files, and its one page for every address of a screen. */
import { readFile } from 'node:fs/promises'
import { extname, join, normalize } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, constants } from 'node:zlib'
import { securityPolicy } from './security'

const types: Readonly<Record<string, string>> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.webmanifest': 'application/manifest+json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
}

const compress = promisify(brotliCompress)
/** Nearly as small as the best, at a fraction of the time. */
const quality = { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }
const alreadyCompressed = new Set(['.png', '.woff2'])

interface File {
  readonly content: Buffer<ArrayBuffer>
  readonly compressed: Buffer<ArrayBuffer> | undefined
}

/** An address that nobody can read leads nowhere in the app, which says so. */
function decoded(path: string): string {
  try {
    return decodeURIComponent(path)
  } catch {
    return '/'
  }
}

/** Answers requests for the files of a folder. */
export function filesOf(folder: string) {
  const policy = securityPolicy()
  const read = new Map<string, Promise<File | undefined>>()

  async function load(path: string): Promise<File | undefined> {
    const content = await readFile(join(folder, path)).catch(() => undefined)
    if (!content) return undefined
    const isCompressed = alreadyCompressed.has(extname(path))
    return {
      content: Buffer.from(content),
      compressed: isCompressed ? undefined : Buffer.from(await compress(content, quality)),
    }
  }

  return async (request: Request): Promise<Response> => {
    const { pathname } = new URL(request.url)
    const asked = normalize(decoded(pathname))
    const path = extname(asked) ? asked : '/index.html'
    const loading = read.get(path) ?? load(path)
    read.set(path, loading)
    const file = await loading
    if (!file) {
      read.delete(path)
      return new Response(null, { status: 404 })
    }
    const isBrotli = file.compressed && /\bbr\b/.test(request.headers.get('Accept-Encoding') ?? '')
    return new Response(isBrotli ? file.compressed : file.content, {
      headers: {
        'Content-Type': types[extname(path)] ?? 'application/octet-stream',
        // Files under assets/ carry their content's fingerprint in their name.
        'Cache-Control': path.startsWith('/assets/') ? 'public, max-age=31536000, immutable' : 'no-cache',
        'Content-Security-Policy': policy,
        'X-Content-Type-Options': 'nosniff',
        Vary: 'Accept-Encoding',
        ...(isBrotli && { 'Content-Encoding': 'br' }),
      },
    })
  }
}
