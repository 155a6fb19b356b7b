// Measures the built app in Chromium on a phone's screen, each figure beside something to compare it with.
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { readdirSync, readFileSync } from 'node:fs'
import { brotliCompressSync } from 'node:zlib'
import { chromium } from 'playwright-core'
import { build, installChromium, installPackages, run } from './setup.mjs'

installPackages()
const executablePath = installChromium()
build()
run('npx', 'vite', 'build', '--logLevel', 'warn', '--mode', 'bench')

const server = spawn(process.execPath, ['dist/club/server.js'], { env: { ...process.env, PORT: '0' } })
const [greeting] = await once(server.stdout, 'data')
const browser = await chromium.launch({ executablePath })
const phone = await browser.newContext({
  baseURL: /http:\S+/.exec(String(greeting))[0],
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  isMobile: true,
  locale: 'pt-PT',
})

const rounds = 15
const median = numbers => numbers.sort((a, b) => a - b)[Math.floor(numbers.length / 2)]
const ms = number => `${number.toFixed(number < 10 ? 1 : 0)} ms`
const line = (name, ...figures) =>
  console.log(`${name.padEnd(46)}${figures.map(figure => figure.padStart(16)).join('')}`)

/** A page whose processor is as many times slower. */
async function newPage(slower = 1) {
  const page = await phone.newPage()
  const session = await phone.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: slower })
  return page
}

/** Milliseconds from the start of a page to the frame in which something first stands on it. */
async function timeTo(selector, address, { slower, forget = false } = {}) {
  const page = await newPage(slower)
  await page.addInitScript(
    ([selector, forget]) => {
      if (forget)
        for (const key of Object.keys(localStorage)) if (key.startsWith('remembered:')) localStorage.removeItem(key)
      const look = () =>
        requestAnimationFrame(() => {
          if (document.querySelector(selector)) requestAnimationFrame(now => Object.assign(window, { arrived: now }))
          else look()
        })
      look()
    },
    [selector, forget],
  )
  await page.goto(address)
  const arrived = await page.waitForFunction(() => window.arrived)
  const time = await arrived.jsonValue()
  // What the page writes after its start belongs to it, not to the next round.
  await page.waitForTimeout(200)
  await page.close()
  return time
}

async function medianTime(...measure) {
  const times = []
  for (let round = 0; round < rounds; round++) times.push(await timeTo(...measure))
  return median(times)
}

/** What happens to the frames while something moves: how many came late, and the longest wait for one. */
async function framesDuring(page, act, length = 600) {
  await page.evaluate(() => {
    const frames = []
    const note = now => {
      frames.push(now)
      window.frame = requestAnimationFrame(note)
    }
    window.frames_ = frames
    window.frame = requestAnimationFrame(note)
  })
  await act()
  await page.waitForTimeout(length)
  const frames = await page.evaluate(() => {
    cancelAnimationFrame(window.frame)
    return window.frames_
  })
  const waits = frames.slice(1).map((at, index) => at - frames[index])
  const late = waits.reduce((sum, wait) => sum + Math.max(0, Math.round(wait / (1000 / 60)) - 1), 0)
  return [`${late} of ${frames.length + late}`, ms(Math.max(...waits))]
}

const tap = (page, name) => page.getByRole('button', { name }).first().tap()

// A phone that has used the app before.
const first = await newPage()
await first.goto('/')
await tap(first, 'Avançar para a App')
await first.locator('.feed .row').first().waitFor()
await first.evaluate(() => navigator.serviceWorker.ready)
await first.waitForTimeout(1000)

const loaded = await first.evaluate(async () =>
  performance.getEntriesByType('resource').map(({ name }) => new URL(name).pathname),
)
await first.close()

line('Start to first content', 'normal', '4× slower')
for (const [name, selector, address, options] of [
  ['home, with its snapshot', '.feed .row', '/', {}],
  ['home, without it', '.feed .row', '/', { forget: true }],
  ['bare page, same database and rows', '.row', '/measures/bench/bare.html', {}],
]) {
  const normal = await medianTime(selector, address, options)
  const slow = await medianTime(selector, address, { ...options, slower: 4 })
  line(`  ${name}`, ms(normal), ms(slow))
}

const store = await newPage()
await store.goto('/measures/bench/store.html')
const { write, read } = await store.evaluate(() => window.measured)
await store.close()
line('Through the store', 'store', 'bare engine', 'ratio')
for (const [name, { store, engine }] of Object.entries({ '1,000 rows written': write, '50 joined rows read': read })) {
  line(`  ${name}`, ms(store), ms(engine), (store / engine).toFixed(2))
}

await browser.close()
server.kill()
