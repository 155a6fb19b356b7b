import { expect, it } from 'vitest'
import { startApp } from './app'
import { tap } from './hands'

const app = await startApp()

const goOn = 'Avançar para a App'

it('tells everything since the club began, each thing once', { timeout: 120_000 }, async () => {
  const page = await app.open('/')
  const told = new Set<string>()
  let isOver = false
  page.on('response', async answer => {
    if (!answer.url().endsWith('/ActionSync_TimeLine')) return
    const { TimeLineList, NoDiff } = await answer.json()
    for (const { Id } of TimeLineList) told.add(Id)
    isOver ||= NoDiff
  })
  await tap(page, goOn)
  const rows = page.locator('.feed :is(.row, .feed-story)')
  await expect
    .poll(
      async () => {
        await rows.last().scrollIntoViewIfNeeded()
        return isOver && (await rows.count()) === told.size
      },
      { timeout: 100_000 },
    )
    .toBe(true)
  expect(told.size).toBeGreaterThan(100)
})

it('goes on when the person comes to the end once more, if the club did not answer the first time', async () => {
  const page = await app.open('/')
  await tap(page, goOn)
  const rows = page.locator('.feed :is(.row, .feed-story)')
  await expect.poll(() => rows.count()).toBe(20)
  const refused: string[] = []
  await page.route('**/ActionSync_TimeLine', route => {
    refused.push(route.request().url())
    return route.abort()
  })
  const toTheEnd = () => page.evaluate(() => scrollTo(0, document.body.scrollHeight))
  await expect
    .poll(async () => {
      await toTheEnd()
      return refused.length
    })
    .toBe(2)
  await page.unroute('**/ActionSync_TimeLine')
  const before = await rows.count()
  await expect
    .poll(async () => {
      await page.evaluate(() => scrollBy(0, -400))
      await page.evaluate(() => new Promise(requestAnimationFrame))
      await toTheEnd()
      return rows.count()
    })
    .toBeGreaterThan(before)
})

it('leads to articles, photos and videos, and without a connection to articles alone', async () => {
  const phone = await app.membersPhone()
  const page = await app.open('/QMR/Homescreen', phone)
  const item = (title: string) => page.locator('.feed').getByRole('button', { name: title }).first()
  for (const [title, screen] of [
    ['O rondo da manhã', 'Video'],
    ['Sub-15 no torneio da serra', 'Gallery'],
    ['Duarte Selas renova até 2030', 'NewsDetails'],
  ] as const) {
    await item(title).click()
    await page.waitForURL(`**/QMR/${screen}?*`)
    await tap(page, 'Voltar')
    await page.waitForURL('**/QMR/Homescreen')
  }
  await phone.setOffline(true)
  await expect.poll(() => item('O rondo da manhã').count()).toBe(0)
  await item('Duarte Selas renova até 2030').click()
  await page.waitForURL('**/QMR/NewsDetails?*')
})

it('leads back to the place in the timeline where a person left it, also when news have come in above it', async () => {
  const page = await app.open('/', await app.membersPhone())
  const rows = page.locator('.feed :is(.row, .feed-story)')
  await expect
    .poll(async () => {
      await rows.last().scrollIntoViewIfNeeded()
      return rows.count()
    })
    .toBeGreaterThan(100)
  const article = page.locator('.feed').getByRole('button', { name: 'A semana no Quelmar' }).nth(2)
  await article.scrollIntoViewIfNeeded()
  const place = await page.evaluate(() => scrollY)
  await article.click()
  await page.getByRole('heading', { name: 'Notícia', exact: true }).waitFor()
  expect(await page.evaluate(() => scrollY)).toBe(0)
  await tap(page, 'Voltar')
  await expect.poll(() => page.evaluate(() => scrollY)).toBe(place)

  // With a weak signal, the answer finds the person reading.
  await page.route('**/ActionSync_TimeLine', async route => {
    await page.waitForURL('**/QMR/NewsDetails?*')
    await route.continue()
  })
  const body = new URLSearchParams({ title: 'O farol acende às 20h30' })
  await fetch(`${app.address}/redacao`, { method: 'POST', body })
  await page.reload()
  const answered = page.waitForResponse('**/ActionSync_TimeLine')
  const inFeed = (title: string) => page.locator('.feed').getByRole('button', { name: title })
  // Far enough down that the beginning of the timeline is out of view: what comes in there late moves nothing either.
  const read = inFeed('Como chegar ao estádio sem levar o carro')
  await read.evaluate(button => button.scrollIntoView({ block: 'center' }))
  const placeOf = async () => (await read.boundingBox())?.y
  const before = await placeOf()
  await read.click()
  await answered
  await tap(page, 'Voltar')
  await inFeed('O farol acende às 20h30').waitFor()
  await expect.poll(placeOf).toBe(before)
})
