/**
 * Walks through the app in the engine of iPhones. A walk takes seconds, so each area has one along its main way:
 *
 *   inWebKit('a member fills the basket', async phone => {
 *     await phone.open('/QMR/Store')
 *     await phone.tap('Camisola principal')
 *     await phone.fill('Nome', 'BARROCAS')
 *     await phone.see('No carrinho')
 *     await phone.screenshot('/tmp/basket.png')
 *   })
 *
 * Each command waits for what it names, on the screen or in a window above it. Every walk has a new phone, which
 * keeps its data over a reload. A machine without the engine skips them.
 */
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { existsSync, readdirSync } from 'node:fs'
import { writeFile } from 'node:fs/promises'
import { type AddressInfo, createServer } from 'node:net'
import { setTimeout as pause } from 'node:timers/promises'
import { test as it, onTestFinished } from 'vitest'
import { patience } from './app'
import { type Circumstances, serveIPhone } from './iphone'

/** The key under which the protocol refers to an element. */
const elementKey = 'element-6066-11e4-a52e-4f735466cecf'

const folders = existsSync('/usr/lib') ? readdirSync('/usr/lib') : []
const binary = folders.map(folder => `/usr/lib/${folder}/webkit2gtk-4.1/MiniBrowser`).find(existsSync)
const hasEngine = binary !== undefined && ['/usr/bin/WebKitWebDriver', '/usr/bin/xvfb-run'].every(existsSync)

/** Runs in the page: finds what a person would touch under this name, a button or a field. */
const find = `
  const [kind, name] = arguments
  const dialogs = document.querySelectorAll('dialog:modal')
  const place = dialogs[dialogs.length - 1] ?? document
  const nameOf = element => element.ariaLabel ?? element.labels?.[0]?.textContent ?? element.textContent
  const isOpen = element => (element.checkVisibility?.() ?? element.getClientRects().length) && !element.disabled && element.ariaDisabled !== 'true' && !element.closest('[inert]')
  const shown = [...place.querySelectorAll(kind)].filter(isOpen)
  const found = shown.find(element => nameOf(element).trim() === name) ?? shown.find(element => nameOf(element).includes(name))
  // A sheet that is still sliding in would be touched beside what is meant, and nothing would tell. A motion that is over
  // stays listed until the page has drawn what it moved in its new place.
  const isOver = effect => effect.getComputedTiming().progress === null
  const moves = ({ playState, effect }) =>
    [found, frameElement].some(moved => moved && effect.target?.contains(moved)) &&
    (playState === 'running' || isOver(effect))
  // A page moves with the window that it stands in.
  if (found && [document, parent.document].some(page => page.getAnimations().some(moves))) return null
  // Out from under the bars.
  found?.scrollIntoView({ block: 'center' })
  return found`

const touchable = 'button, a[href], summary, label, [role=button], [role=tab], [role=option]'
const fillable = 'input, textarea, select'

/** Of a picture of the screen, in its lowest corner. */
const colourAtFoot = `
  const picture = new Image()
  picture.src = 'data:image/png;base64,' + arguments[0]
  return picture.decode().then(() => {
    const canvas = document.createElement('canvas').getContext('2d')
    canvas.drawImage(picture, 0, 1 - picture.height)
    return canvas.getImageData(0, 0, 1, 1).data.slice(0, 3).join()
  })`

const textOfPage = `
  const frames = [...document.querySelectorAll('iframe')].map(frame => frame.contentDocument)
  return [document, ...frames].map(page => page?.body?.innerText ?? '').join('\\n')`

async function freePort(): Promise<number> {
  const server = createServer().listen(0, '127.0.0.1')
  await once(server, 'listening')
  const { port } = server.address() as AddressInfo
  server.close()
  return port
}

async function until<T>(what: string, ask: () => Promise<T | undefined | false>): Promise<T> {
  const end = Date.now() + patience
  let last: unknown
  while (Date.now() < end) {
    // The page may be changing under the question.
    const answer = await ask().catch(error => {
      last = error
      return undefined
    })
    if (answer) return answer
    await pause(50)
  }
  throw new Error(`Waited in vain: ${what}`, { cause: last })
}

type Server = Awaited<ReturnType<typeof serveIPhone>>

