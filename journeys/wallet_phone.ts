/** A member's phone with the wallet open, and the reader at the gate. */
import { readFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import type { BrowserContext, Page } from 'playwright-core'
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader'
import type { startApp } from './app'
import { signIn } from './hands'

type App = Awaited<ReturnType<typeof startApp>>

const reader = createRequire(import.meta.url).resolve('zxing-wasm/reader/zxing_reader.wasm')
const wasmBinary = (await readFile(reader)).buffer
prepareZXingModule({ overrides: { wasmBinary } })

/** What the gate reads from a picture of the screen; it must see one code alone. */
export async function codeOn(screen: Uint8Array): Promise<string> {
  const codes = await readBarcodes(screen, { formats: ['DataMatrix'], maxNumberOfSymbols: 5 })
  return codes.map(({ text }) => text).join(' and ')
}

/** What the gate reads from the top of the screen. */
export async function readCode(page: Page): Promise<string> {
  await page.evaluate(() => scrollTo(0, 0))
  return codeOn(await page.screenshot())
}

/** Signs a member in, by the first name. */
export async function openWallet(app: App, name: string, on?: BrowserContext): Promise<Page> {
  const page = await app.open('/QMR/Wallet', on)
  await signIn(page, name)
  await page.getByRole('heading', { name: 'Carteira', exact: true }).waitFor()
  return page
}

/** Opens the app anew, and waits until the club has told which passes there are. */
export async function restart(page: Page): Promise<void> {
  const passes = page.waitForResponse('**/ActionSync_Vantix')
  await page.reload()
  await passes
}
