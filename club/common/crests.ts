/** The crests of the teams, drawn from a colour and a form, under "/crests/". */
import { page } from '../server/pages'

const drawings = {
  beam: (color: string) =>
    `<path fill="${color}" d="M3 0h58v36c0 18-12 25-29 32C15 61 3 54 3 36z"/><circle cx="32" cy="29" r="15.3" fill="none" stroke="#fff" stroke-width="9.3"/><path fill="#ddd01c" stroke="${color}" stroke-width="3.5" stroke-linejoin="round" paint-order="stroke" d="M33 30l25.8 13.3a30 30 0 0 1-11 14.2z"/>`,
  diamond: (color: string) =>
    `<path fill="#fff" stroke="${color}" stroke-width="2" d="M32 4l30 30-30 30L2 34z"/><path fill="${color}" d="M32 18l16 16-16 16-16-16z"/>`,
  disc: (color: string) =>
    `<circle cx="32" cy="34" r="30" fill="${color}"/><path fill="#fff" d="M2 28h60v12H2z"/><circle cx="32" cy="34" r="11" fill="${color}" stroke="#fff" stroke-width="4"/>`,
  shield: (color: string) =>
    `<path fill="${color}" d="M4 4h56v32c0 16-12 24-28 30C16 60 4 52 4 36z"/><path fill="#fff" d="M26 4h12v60l-6 2-6-2z"/>`,
  square: (color: string) =>
    `<rect x="4" y="6" width="56" height="56" rx="8" fill="${color}"/><path fill="#fff" d="M12 62L60 14v16L28 62z"/>`,
}

export type Drawing = keyof typeof drawings

const crests = new Map<string, string>()

/** Draws a crest and answers its address. */
export function crestOf(name: string, color: string, drawing: Drawing): string {
  const plain = name.normalize('NFD').replace(/[^a-z]/gi, '')
  const address = `/crests/${plain.toLowerCase()}.svg`
  crests.set(
    address,
    `<svg xmlns="http://www.w3.org/2000/svg" width="128" height="136" viewBox="0 0 64 68">${drawings[drawing](color)}</svg>`,
  )
  return address
}

page('/crests/', request => {
  const crest = crests.get(new URL(request.url).pathname)
  if (!crest) return new Response(null, { status: 404 })
  return new Response(crest, { headers: { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'public, max-age=86400' } })
})
