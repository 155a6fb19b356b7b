import type { BrowserContext } from 'playwright-core'
import { expect, it } from 'vitest'
import { startApp } from './app'
import { signIn, tap } from './hands'

const app = await startApp()

const failed = 'Não foi possível abrir os dados guardados'

/** Wipes out a part of the database's file, while the app is closed. */
async function damage(phone: BrowserContext, from: number, share: number): Promise<void> {
  const page = await app.open('/QMR.Translations.json', phone)
  await page.evaluate(
    async ([from, share]) => {
      const files: File[] = []
      const handles = new Map<File, FileSystemFileHandle>()
      async function search(folder: FileSystemDirectoryHandle): Promise<void> {
        for await (const entry of folder.values()) {
          if (entry instanceof FileSystemDirectoryHandle) await search(entry)
          else if (entry instanceof FileSystemFileHandle) {
            const file = await entry.getFile()
            files.push(file)
            handles.set(file, entry)
          }
        }
      }
      await search(await navigator.storage.getDirectory())
      const [largest] = files.sort((a, b) => b.size - a.size)
      if (!largest) throw new Error('There is no database')
      // The storage keeps a header of its own before the database's first page.
      const size = largest.size - 4096
      const writing = await handles.get(largest)?.createWritable({ keepExistingData: true })
      await writing?.write({ type: 'write', position: 4096 + size * from, data: new Uint8Array(size * share) })
      await writing?.close()
    },
    [from, share] as const,
  )
  await page.close()
}

it.each([
  ['as a whole', 0, 1],
  ['in some of its pages', 0.5, 0.5],
])(
  'says so when its file is damaged %s, and begins anew only when the member can sign in again',
  async (_, from, share) => {
    const phone = await app.newPhone()
    const first = await app.open('/QMR/Wallet', phone)
    await signIn(first)
    await first.getByText('Porta 7').waitFor()
    await first.waitForFunction(() => navigator.serviceWorker.ready)
    await first.close()
    await damage(phone, from, share)

    const page = await app.open('/QMR/Wallet', phone)
    await page.getByText(failed).waitFor()
    await page.getByText('Porta 7').waitFor()
    await phone.setOffline(true)
    await Promise.all([page.waitForEvent('worker'), tap(page, 'Tentar de novo')])
    await page.getByText(failed).waitFor()
    await page.getByText('Porta 7').waitFor()

    await phone.setOffline(false)
    await tap(page, 'Tentar de novo')
    await signIn(page)
    await page.getByText('Porta 7').waitFor()
    expect(await page.getByText(failed).count()).toBe(0)
  },
)

it('says so when the browser has forgotten the files of a page that rested, and then lets a member in for good', async () => {
  const phone = await app.newPhone()
  const page = await app.open('/QMR/Login', phone)
  // The loyalty programme may introduce itself meanwhile.
  await page.addLocatorHandler(page.getByRole('button', { name: 'Avançar para a App' }), goOn => goOn.click())
  await signIn(page)
  await page.waitForURL('**/QMR/Homescreen')
  await page.locator('.feed .row').first().waitFor()
  const browser = await phone.newCDPSession(page)
  await browser.send('Storage.clearDataForOrigin', { origin: app.address, storageTypes: 'file_systems' })
  await browser.detach()

  await tap(page, 'Jogos')
  await page.getByText(failed).waitFor()
  // Opened without the club, it would be empty, and the remembered codes would go.
  await phone.setOffline(true)
  const isOpened = page.waitForEvent('worker', { timeout: 1000 }).catch(() => false)
  await tap(page, 'Tentar de novo')
  expect(await isOpened).toBe(false)
  await phone.setOffline(false)
  await tap(page, 'Menu')
  await tap(page, 'Terminar sessão')
  await page.getByRole('dialog').getByRole('button', { name: 'Terminar sessão' }).click()
  await page.waitForURL('**/QMR/Login')
  await tap(page, 'Tentar de novo')
  await signIn(page)
  await page.waitForURL('**/QMR/Homescreen')
  await tap(page, 'Carteira')
  await page.getByText('Porta 7').waitFor()
  await page.reload()
  await page.getByText('Porta 7').waitFor()
  expect(await page.getByText(failed).count()).toBe(0)
})

it('opens on a phone whose first page was left while it made room for its files', async () => {
  const phone = await app.newPhone()
  const before = await app.open('/QMR.Translations.json', phone)
  await before.evaluate(async () => {
    let folder = await navigator.storage.getDirectory()
    for (const name of ['.quelmar', '.opaque']) folder = await folder.getDirectoryHandle(name, { create: true })
    await folder.getFileHandle('first', { create: true })
  })
  await before.close()
  const page = await app.open('/', phone)
  await page.locator('.feed .row').first().waitFor()
})
