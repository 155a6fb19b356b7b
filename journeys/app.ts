/**
 * Walks through the real app, as built, in Chromium on a phone's screen. Each test file has a server
 * and a browser of its own:
 *
 *   const app = await startApp()
 *   const page = await app.open('/QMR/NewsList')                              // a visitor's new phone
 *   const page = await app.open('/QMR/MediaList', await app.membersPhone())   // a member's, which others use, too
 *   await page.getByRole('heading', { name: 'Notícias' }).waitFor()
 */
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import {
  type BrowserContext,
  type BrowserContextOptions,
  chromium,
  type LaunchOptions,
  type Page,
} from 'playwright-core'
import { afterAll, afterEach } from 'vitest'
import { signIn, tap } from './hands'

const phone: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  deviceScaleFactor: 2,
  hasTouch: true,
  isMobile: true,
  locale: 'pt-PT',
  timezoneId: 'Europe/Lisbon',
}

/** In milliseconds, how long a walk waits for what has to come. A machine with much else to do is no fault. */
export const patience = 60_000

/** Answers when the server has printed its address; one that ends before that fails with what it printed. */
export async function startServer() {
  const server = spawn(process.execPath, ['dist/club/server.js'], { env: { ...process.env, PORT: '0' } })
  const printed: string[] = []
  for (const output of [server.stdout, server.stderr]) output.on('data', text => printed.push(String(text)))
  await Promise.race([once(server.stdout, 'data'), once(server, 'close')])
  const address = /http:\S+/.exec(printed.join(''))?.[0]
  if (!address) throw new Error(`The server did not start: ${printed.join('')}`)
  return { address, printed, stop: () => server.kill() }
}

/**
 * The windowless browser knows no notifications; the whole one lies beside it, under the same name without its ending.
 */
function executable(hasNotifications: boolean): LaunchOptions {
  const { CHROMIUM } = process.env
  if (!CHROMIUM) return hasNotifications ? { channel: 'chromium' } : {}
  return { executablePath: hasNotifications ? CHROMIUM.replace(/-headless-shell$/, '') : CHROMIUM }
}

/** In milliseconds, before each step: nobody taps again before the screen has answered the tap before. */
export const aMoment = 20

export async function startApp({ hasNotifications = false } = {}) {
  const { address, printed, stop } = await startServer()
  const browser = await chromium.launch({ ...executable(hasNotifications), slowMo: aMoment })
  const phones: BrowserContext[] = []
  /** The pages of a walk, with what they have put out. */
  const opened = new Map<Page, readonly string[]>()

  async function startPhone(options: BrowserContextOptions = {}): Promise<BrowserContext> {
    const context = await browser.newContext({ ...phone, baseURL: address, ...options })
    context.setDefaultTimeout(patience)
    return context
  }

  /** A phone that has never had the app. */
  async function newPhone(options?: BrowserContextOptions): Promise<BrowserContext> {
    const context = await startPhone(options)
    phones.push(context)
    return context
  }

  let members: Promise<BrowserContext> | undefined

  /**
   * A phone on which Inês is signed in, for journeys that only look. All of a file share it, for a new one takes as long
   * as three of them; each finds it online, with its screens closed.
   */
  function membersPhone(): Promise<BrowserContext> {
    members ??= (async () => {
      const context = await startPhone()
      const page = await context.newPage()
      await page.goto('/QMR/Login')
      await signIn(page)
      // The first visit of the home screen introduces the loyalty programme. What shows next stands behind that in the
      // database, which has noted it by then.
      await tap(page, 'Avançar para a App')
      await tap(page, 'Carteira')
      await page.getByText('Porta 7').waitFor()
      await page.close()
      return context
    })()
    return members
  }

  async function open(path: string, on?: BrowserContext): Promise<Page> {
    const page = await (on ?? (await newPhone())).newPage()
    const complaints: string[] = []
    opened.set(page, complaints)
    page.on('pageerror', error => complaints.push(error.message))
    page.on('console', message => complaints.push(message.text()))
    await page.goto(path)
    return page
  }

  async function tellWhatFailed(): Promise<void> {
    for (const [page, complaints] of opened) {
      const shown = await page.innerText('body', { timeout: 1000 }).catch(() => 'nothing: it has gone')
      console.error(`${page.url()} shows:\n${shown}\nIt said:\n${complaints.join('\n')}`)
    }
    console.error(`The server said:\n${printed.join('')}`)
  }

  /** An answer that a walk changes may still be on its way when the walk is over: nobody waits for it any more. */
  async function leaveRoutes(phone: BrowserContext): Promise<void> {
    for (const routed of [phone, ...phone.pages()]) await routed.unrouteAll({ behavior: 'ignoreErrors' })
  }

  afterEach(async ({ task }) => {
    if (task.result?.state === 'fail') await tellWhatFailed()
    opened.clear()
    for (const context of phones.splice(0)) {
      await leaveRoutes(context)
      await context.close()
    }
    const shared = await members
    if (shared) await leaveRoutes(shared)
    await shared?.setOffline(false)
    for (const page of shared?.pages() ?? []) await page.close()
  })
  afterAll(async () => {
    await browser.close()
    stop()
  })
  /** `printed` is what the server has put out, the text messages that the club "sent" among it. */
  return { address, printed, newPhone, membersPhone, open }
}
