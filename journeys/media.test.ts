import { expect, it } from 'vitest'
import { startApp } from './app'
import { swipe, tap } from './hands'

const app = await startApp()

it('leads from the list into a photo, and back step by step with the back key', async () => {
  const page = await app.open('/QMR/MediaList', await app.membersPhone())
  await page.getByRole('button', { name: 'Filtro: Todos' }).click()
  await page.getByRole('button', { name: 'Fotografias', exact: true }).click()
  await page.getByRole('button', { name: 'Filtro: Fotografias' }).and(page.locator(':focus')).waitFor()
  await page.getByRole('button', { name: 'Sub-15 no torneio da serra' }).click()
  await page.getByRole('button', { name: 'A taça' }).first().click()
  await page.getByRole('dialog').getByText('1 de 6').waitFor()

  await page.goBack()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await page.getByRole('heading', { name: 'Os sub-15 trouxeram a taça da serra' }).waitFor()
  await page.goBack()
  await page.getByRole('button', { name: 'Filtro: Fotografias' }).click()
  await page.getByRole('button', { name: 'Todos', exact: true }).click()
  await tap(page, 'Início')
  await page.waitForURL('**/QMR/Homescreen')
  await page.goBack()
  await page.getByRole('button', { name: 'Filtro: Todos' }).waitFor()
})

it('stays where it is when a person swipes beyond the first or the last tag', async () => {
  const page = await app.open('/QMR/MediaList', await app.membersPhone())
  const tag = (name: string) => page.getByRole('heading', { name, exact: true, level: 2 })
  const header = page.locator('.swipe-header')
  await tag('Todos os temas').waitFor()
  await page.getByRole('button', { name: 'Seguinte', disabled: false }).waitFor()
  await swipe(header, 'right')
  await swipe(header, 'left')
  await tag('Futebol').waitFor()
  await page.goto('/QMR/MediaList?TagKey=clube')
  await tag('Clube').waitFor()
  await swipe(header, 'left')
  await swipe(header, 'right')
  await tag('Adeptos').waitFor()
})

it('plays a video that first did not come, pauses it, shows its text without anything that acts, and leads back to its list', async () => {
  const text =
    '<b>Seis segundos</b><img src="/none.svg" onerror="alert(1)"><script>alert(2)</script><a href="https://elsewhere.example">A tua conta</a>'
  const list = { OriginPage: 'MediaList', TagKey: 'clube' }
  const video = { VideoSourceUrl: '/videos/goal.webm', VideoTilte: 'O golo', VideoText: text }
  const inputs = new URLSearchParams({ ...video, ...list })
  const phone = await app.newPhone()
  await phone.route('**/videos/**', route => route.abort())
  const page = await app.open(`/QMR/Video?${inputs}`, phone)
  await page.getByText('Seis segundos').waitFor()
  expect(await page.locator('.layout-content :is([onerror], script, [href])').count()).toBe(0)

  const isPlaying = () => page.locator('video').evaluate((video: HTMLVideoElement) => !video.paused)
  await tap(page, 'Reproduzir: O golo')
  await page.getByText('O vídeo não abriu.').waitFor()
  await phone.unroute('**/videos/**')
  await tap(page, 'Reproduzir: O golo')
  await page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 0.2)
  expect(await isPlaying()).toBe(true)
  await page.getByRole('button', { name: 'Pausar: O golo' }).click()
  expect(await isPlaying()).toBe(false)

  await tap(page, 'Voltar')
  await page.waitForURL(({ searchParams }) => searchParams.get('ReturnTo') === '/QMR/MediaList?TagKey=clube')
})

it.each([
  ['NewsList', 'Sync_PressRelease', '.feed .row'],
  ['Gallery?GalleryId=galeria-3', 'ApiV_versionContentMediagalleriesByIdGet', '.gallery-all button'],
])('lets a person ask again for what did not come: %s', async (screen, action, shown) => {
  const phone = await app.newPhone()
  await phone.route(`**/Action${action}`, route => route.abort())
  const page = await app.open(`/QMR/${screen}`, phone)
  const again = page.getByRole('button', { name: 'Tentar de novo' })
  await again.waitFor()
  await phone.unroute(`**/Action${action}`)
  await again.click()
  await page.locator(shown).first().waitFor()
})

it('names the photos that did not come, and fetches them once there is a connection', async () => {
  const phone = await app.newPhone()
  await phone.route('**/pictures/**', route => route.abort())
  const page = await app.open('/QMR/Gallery?GalleryId=galeria-3', phone)
  const missing = page.locator('.gallery-all .picture-missing')
  await missing.first().waitFor()
  expect(await page.locator('.gallery-all').getByRole('button', { name: /\w/ }).count()).toBe(await missing.count())
  await phone.unroute('**/pictures/**')
  await phone.setOffline(true)
  await phone.setOffline(false)
  await expect.poll(() => missing.count()).toBe(0)
})

it('says so when the photos of a gallery do not come, and shows them once there is a connection', async () => {
  const phone = await app.newPhone()
  const page = await app.open('/QMR/Gallery?GalleryId=galeria-3&GalleryName=Arraial', phone)
  const photos = page.locator('.gallery-all button')
  await photos.first().waitFor()
  await page.evaluate(() => navigator.serviceWorker.ready)
  await phone.setOffline(true)
  await page.reload()
  await page.getByText('Não foi possível carregar o conteúdo.').waitFor()
  await phone.setOffline(false)
  await photos.first().waitFor()
})
