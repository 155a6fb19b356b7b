import { expect, it } from 'vitest'
import { startApp } from './app'
import { signIn } from './hands'

const app = await startApp()

const cells = (count: number, of: string) => `<tr>${`<td>${of}</td>`.repeat(count)}</tr>`
const awkward = {
  'a wide table': `<table>${cells(12, 'Quelmar 3')}</table>`,
  'a long address': `<p>https://quelmar.example/${'noticias-'.repeat(20)}</p>`,
  'a long word': `<p>${'Inconstitucionalissimamente'.repeat(6)}</p>`,
  'typed columns': `<pre>${'Quelmar 2  Vilarém 0  '.repeat(10)}</pre>`,
  'a large picture': '<p><img src="/pictures/farol" alt=""></p>',
}

it('an article is as wide as the phone, whatever stands in it', async () => {
  const phone = await app.newPhone()
  let body = ''
  await phone.route('**/ActionSync_PressReleaseById', async route => {
    const answer = await route.fetch()
    const article = await answer.json()
    await route.fulfill({ json: { ...article, NewsMessage: { ...article.NewsMessage, Body: `${body}<p>Fim</p>` } } })
  })
  const page = await app.open('/QMR/NewsList', phone)
  await page.locator('.feed .row').first().click()
  await signIn(page)
  await page.getByText('Fim', { exact: true }).waitFor()
  for (const [what, html] of Object.entries(awkward)) {
    body = `${html}<p lang="pt">${what}</p>`
    await page.reload()
    await page.getByText(what, { exact: true }).waitFor()
    expect([what, await page.evaluate(() => document.documentElement.scrollWidth)]).toEqual([what, 390])
  }
  // Screen readers speak a text in its language, not in the app's.
  expect(await page.locator('article [lang="pt"]').count()).toBe(1)
})
