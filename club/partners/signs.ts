/** The partners' signs, drawn from icons: "/signs/bread-2.svg". */
import { readFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import { page } from '../server/pages'

const { resolve } = createRequire(import.meta.url)

const colours = ['#7a4a1b', '#0e5a66', '#1f2d6e', '#0a7a55', '#7b2d5b', '#8a5300', '#3f3f3f', '#5b3a8e']

/** The address of a sign; each number has another colour. */
export const signOf = (icon: string, number: number): string => `/signs/${icon}-${number % colours.length}.svg`

/** Nothing for an icon that there is not. */
async function drawingOf(icon: string): Promise<string | undefined> {
  try {
    return await readFile(resolve(`@tabler/icons/filled/${icon}.svg`), 'utf8')
  } catch {
    return undefined
  }
}

page('/signs/', async request => {
  const [, icon = '', colour] = /^\/signs\/([a-z\d-]+)-(\d)\.svg$/.exec(new URL(request.url).pathname) ?? []
  const drawing = await drawingOf(icon)
  if (!drawing) return new Response(null, { status: 404 })
  return new Response(drawing.replace('currentColor', colours[Number(colour)] ?? ''), {
    headers: { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=86400' },
  })
})
