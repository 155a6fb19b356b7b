// Measures the built app in Chromium on a phone's screen, each figure beside something to compare it with.
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { readdirSync, readFileSync } from 'node:fs'
import { brotliCompressSync } from 'node:zlib'
import { build, installChromium, installPackages, run } from './setup.mjs'

installPackages()
const executablePath = installChromium()
const { chromium } = await import('playwright-core')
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

/** For this long, in milliseconds, nothing has taken away again what stands. */
const stays = 1000

/** Milliseconds from the start of a page to the frame from which something stays on it. */
async function timeTo(selector, address, { slower, forget = false } = {}) {
  const page = await newPage(slower)
  await page.addInitScript(
    ([selector, forget]) => {
      if (forget) {
        localStorage.removeItem('remembered:picture')
        caches.delete('private-texts')
      }
      let isMissing = true
      const look = () => {
        // What stands now is seen when the next frame begins.
        if (isMissing) requestAnimationFrame(now => Object.assign(window, { since: now }))
        isMissing = !document.querySelector(selector)
        requestAnimationFrame(look)
      }
      look()
    },
    [selector, forget],
  )
  await page.goto(address)
  await page.waitForFunction(stays => performance.now() - window.since > stays, stays)
  const time = await page.evaluate(() => window.since)
  await page.close()
  return time
}

async function medianTime(...measure) {
  const times = []
  for (let round = 0; round < rounds; round++) times.push(await timeTo(...measure))
  return median(times)
}

/** Which share of the frames comes late while something moves, and the longest wait for one. */
async function framesDuring(page, act) {
  await page.evaluate(() => {
    window.frames = []
    const note = now => {
      window.frames.push(now)
      window.noting = requestAnimationFrame(note)
    }
    window.noting = requestAnimationFrame(note)
  })
  await act()
  await page.waitForTimeout(400)
  const frames = await page.evaluate(() => {
    cancelAnimationFrame(window.noting)
    return window.frames
  })
  const waits = frames.slice(1).map((at, index) => at - frames[index])
  const due = (frames.at(-1) - frames[0]) / (1000 / 60)
  return [`${Math.max(0, Math.round(due - waits.length))} of ${Math.round(due)}`, ms(Math.max(...waits))]
}

const tap = (page, name) => page.getByRole('button', { name }).first().tap()

// A phone that has used the app before.
const first = await newPage()
await first.goto('/')
await tap(first, 'Avançar para a App')
await first.locator('.feed .row').first().waitFor()
await first.waitForFunction(() => navigator.serviceWorker.controller && localStorage['remembered:picture'])
await first.close()

const compressed = files => files.reduce((sum, file) => sum + brotliCompressSync(readFileSync(file)).length, 0)
const kib = bytes => `${(bytes / 1024).toFixed(1)} KiB`
// Only an engineer's browser asks for the maps to the source.
const assets = readdirSync('dist/app/assets')
  .filter(name => !name.endsWith('.map'))
  .map(name => `dist/app/assets/${name}`)
const isOfPage = name => /\/(begin|style)-[^/]*\.(js|css)$/.test(name)
const isOfApp = name => /\/index-[^/]*\.js$/.test(name)
line('Compressed size')
line('  before the first paint', kib(compressed(['dist/app/index.html', ...assets.filter(isOfPage)])))
line('  before the app runs', kib(compressed(assets.filter(isOfApp))))
line('  all the rest', kib(compressed(assets.filter(name => !isOfPage(name) && !isOfApp(name)))))

line('Start to content that stays', 'normal', '4× slower')
for (const [name, selector, address, options] of [
  ['home, with its snapshot', '.feed .list > *', '/', {}],
  ['home, without it', '.feed .list > *', '/', { forget: true }],
  ['bare page, same database and rows', '.row', '/measures/bench/bare.html', {}],
]) {
  const normal = await medianTime(selector, address, options)
  const slow = await medianTime(selector, address, { ...options, slower: 4 })
  line(`  ${name}`, ms(normal), ms(slow))
}

const database = await newPage()
await database.goto('/measures/bench/database.html')
const { write, read } = await database.evaluate(() => window.measured)
await database.close()
line('Through the database', 'ours', 'bare engine', 'ratio')
for (const [name, { database, engine }] of Object.entries({
  '1,000 rows written': write,
  '50 joined rows read': read,
})) {
  line(`  ${name}`, ms(database), ms(engine), (database / engine).toFixed(2))
}

const signIn = await newPage()
await signIn.goto('/QMR/Wallet')
const provider = signIn.frameLocator('iframe')
await provider.getByLabel('Email').fill('ines@quelmar.example')
await provider.getByLabel('Palavra-passe').fill('Farol-1912')
await provider.getByRole('button', { name: 'Entrar' }).click()
await signIn.locator('.entry-code svg').first().waitFor()
await signIn.waitForTimeout(2000)
await signIn.close()

line('The wallet, 4× slower', 'start to code')
line('  from its snapshot', ms(await medianTime('.entry-code svg', '/QMR/Wallet', { slower: 4 })))

const member = await newPage(4)
await member.goto('/QMR/Wallet')
line('Frames, 4× slower', 'late', 'longest wait')
const moving = async (name, ...acts) => {
  // Once to load what it needs.
  for (const act of acts) await framesDuring(member, act)
  for (const act of acts) line(`  ${name}`, ...(await framesDuring(member, act)))
}
await moving(
  'menu opened, and closed',
  () => tap(member, 'Menu'),
  () => tap(member, 'Fechar'),
)
await moving(
  'wallet entry opened, and closed',
  () => tap(member, 'Vantix'),
  () => tap(member, 'Voltar'),
)
await moving(
  'to another screen, and back',
  () => tap(member, 'Início'),
  () => tap(member, 'Carteira'),
)
await tap(member, 'Início')
const rows = member.locator('.feed .row')
while ((await rows.count()) < 500) {
  await rows.last().scrollIntoViewIfNeeded()
  await member.waitForTimeout(100)
}
await member.evaluate(() => scrollBy(0, -12_000))
await moving('timeline of 500 scrolled', async () => {
  for (let step = 0; step < 60; step++) {
    await member.mouse.wheel(0, 80)
    await member.waitForTimeout(16)
  }
})

await browser.close()
server.kill()
