import { expect, it } from 'vitest'
import { startApp } from './app'

const app = await startApp()

// Browsers differ in how they write a ">" in an attribute, and the hashtags are marked between the tags.
it('shows what somebody posted without attributes, in which more could hide', async () => {
  const textContent = 'Golo #Quelmar <img src="/none.svg" alt="> #a <img src=/none.svg onerror=alert(1)>">'
  const phone = await app.membersPhone()
  await phone.route('**/ActionApiV_versionSocialhubPostsGet', async route => {
    const answer = await (await route.fetch()).json()
    await route.fulfill({ json: { Response: answer.Response.map((post: object) => ({ ...post, textContent })) } })
  })
  const page = await app.open('/QMR/SocialHub', phone)
  await page.locator('.feed').getByText('#Quelmar', { exact: true }).first().waitFor()
  expect(await page.locator('.post-text :is([src], [alt], [onerror])').count()).toBe(0)
})

it('reads the supporters’ posts to their end, under a hashtag, and without a connection', async () => {
  const phone = await app.membersPhone()
  const page = await app.open('/QMR/SocialHub?TagId=Fans', phone)
  const posts = page.locator('.feed .row')
  await posts.first().waitFor()
  const end = page.getByText('Sem conteúdo disponível')
  await expect
    .poll(async () => {
      await posts.last().scrollIntoViewIfNeeded()
      return end.count()
    })
    .toBe(1)
  const all = await posts.count()
  expect(all).toBeGreaterThan(80)

  await page.getByRole('button', { name: '#DiaDeJogo', exact: true }).click()
  const others = posts.filter({ hasNotText: '#DiaDeJogo' })
  await expect.poll(async () => [(await posts.count()) > 0, await others.count()]).toEqual([true, 0])
  const [first = ''] = await posts.allTextContents()
  await posts.first().click()
  await page.getByRole('dialog').getByText('Ver a publicação original').waitFor()
  await page.goBack()
  await page.getByRole('dialog').waitFor({ state: 'detached' })

  await page.evaluate(() => navigator.serviceWorker.ready)
  await phone.setOffline(true)
  await page.reload()
  await page.getByText(first.slice(0, 30)).waitFor()
})