async function startPhone({ address, stop: stopServer }: Server, { isOldest }: Circumstances) {
  const port = await freePort()
  // Nobody else has the port, so the screen of that number is free, too.
  const screen = ['-n', `${port}`, '-s', '-screen 0 390x844x24']
  // A phone of no known language: the app speaks Portuguese then, whatever this machine speaks.
  const env = { ...process.env, LC_ALL: 'C.UTF-8', LANGUAGE: '' }
  const driver = spawn('xvfb-run', [...screen, 'WebKitWebDriver', `--port=${port}`], { detached: true, env })
  const stop = () => void (driver.pid && process.kill(-driver.pid))

  async function ask<T>(method: 'GET' | 'POST' | 'DELETE', path: string, inputs?: object): Promise<T> {
    const answer = await fetch(`http://127.0.0.1:${port}/session${path}`, {
      method,
      ...(inputs && { body: JSON.stringify(inputs) }),
    })
    const { value } = await answer.json()
    if (value?.error) throw new Error(`${value.error}: ${value.message}`)
    return value
  }
  const args = ['--automation', '--full-screen']
  if (isOldest) args.push('--features=-PopoverAttribute,-ViewTransitions')
  const options = { 'webkitgtk:browserOptions': { binary, args } }
  const start = () => ask<{ sessionId: string }>('POST', '', { capabilities: { alwaysMatch: options } })
  const { sessionId } = await until('the browser', start).catch(error => {
    stop()
    throw error
  })
  await ask('POST', `/${sessionId}/window/rect`, { x: 0, y: 0, width: 390, height: 844 })
  const run = <T>(script: string, ...inputs: unknown[]) =>
    ask<T>('POST', `/${sessionId}/execute/sync`, { script, args: inputs })

  /** Looks on the screen, then in the page of the window above it. */
  async function element(kind: string, name: string): Promise<string> {
    const found = await until(name, async () => {
      await ask('POST', `/${sessionId}/frame`, { id: null })
      const here = await run<Record<string, string> | null>(find, kind, name)
      if (here) return here
      const frame = await run('return document.querySelector("iframe")')
      if (!frame) return undefined
      await ask('POST', `/${sessionId}/frame`, { id: frame })
      return run<Record<string, string> | null>(find, kind, name).then(there => there ?? undefined)
    })
    return `/${sessionId}/element/${found[elementKey]}`
  }
  const text = async () => {
    await ask('POST', `/${sessionId}/frame`, { id: null })
    return run<string>(textOfPage)
  }

  const phone = {
    open: (path: string) => ask<void>('POST', `/${sessionId}/url`, { url: address + path }),
    reload: () => ask<void>('POST', `/${sessionId}/refresh`, {}),
    /** How many pages are open, the app's own among them. */
    pages: async () => (await ask<string[]>('GET', `/${sessionId}/window/handles`)).length,
    /** Nobody answers any more. */
    loseSignal: stopServer,
    run,
    /** What something else still covers can't be touched yet, so it tries again. */
    tap: (name: string) =>
      until(name, async () => {
        await ask('POST', `${await element(touchable, name)}/click`, {})
        return true
      }),
    fill: (label: string, text: string) =>
      until(label, async () => {
        const field = await element(fillable, label)
        await ask('POST', `${field}/clear`, {})
        await ask('POST', `${field}/value`, { text })
        return true
      }),
    async see(expected: string): Promise<void> {
      await until(expected, async () => (await text()).toLowerCase().includes(expected.toLowerCase()))
    },
    /** What the screen shows, also as a file if it is named. */
    async screenshot(file?: string): Promise<Buffer> {
      const picture = Buffer.from(await ask<string>('GET', `/${sessionId}/screenshot`), 'base64')
      if (file) await writeFile(file, picture)
      return picture
    },
    /**
     * Whether the bottom bar is painted, once all stands. One look is all there is: the picture may have the browser paint
     * what it had left out.
     */
    async showsBottomBar(): Promise<boolean> {
      await pause(1000)
      const picture = await phone.screenshot()
      return (await run(colourAtFoot, picture.toString('base64'))) === '244,244,244'
    },
    async signIn(name = 'ines'): Promise<void> {
      await phone.fill('Email', `${name}@quelmar.example`)
      await phone.fill('Palavra-passe', 'Farol-1912')
      await phone.tap('Entrar')
    },
  }
  const end = () => ask('DELETE', `/${sessionId}`).catch(() => {})
  return { phone, text, stop: () => end().then(stop) }
}

type Phone = Awaited<ReturnType<typeof startPhone>>['phone']

type Walk = (phone: Phone, printed: readonly string[]) => Promise<void>

/** `printed` is what the server has put out, the text messages that the club "sent" among it. */
export function inWebKit(name: string, walk: Walk, circumstances: Circumstances = {}): void {
  it.runIf(hasEngine)(name, async () => {
    const server = await serveIPhone(circumstances)
    onTestFinished(server.stop)
    const { phone, text, stop } = await startPhone(server, circumstances)
    onTestFinished(stop)
    try {
      await walk(phone, server.printed)
    } catch (error) {
      const shown = await text().catch(() => 'nothing, the browser has ended')
      console.error(`The page shows:\n${shown}\nThe server said:\n${server.printed.join('')}`)
      throw error
    }
  })
}
