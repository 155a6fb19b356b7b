/**
 * The club's photographs, drawn by code: grey scenes under "/pictures/", each seed another picture.
 *
 *   pictureOf('crowd', 7)   // "/pictures/crowd-7.svg"
 */
import { page } from '../server/pages'

const width = 800
const height = 500

/** Numbers that look random and are the same at every visit. */
class Dice {
  constructor(private seed: number) {}

  between(least: number, most: number): number {
    this.seed = (this.seed + 0x6d2b79f5) | 0
    let mixed = Math.imul(this.seed ^ (this.seed >>> 15), 1 | this.seed)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    const fraction = ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32
    return Math.round((least + fraction * (most - least)) * 10) / 10
  }

  chance = (of: number): boolean => this.between(0, 1) < of
}

const times = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, i) => draw(i)).join('')

/** A warm grey: 0 is black, 100 white. */
const grey = (light: number) => `hsl(20 4% ${light}%)`

const rectangle = (x: number, y: number, w: number, h: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" fill="${fill}" ${more}/>`
const circle = (x: number, y: number, r: number, fill: string, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" ${more}/>`
const path = (d: string, fill: string, more = '') => `<path d="${d}" fill="${fill}" ${more}/>`
const line = (d: string, stroke: string, thickness: number, more = '') =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${thickness}" stroke-linecap="round" ${more}/>`
const group = (content: string, more: string) => `<g ${more}>${content}</g>`
/** Out of focus, as what stands close to the camera or far behind. */
const blurred = (content: string, by: 'soft' | 'strong') => group(content, `filter="url(#${by})"`)
const background = (fill: string) => rectangle(0, 0, width, height, fill)

/** Light that falls in from one place. */
function light(x: number, y: number, reach: number, brightness = 0.9): string {
  const id = `l${Math.round(x)}-${Math.round(y)}-${Math.round(reach)}`
  return `<radialGradient id="${id}" gradientUnits="userSpaceOnUse" cx="${x}" cy="${y}" r="${reach}">
    <stop stop-color="#fff" stop-opacity="${brightness}"/><stop offset="1" stop-color="#fff" stop-opacity="0"/>
    </radialGradient>${background(`url(#${id})`)}`
}

/** A person seen from behind, from the waist up. */
function supporter(dice: Dice, x: number, y: number, size: number, fill: string): string {
  const raised = dice.chance(0.3)
  const arm = (side: 1 | -1) =>
    line(
      `M${x + side * size * 0.9} ${y + size * 1.7}L${x + side * size * dice.between(1, 1.5)} ${y - size * dice.between(0.8, 2)}`,
      fill,
      size * 0.42,
    )
  const body = path(
    `M${x - size * 1.5} ${y + size * 6}V${y + size * 2}q0 ${-size} ${size} ${-size}h${size}q${size} 0 ${size} ${size}V${y + size * 6}z`,
    fill,
  )
  return circle(x, y, size, fill) + body + (raised ? arm(1) + (dice.chance(0.5) ? arm(-1) : '') : '')
}

function row(dice: Dice, y: number, size: number, fill: string): string {
  const step = size * 2.7
  return times(Math.ceil(width / step) + 1, i =>
    supporter(dice, i * step + dice.between(-size / 2, size / 2), y + dice.between(-size / 2, size / 2), size, fill),
  )
}

function ball(x: number, y: number, r: number): string {
  const patch = (away: number, turn: number, size: number) => {
    const corners = Array.from({ length: 5 }, (_, i) => {
      const angle = turn + i * 1.2566
      return `${x + Math.sin(turn) * away * r + Math.sin(angle) * size * r} ${y - Math.cos(turn) * away * r - Math.cos(angle) * size * r}`
    })
    return path(`M${corners.join('L')}z`, grey(20))
  }
  return (
    `<ellipse cx="${x}" cy="${y + r}" rx="${r * 1.2}" ry="${r * 0.2}" fill="#000" opacity=".35"/>` +
    circle(x, y, r, grey(92)) +
    patch(0, 0.3, 0.3) +
    times(5, i => patch(0.76, 0.93 + i * 1.2566, 0.2)) +
    circle(x, y, r, 'url(#round)')
  )
}

const grass = (dice: Dice, from: number) =>
  rectangle(0, from, width, height - from, grey(42)) +
  times(8, i => {
    const top = dice.between(380, 420)
    return i % 2
      ? path(`M${top - 400 + i * 100 - 200} ${from}l60 0L${i * 220 - 480} ${height}h-220z`, grey(47), 'opacity=".8"')
      : ''
  })

const scenes = {
  crowd: dice =>
    background(grey(58)) +
    light(dice.between(200, 650), dice.between(20, 90), dice.between(380, 520)) +
    row(dice, 300, 17, grey(44)) +
    row(dice, 345, 25, grey(31)) +
    blurred(row(dice, 430, 42, grey(13)), 'soft'),

  net: dice => {
    const gap = dice.between(52, 74)
    const lean = dice.between(0.85, 1.1)
    const threads = times(34, i => {
      const x = (i - 12) * gap
      return `M${x} 0L${x + height * lean} ${height}M${x} ${height}L${x + height * lean} 0`
    })
    return (
      background(grey(27)) +
      blurred(light(dice.between(100, 700), 140, 300, 0.5) + rectangle(0, 360, width, 140, grey(36)), 'soft') +
      line(threads, grey(74), 5) +
      (dice.chance(0.5) ? ball(dice.between(250, 550), 330, 84) : '')
    )
  },

  pitch: dice => {
    const stripes = times(9, i => rectangle(0, i * 60, width, 60, grey(i % 2 ? 57 : 62)))
    const lines = `M60 -20V400H740V-20M230 -20V150H570V-20M310 400a105 90 0 0 1 180 0`
    return (
      background(grey(60)) +
      group(
        stripes + line(lines, '#fff', 7) + circle(400, 265, 7, '#fff'),
        `transform="rotate(${dice.between(-14, 14)} 400 250) scale(${dice.between(1, 1.25)})"`,
      ) +
      light(dice.between(0, 800), 0, 600, 0.28)
    )
  },

  shirt: dice => {
    const number = Math.round(dice.between(2, 30))
    const shape = 'M290 90l-150 70 50 120 62-26v226h296V254l62 26 50-120-150-70q-110 70-220 0z'
    return (
      background(grey(70)) +
      light(dice.between(100, 700), 60, 520, 0.6) +
      path(shape, '#000', 'opacity=".22" transform="translate(16 18)"') +
      path(shape, grey(24)) +
      path('M290 90q110 70 220 0l-16-8q-94 52-188 0z', grey(88)) +
      line('M252 254q26 90 0 226M548 254q-26 90 0 226', grey(17), 8) +
      `<text x="400" y="385" text-anchor="middle" font-family="Archivo, Arial, sans-serif" font-weight="800" font-size="190" fill="${grey(92)}">${number}</text>`
    )
  },

  boots: dice => {
    const x = dice.between(0, 120)
    const leg = path('M168 262q60 36 124-6L316-10H182z', grey(86)) + path('M171 190l126 8 4-34-128-8z', grey(40))
    const boot = path('M158 248q-16 70-8 128h372q34-34-18-48-106-24-176-80-24-16-50 6-58 34-120-6z', grey(16))
    const laces = line('M322 270l26-20M350 290l24-22M380 306l22-22', grey(90), 7)
    const studs = times(6, i => rectangle(170 + i * 58, 376, 24, 18, grey(10)))
    return (
      background(grey(62)) +
      blurred(light(dice.between(100, 700), 100, 420, 0.7), 'strong') +
      grass(dice, 366) +
      rectangle(0, 402, width, 22, '#fff', 'opacity=".85"') +
      group(leg + boot + laces + studs, `transform="translate(${x} 8)"`) +
      ball(x + 620, 322, 76)
    )
  },

  city: dice => {
    const houses = (from: number, size: number, fill: string) =>
      times(Math.ceil(width / size) + 1, i => {
        const top = from - dice.between(0, size)
        const x = i * size
        const roof = dice.chance(0.6)
          ? path(`M${x - 4} ${top}l${size / 2 + 4} -${size * 0.3}l${size / 2 + 4} ${size * 0.3}z`, fill)
          : ''
        return roof + rectangle(x, top, size + 1, 340 - top, fill)
      })
    const tower = dice.between(520, 700)
    return (
      background(grey(76)) +
      light(tower, 110, 420) +
      path(`M0 ${dice.between(180, 230)}Q200 130 420 220T800 190V360H0z`, grey(64)) +
      houses(270, 58, grey(48)) +
      houses(310, 44, grey(33)) +
      path(`M${tower - 16} 120h32l12 220h-56z`, grey(90)) +
      rectangle(tower - 20, 100, 40, 22, grey(20)) +
      rectangle(0, 340, width, 160, grey(52)) +
      times(26, () =>
        rectangle(dice.between(-40, 780), dice.between(350, 490), dice.between(30, 130), 3, grey(70), 'opacity=".7"'),
      )
    )
  },

  stadium: dice => {
    const mast = (x: number) => rectangle(x - 4, 90, 8, 210, grey(20)) + rectangle(x - 42, 56, 84, 40, '#fff')
    return (
      background(grey(24)) +
      light(130, 76, 330) +
      light(670, 76, 330) +
      mast(130) +
      mast(670) +
      path('M0 250Q400 170 800 250V390H0z', grey(32)) +
      times(5, r =>
        times(40, i =>
          circle(
            i * 20 + (r % 2) * 10 + dice.between(-2, 2),
            268 + r * 20 - Math.sin((i / 39) * Math.PI) * 38,
            7,
            grey(dice.between(34, 66)),
          ),
        ),
      ) +
      grass(dice, 360) +
      rectangle(0, 372, width, 5, '#fff') +
      line('M260 440a140 34 0 1 0 280 0a140 34 0 1 0 -280 0M400 376V500', '#fff', 5)
    )
  },

  training: dice => {
    const runner = (x: number, size: number) => {
      const limbs = 'M0-4.4L-.3-2.4 1.1-1.6 .7 0M-.3-2.4L-1.2-1.2-2.4-1.5M0-4.2L1.1-3.4 1.9-4M0-4.2L-1.2-3.6-1.3-2.6'
      const body = line(limbs, grey(20), 0.75, 'stroke-linejoin="round"') + circle(0.25, -5.3, 0.62, grey(24))
      return group(body, `transform="translate(${x} 350) scale(${size})"`)
    }
    const cone = (x: number) =>
      path(`M${x} 470l34-96 34 96z`, grey(90)) + path(`M${x + 12} 436l6-18h32l6 18z`, grey(40))
    return (
      background(grey(70)) +
      light(dice.between(80, 720), 170, 460) +
      blurred(path('M0 250L130 200 300 240 470 190 640 236 800 200V340H0z', grey(56)), 'strong') +
      grass(dice, 320) +
      blurred(
        times(5, i => runner(90 + i * 160 + dice.between(-40, 40), dice.between(24, 32))),
        'soft',
      ) +
      cone(dice.between(60, 200)) +
      cone(dice.between(560, 690)) +
      ball(dice.between(320, 460), 410, 56)
    )
  },

  player: dice => {
    const x = dice.between(300, 500)
    return (
      background(grey(30)) +
      blurred(
        times(26, () =>
          circle(dice.between(0, 800), dice.between(20, 330), dice.between(8, 26), grey(dice.between(38, 64))),
        ),
        'strong',
      ) +
      light(x + 150, 60, 430, 0.55) +
      path(`M${x - 230} 500q0-160 120-190l70-24v-50h80v50l70 24q120 30 120 190z`, grey(15)) +
      path(`M${x - 66} 170q0-92 66-92t66 92q0 92-66 96-66-4-66-96z`, grey(19)) +
      line(`M${x + 46} 92q26 36 20 92-4 46-24 66M${x + 112} 312q92 24 108 130`, grey(82), 5, 'opacity=".8"')
    )
  },

  microphones: dice =>
    background(grey(38)) +
    blurred(
      times(12, i => rectangle((i % 4) * 220 - 30, Math.floor(i / 4) * 120, 130, 62, grey(dice.between(46, 62)))),
      'strong',
    ) +
    light(dice.between(150, 650), 30, 480, 0.5) +
    rectangle(0, 410, width, 90, grey(18)) +
    times(4, i => {
      const x = 190 + i * 140 + dice.between(-24, 24)
      const top = dice.between(190, 260)
      return (
        line(`M${x} 430L${x + (400 - x) * 0.12} ${top + 60}`, grey(14), 12) +
        rectangle(x - 24 + (400 - x) * 0.12, top, 48, 84, grey(i % 2 ? 22 : 80), 'rx="24"')
      )
    }),

  trophy: dice =>
    background(grey(22)) +
    blurred(
      times(40, () => rectangle(dice.between(0, 800), dice.between(0, 480), 14, 8, grey(dice.between(50, 90)))),
      'soft',
    ) +
    light(400, 190, 360, 0.5) +
    line('M300 130q-90 0-70 80t110 70M500 130q90 0 70 80t-110 70', grey(72), 16) +
    path('M290 90h220q0 210-86 236v60h60v40H316v-40h60v-60Q290 300 290 90z', grey(84)) +
    path('M330 100h44q0 170 24 210-68-40-68-210z', '#fff', 'opacity=".7"') +
    rectangle(286, 426, 228, 44, grey(12)),
} satisfies Readonly<Record<string, (dice: Dice) => string>>

export type Scene = keyof typeof scenes

export const pictureOf = (scene: Scene, seed: number): string => `/pictures/${scene}-${seed}.svg`

/** Each picture is taken from a little nearer or further to the side. */
function frame(content: string, dice: Dice): string {
  const zoom = dice.between(1, 1.3)
  const left = dice.between(0, width - width / zoom)
  const top = dice.between(0, height - height / zoom)
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"
viewBox="${left} ${top} ${width / zoom} ${height / zoom}" preserveAspectRatio="xMidYMid slice">
<defs>
<filter id="soft" x="-10%" y="-10%" width="120%" height="120%"><feGaussianBlur stdDeviation="5"/></filter>
<filter id="strong" x="-10%" y="-10%" width="120%" height="120%"><feGaussianBlur stdDeviation="14"/></filter>
<radialGradient id="round" cx=".35" cy=".3" r=".8"><stop stop-opacity="0"/><stop offset="1" stop-opacity=".55"/></radialGradient>
<radialGradient id="edge" r=".75"><stop offset=".6" stop-opacity="0"/><stop offset="1" stop-opacity=".35"/></radialGradient>
</defs>${content}${background('url(#edge)')}</svg>`
}

const isScene = (name: string): name is Scene => Object.hasOwn(scenes, name)

page('/pictures/', request => {
  const [, scene = '', seed] = /^\/pictures\/(\w+)-(\d+)\.svg$/.exec(new URL(request.url).pathname) ?? []
  if (!isScene(scene)) return new Response(null, { status: 404 })
  const dice = new Dice(Number(seed) * 7919)
  return new Response(frame(scenes[scene](dice), dice), {
    headers: { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'public, max-age=31536000, immutable' },
  })
})
