import { page } from './pages'

/** Serves files that the build has taken in, each under its name. */
export function serveFiles(folder: string, files: Readonly<Record<string, string>>): void {
  const byName = new Map(Object.entries(files).map(([path, address]) => [path.split('/').at(-1), address]))
  page(folder, request => {
    const [, type = '', encoded] =
      /^data:([\w/]+);base64,(.+)/.exec(byName.get(new URL(request.url).pathname.replace(folder, '')) ?? '') ?? []
    if (!encoded) return new Response(null, { status: 404 })
    const content = new Blob([Buffer.from(encoded, 'base64')], { type })
    // Players ask for a video in parts, and some phones play no other.
    const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(request.headers.get('Range') ?? '') ?? []
    const from = Number(first ?? 0)
    const to = Math.min(Number(last || content.size - 1), content.size - 1)
    if (from > to) return new Response(null, { status: 416, headers: { 'Content-Range': `bytes */${content.size}` } })
    return new Response(content.slice(from, to + 1, content.type), {
      status: first === undefined ? 200 : 206,
      headers: {
        'Accept-Ranges': 'bytes',
        'Content-Length': String(to + 1 - from),
        ...(first !== undefined && { 'Content-Range': `bytes ${from}-${to}/${content.size}` }),
        'Cache-Control': 'public, max-age=604800',
      },
    })
  })
}
