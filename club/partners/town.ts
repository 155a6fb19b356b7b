/** The map under the partners' shops: a quiet plan of the club's town, and plain streets everywhere else. */
import { GetApiKeyGoogleMaps } from '../../src/partners/endpoints'
import { answer } from '../server/answers'
import { page } from '../server/pages'
import { addressOf } from '../server/security'

const stadium = { latitude: 38.5229, longitude: -8.8931 }

/** The zoom in whose pixels the town is drawn: one is nearly two metres. */
const scale = 16
const worldSize = 256 * 2 ** scale

const centre = {
  x: ((stadium.longitude + 180) / 360) * worldSize,
  y: (0.5 - Math.asinh(Math.tan((stadium.latitude * Math.PI) / 180)) / (2 * Math.PI)) * worldSize,
}

const streets = `<pattern id="s" width="300" height="230" patternUnits="userSpaceOnUse" patternTransform="rotate(-8) skewX(6)">
<path d="M0 0H300M0 120H300M0 0V230M170 0V120M90 120V230" stroke="#fff" stroke-width="14" fill="none"/></pattern>`

const town = `<path d="M-5000-1500C-2500-1050-900-1150 0-1260S2600-1700 5000-1500C5000-5000-5000-5000-5000-1500z" fill="#d5dadc" stroke="#fff" stroke-width="34"/>
<path d="M-420-1190L-360-1520 120-1640M560-1330L600-1560 900-1620" fill="none" stroke="#fff" stroke-width="26"/>
<g fill="#dadfd3"><path d="M-560 330l260-70 50 210-260 70z"/><path d="M480-620l330-50 30 200-330 50z"/></g>
<g transform="rotate(-8)"><rect x="-120" y="-160" width="240" height="320" rx="80" fill="#c9c9c9"/>
<rect x="-62" y="-100" width="124" height="200" fill="#dadfd3"/><path d="M-62 0H62M-16 0a16 16 0 1 0 32 0a16 16 0 1 0-32 0" fill="none" stroke="#fff" stroke-width="5"/></g>
<g font-family="Arial, sans-serif" font-size="32" fill="#595959" text-anchor="middle">
<text y="230">Estádio</text><text x="150" y="-1690">Farol</text><text x="-900" y="-1500">Porto</text></g>`

/** One tile: each shows its own part of the same drawing. */
function drawTile(z: number, x: number, y: number): string {
  const size = 256 * 2 ** (scale - z)
  const part = [x * size - centre.x, y * size - centre.y, size, size].map(Math.round)
  const ground = `d="M${part[0]} ${part[1]}h${size}v${size}h-${size}z"`
  // From far away, the streets would be no more than noise.
  const drawing = z < 12 ? '' : `${streets}<path ${ground} fill="url(#s)"/>${town}`
  return `<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256" viewBox="${part.join(' ')}"><path ${ground} fill="#ececec"/>${drawing}</svg>`
}

page('/tiles/', request => {
  const [, z, x, y] = /^\/tiles\/(\d+)\/(\d+)\/(\d+)\.svg$/.exec(new URL(request.url).pathname) ?? []
  if (!z) return new Response(null, { status: 404 })
  return new Response(drawTile(Number(z), Number(x), Number(y)), {
    headers: { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=86400' },
  })
})

answer(GetApiKeyGoogleMaps, () => ({
  ApiKey: process.env.MAP_KEY ?? '',
  TileAddress: addressOf('MAP', '/tiles/{z}/{x}/{y}.svg'),
}))
