/** The flags of all countries, by their two letters. */
import { readFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import { page } from '../server/pages'

const { resolve } = createRequire(import.meta.url)

const read = async (code: string) => readFile(resolve(`flag-icons/flags/4x3/${code.toLowerCase()}.svg`))

page('/QMR_Theme/', async ({ url }) => {
  const [, code = ''] = /\/([a-z]{2})\.svg$/i.exec(new URL(url).pathname) ?? []
  const flag = await read(code).catch(() => undefined)
  if (!flag) return new Response(null, { status: 404 })
  return new Response(new Uint8Array(flag), {
    headers: { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=604800' },
  })
})
