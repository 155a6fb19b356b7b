// Draws the club's short videos anew: `node club/media_videos/draw.mjs`. Needs Chromium and ffmpeg;
// the app and its tests only need the files that lie here.
import { spawnSync } from 'node:child_process'
import { mkdtempSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { chromium } from 'playwright-core'

const width = 640
const height = 360
const framesPerSecond = 24

/** Runs in the page; `drawings` hold a function for each video, which draws the picture at a second. */
function scenes() {
  const canvas = document.querySelector('canvas')
  const paint = canvas.getContext('2d')
  const random = seed => {
    const value = Math.sin(seed * 127.1) * 43758.5453
    return value - Math.floor(value)
  }
  const ease = part => {
    const within = Math.min(1, Math.max(0, part))
    return within * within * (3 - 2 * within)
  }
  const between = (from, to, part) => from + (to - from) * ease(part)
  const disc = (x, y, radius, colour) => {
    paint.fillStyle = colour
    paint.beginPath()
    paint.arc(x, y, radius, 0, 7)
    paint.fill()
  }

  function grass(stripes) {
    for (let stripe = 0; stripe < stripes; stripe++) {
      paint.fillStyle = stripe % 2 ? '#5c7a52' : '#55724b'
      paint.fillRect((canvas.width / stripes) * stripe, 0, canvas.width / stripes + 1, canvas.height)
    }
    paint.strokeStyle = '#f4f4f4'
    paint.lineWidth = 3
  }

  /** Where something is that moves from one point to the next: [second, x, y]. */
  function along(path, second) {
    const next = path.findIndex(([at]) => at > second)
    if (next < 0) return path[path.length - 1].slice(1)
    if (next === 0) return path[0].slice(1)
    const [from, x, y] = path[next - 1]
    const [to, nextX, nextY] = path[next]
    const part = (second - from) / (to - from)
    return [between(x, nextX, part), between(y, nextY, part)]
  }

  const crowd = (second, line, size, colour) => {
    paint.fillStyle = colour
    for (let person = -1; person < canvas.width / size; person++) {
      const seed = person + line * 3.7
      const hop = Math.abs(Math.sin(second * 3.2 + random(seed) * 3)) * size * 0.3
      const x = person * size * 1.1 + random(seed + 9) * size * 0.4
      const y = line - hop + random(seed + 5) * size * 0.3
      disc(x, y, size * 0.36, colour)
      paint.fillRect(x - size * 0.5, y + size * 0.34, size, canvas.height)
      if (random(seed + 2) < 0.4) {
        const lean = Math.sin(second * 2.4 + seed) * size * 0.2
        paint.strokeStyle = colour
        paint.lineWidth = size * 0.2
        paint.lineCap = 'round'
        paint.beginPath()
        paint.moveTo(x + size * 0.4, y + size * 0.6)
        paint.lineTo(x + size * 0.5 + lean, y - size * 0.9)
        paint.stroke()
      }
    }
  }

  return {
    /** The floodlights go on, one mast after the other, and the stand wakes up. */
    floodlights(second) {
      const lit = [0.6, 1.5, 2.4].map(from => ease((second - from) * 2.5))
      const light = lit.reduce((sum, one) => sum + one, 0) / 3
      const sky = paint.createLinearGradient(0, 0, 0, canvas.height)
      sky.addColorStop(0, `hsl(220 14% ${9 + light * 18}%)`)
      sky.addColorStop(1, `hsl(215 10% ${14 + light * 44}%)`)
      paint.fillStyle = sky
      paint.fillRect(0, 0, canvas.width, canvas.height)
      for (const [mast, power] of lit.entries()) {
        const x = 110 + mast * 210
        const y = 70 + (mast % 2) * 14
        paint.fillStyle = '#1b1c1f'
        paint.fillRect(x - 3, y, 6, 260)
        const glow = paint.createRadialGradient(x, y, 4, x, y, 150)
        glow.addColorStop(0, `rgb(255 252 240 / ${power * 85}%)`)
        glow.addColorStop(1, 'rgb(255 252 240 / 0%)')
        paint.fillStyle = glow
        paint.fillRect(x - 150, y - 150, 300, 300)
        for (let lamp = 0; lamp < 8; lamp++) {
          disc(x - 27 + (lamp % 4) * 18, y - 9 + Math.floor(lamp / 4) * 18, 7, power > 0.1 ? '#fffdf2' : '#34363b')
        }
      }
      crowd(second * light, 236, 26, `hsl(220 5% ${13 + light * 20}%)`)
      crowd(second * light + 1, 272, 36, `hsl(220 5% ${9 + light * 11}%)`)
      crowd(second * light + 2, 318, 52, '#101113')
    },

    /** The goal of the week, on the coach's board. */
    goal(second) {
      grass(10)
      paint.strokeRect(20, 20, 700, 320)
      paint.strokeRect(-60, 100, 200, 160)
      paint.strokeRect(-60, 140, 120, 80)
      paint.beginPath()
      paint.arc(640, 180, 70, 0, 7)
      paint.stroke()
      const shaken = second > 4.2 && second < 5 ? Math.sin(second * 40) * 3 : 0
      paint.lineWidth = 1
      for (let net = 0; net <= 6; net++) {
        paint.beginPath()
        paint.moveTo(2 + shaken, 150 + net * 10)
        paint.lineTo(20, 150 + net * 10)
        paint.stroke()
      }
      const ours = [
        [
          [0, 520, 90],
          [1.2, 430, 70],
          [6, 300, 80],
        ],
        [
          [0, 470, 250],
          [2.4, 250, 292],
          [6, 190, 280],
        ],
        [
          [0, 400, 170],
          [3.2, 150, 170],
          [4.6, 130, 160],
          [6, 60, 60],
        ],
        [
          [0, 560, 200],
          [6, 380, 190],
        ],
      ]
      const theirs = [
        [
          [0, 380, 110],
          [3, 250, 110],
          [6, 180, 120],
        ],
        [
          [0, 360, 250],
          [3, 220, 250],
          [6, 160, 230],
        ],
        [
          [0, 300, 180],
          [3.4, 178, 196],
          [6, 120, 190],
        ],
        [
          [0, 40, 180],
          [3.9, 44, 170],
          [4.2, 40, 205],
          [6, 40, 205],
        ],
      ]
      const ball = [
        [0, 512, 98],
        [0.7, 480, 92],
        [2.2, 262, 284],
        [2.6, 244, 284],
        [3.4, 150, 180],
        [4.2, 14, 158],
        [6, 12, 160],
      ]
      for (const player of theirs) disc(...along(player, second), 12, '#e9e9e6')
      for (const player of ours) disc(...along(player, second), 12, '#c30000')
      disc(...along(ball, second), 6, '#161616')
      disc(...along(ball, second), 4.5, '#ffffff')
    },

    /** Monday's training: six pass the ball around, two run after it. */
    training(second) {
      grass(8)
      const players = Array.from({ length: 6 }, (_, player) => {
        const turn = (player / 6) * Math.PI * 2 + Math.sin(second + player) * 0.06
        return [320 + Math.cos(turn) * 190, 180 + Math.sin(turn) * 128]
      })
      for (const [x, y] of [
        [80, 40],
        [560, 40],
        [80, 320],
        [560, 320],
      ])
        disc(x, y, 7, '#ddd01c')
      const order = [0, 2, 5, 3, 1, 4, 2, 0, 3, 5, 0]
      const pass = second / 0.6
      const from = players[order[Math.floor(pass) % order.length]]
      const to = players[order[(Math.floor(pass) + 1) % order.length]]
      const part = (pass % 1) * 1.25
      const ball = [between(from[0], to[0], part), between(from[1], to[1], part)]
      for (const player of players) disc(...player, 14, '#c30000')
      for (const [chaser, late] of [
        [0, 0.34],
        [1, 0.2],
      ]) {
        const x = 320 + (ball[0] - 320) * late + (chaser ? 26 : -26)
        disc(x, 180 + (ball[1] - 180) * late + (chaser ? -14 : 14), 14, '#ddd01c')
      }
      disc(...ball, 7, '#161616')
      disc(...ball, 5.5, '#ffffff')
    },

    /** The south stand before kick-off: scarves from end to end. */
    scarves(second) {
      paint.fillStyle = '#2b2c30'
      paint.fillRect(0, 0, canvas.width, canvas.height)
      for (let row = 0; row < 5; row++) {
        const size = 26 + row * 9
        const y = 62 + row * 66
        crowd(second / 2 + row, y + size * 0.9, size, `hsl(220 4% ${30 - row * 5}%)`)
        for (let scarf = -1; scarf * size * 3.1 < canvas.width; scarf++) {
          const x = scarf * size * 3.1 + (row % 2) * size * 1.5
          const sway = Math.sin(second * Math.PI + row * 0.7) * size * 0.35
          paint.save()
          paint.translate(x + sway, y)
          paint.rotate(Math.sin(second * Math.PI + scarf) * 0.07)
          for (let band = 0; band < 5; band++) {
            paint.fillStyle = band % 2 ? '#ddd01c' : '#c30000'
            paint.fillRect(band * size * 0.52, 0, size * 0.53, size * 0.42)
          }
          paint.restore()
        }
      }
    },
  }
}

const videos = [
  { name: 'floodlights', seconds: 6, posterAt: 4.5 },
  { name: 'goal', seconds: 6, posterAt: 2.9 },
  { name: 'training', seconds: 6, posterAt: 0.3 },
  { name: 'scarves', seconds: 4, posterAt: 0.5 },
]

const toFile = file => fileURLToPath(new URL(file, import.meta.url))

function encode(...options) {
  const { status, stderr } = spawnSync('ffmpeg', ['-y', '-loglevel', 'error', ...options], { encoding: 'utf8' })
  if (status !== 0) throw new Error(stderr)
}

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' })
const page = await browser.newPage({ viewport: { width, height } })
await page.setContent(`<body style="margin:0"><canvas width="${width}" height="${height}"></canvas>`)
await page.addScriptTag({ content: `globalThis.drawings = (${scenes})()` })

for (const { name, seconds, posterAt } of videos) {
  const frames = mkdtempSync(join(tmpdir(), `${name}-`))
  const frame = async second => {
    const data = await page.evaluate(
      ([name, second]) => {
        globalThis.drawings[name](second)
        return document.querySelector('canvas').toDataURL('image/png')
      },
      [name, second],
    )
    return Buffer.from(data.slice(data.indexOf(',') + 1), 'base64')
  }
  for (let number = 0; number < seconds * framesPerSecond; number++) {
    writeFileSync(join(frames, `${String(number).padStart(4, '0')}.png`), await frame(number / framesPerSecond))
  }
  const pictures = ['-framerate', String(framesPerSecond), '-i', join(frames, '%04d.png')]
  const small = ['-c:v', 'libvpx-vp9', '-pix_fmt', 'yuv420p', '-crf', '40', '-b:v', '0', '-row-mt', '1', '-an']
  encode(...pictures, ...small, toFile(`${name}.webm`))
  writeFileSync(join(frames, 'poster.png'), await frame(posterAt))
  encode('-i', join(frames, 'poster.png'), '-quality', '70', toFile(`${name}.webp`))
}
await browser.close()
