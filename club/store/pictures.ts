/** The pictures of the store, below "/produtos/". */
import { page } from '../server/pages'

const folder = '/produtos/'

export const productPicture = (name: string): string => `${folder}${name}.webp`

/** The same for a tile. */
export const smallPicture = (name: string): string => `${folder}small/${name}.webp`

const files = import.meta.glob<string>('./pictures/**/*.webp', { query: '?inline', import: 'default', eager: true })

/** A badge's file tells its group and its place on the shirt: "respeito_g1_right.svg". */
export const badgePicture = (badge: string, group: number, place: string): string =>
  `${folder}${badge}_g${group}_${place}.svg`

/** Patches as they are sewn onto sleeves. */
const badges: Readonly<Record<string, string>> = {
  campeonato:
    '<path fill="#161616" d="M4 4h56v34c0 14-14 20-28 24C18 58 4 52 4 38z"/><path fill="#ddd01c" d="M32 12l5 12h13l-10 8 4 13-12-8-12 8 4-13-10-8h13z"/>',
  respeito:
    '<rect x="4" y="8" width="56" height="48" rx="8" fill="#1d4e89"/><path fill="none" stroke="#fff" stroke-width="5" d="M16 38l10-10 6 6 6-6 10 10"/>',
  'taca-da-costa':
    '<circle cx="32" cy="32" r="28" fill="#0f7c8a"/><path fill="#fff" d="M20 16h24v10c0 8-5 13-10 14v6h8v5H22v-5h8v-6c-5-1-10-6-10-14z"/>',
  'finalista-2026':
    '<rect x="2" y="20" width="60" height="24" rx="12" fill="#ddd01c"/><text x="32" y="38" font-family="sans-serif" font-size="17" font-weight="800" text-anchor="middle">2026</text>',
}

const kept = { 'Cache-Control': 'public, max-age=86400' }

page(folder, async request => {
  const name = new URL(request.url).pathname.slice(folder.length)
  const file = files[`./pictures/${name}`]
  if (file) return new Response(await (await fetch(file)).blob(), { headers: kept })
  const [badge = ''] = name.split('_')
  if (!Object.hasOwn(badges, badge)) return new Response(null, { status: 404 })
  return new Response(
    `<svg xmlns="http://www.w3.org/2000/svg" width="128" height="128" viewBox="0 0 64 64">${badges[badge]}</svg>`,
    {
      headers: { ...kept, 'Content-Type': 'image/svg+xml' },
    },
  )
})
