/** A member's phone with the wallet open, and the reader at the gate. */
import { readFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import type { BrowserContext, Page } from 'playwright-core'
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader'
import type { startApp } from './app'

type App = Awaited<ReturnType<typeof startApp>>

const reader = createRequire(import.meta.url).resolve('zxing-wasm/reader/zxing_reader.wasm')
const wasmBinary = (await readFile(reader)).buffer
prepareZXingModule({ overrides: { wasmBinary } })

/** What the gate reads from the top of the screen; it must see one code alone. */
export async function readCode(page: Page): Promise<string> {
  await page.evaluate(() => scrollTo(0, 0))
  const codes = await readBarcodes(await page.screenshot(), { formats: ['DataMatrix'], maxNumberOfSymbols: 5 })
  return codes.map(({ text }) => text).join(' and ')
}

/** Signs a member in; "ines", "tomas" or "rita". */
export async function openWallet(app: App, name: string, on?: BrowserContext): Promise<Page> {
  const page = await app.open('/QMR/Wallet', on)
  const provider = page.frameLocator('iframe')
  await provider.getByLabel('Email').fill(`${name}@quelmar.example`)
  await provider.getByLabel('Palavra-passe').fill('Farol-1912')
  await provider.getByRole('button', { name: 'Entrar' }).click()
  await page.getByRole('heading', { name: 'Carteira' }).waitFor()
  return page
}

export const tap = (page: Page, name: string): Promise<void> => page.getByRole('button', { name }).first().click()

/** Pulls the wallet down, which asks the club for news. */
export const pull = (page: Page): Promise<void> =>
  page.evaluate(() => {
    const target = document.querySelector('.stack')
    const touch = (type: string, clientY: number) => {
      const finger = target && new Touch({ identifier: 1, target, clientX: 100, clientY })
      const touches = finger ? [finger] : []
      target?.dispatchEvent(new TouchEvent(type, { bubbles: true, touches, changedTouches: touches }))
    }
    touch('touchstart', 100)
    touch('touchmove', 300)
    touch('touchend', 300)
  })

/** Opens the app anew, and waits until the club has told which passes there are. */
export async function restart(page: Page): Promise<void> {
  const passes = page.waitForResponse('**/ActionSync_Vantix')
  await page.reload()
  await passes
}
