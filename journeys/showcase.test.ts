/** What only a real browser can tell about the components. */
import { type Browser, chromium, type Page } from 'playwright-core'
import { createServer, type ViteDevServer } from 'vite'
import { afterAll, beforeAll, beforeEach, describe, expect, it } from 'vitest'
import { aMoment } from './app'

let server: ViteDevServer
let browser: Browser
let page: Page

beforeAll(async () => {
  server = await createServer({ configFile: false, server: { host: '127.0.0.1', port: 0 }, logLevel: 'error' })
  await server.listen()
  browser = await chromium.launch({ executablePath: process.env.CHROMIUM, slowMo: aMoment })
  page = await browser.newPage({ viewport: { width: 390, height: 844 }, hasTouch: true, reducedMotion: 'reduce' })
})

const open = async () => {
  await page.goto(`${server.resolvedUrls?.local[0]}showcase.html`)
}

afterAll(async () => {
  await browser?.close()
  await server?.close()
})

describe('a text from the server', () => {
  beforeAll(open)

  const clean = (html: string) =>
    page.evaluate(
      `import('/src/widgets/texts/clean_html.ts').then(({ cleanHtml }) => cleanHtml(${JSON.stringify(html)}))`,
    )

  it.each([
    ['scripts', 'a<script>alert(1)</script>b', 'ab'],
    ['event attributes', '<img src="/x.png" onerror="alert(1)">', '<img src="/x.png">'],
    ['script addresses', '<a href="javascript:alert(1)">a</a>', '<a>a</a>'],
    ['hidden script addresses', '<a href=" java&#10;script:alert(1)">a</a>', '<a>a</a>'],
    ['styles', '<style>p{}</style><p style="position:fixed" class="sheet" id="app">a</p>', '<p>a</p>'],
    ['forms', '<form action="/"><input>a</form>', 'a'],
    ['frames, but for a link', '<iframe src="https://a.pt/1"></iframe>', '<a href="https://a.pt/1">Ver o vídeo</a>'],
    ['videos, but for a link', '<video src="javascript:alert(1)">a</video>', '<a>Ver o vídeo</a>'],
    ['open lines', '<img src="http://a.pt/1.png">', '<img src="/Proxy/Homescreen.aspx?URL=http://a.pt/1.png">'],
    ['drawings that act', '<svg><a href="javascript:alert(1)"><text>a</text></a></svg>', ''],
  ])('loses %s', async (_, html, rest) => {
    expect(await clean(html)).toBe(rest)
  })

  it('keeps its format', async () => {
    const html = '<h2>Regras</h2><p>Um <b>sócio</b> &amp; <a href="https://quelmar.example/loja">a loja</a></p>'
    expect(await clean(html)).toBe(html)
  })
})

describe('on a page', () => {
  beforeEach(open)

  it('the ring of a match tells its minute and its score by turns', async () => {
    const ring = page.locator('.progress-circle-custom')
    for (const text of ["67'", '2 x 1', "67'"]) await ring.getByText(text).waitFor()
  })

  describe('a sheet', () => {
    const sheet = () => page.getByRole('dialog', { name: 'Vender o lugar?' })
    const ask = async () => {
      await page.getByRole('button', { name: 'Vender por' }).click()
      await sheet().waitFor()
    }

    it('is closed by the back key, which leaves the screen where it is', async () => {
      await ask()
      await page.evaluate(() => history.back())
      await sheet().waitFor({ state: 'detached' })
      expect(page.url()).toContain('showcase.html')
    })

    it('costs no press of the back key once it is answered', async () => {
      await ask()
      await page.getByRole('button', { name: 'Ficar com o lugar' }).click()
      await ask()
      await page.getByRole('button', { name: 'Ficar com o lugar' }).click()
      await page.evaluate(() => history.back())
      await page.waitForURL('about:blank')
    })
  })

  it.each([195, 320, 390, 430])('nothing is wider than a screen of %i, and the wide line fills it', async width => {
    await page.setViewportSize({ width, height: 844 })
    await page.evaluate(() => document.fonts.ready)
    const line = page.locator('.full-line', { hasText: 'Porta 7' })
    const { x = 0, width: filled = 0 } = (await line.getByText('Porta 7').last().boundingBox()) ?? {}
    expect(x + filled).toBeGreaterThan(width - 25)
    expect(x + filled).toBeLessThan(width - 15)
    expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(width)
  })

  it('tabs show one content, and mark its name', async () => {
    const tab = page.getByRole('tab', { name: 'Números' })
    await tab.click()
    await page.getByRole('tabpanel', { name: 'Números' }).getByText('Remates').click()
    expect(await page.getByRole('tabpanel').count()).toBe(1)
    const placeOf = async (selector: string) => {
      const { x = 0, width = 0 } = (await page.locator(selector).boundingBox()) ?? {}
      return [Math.round(x), Math.round(width)]
    }
    expect(await placeOf('.tabs-underline')).toEqual(await placeOf('.tabs-header-tab[aria-selected="true"] span'))
  })

  it('a swipe on the header leads to the neighbour, and nowhere at the end', async () => {
    const header = page.locator('.swipe-header')
    const swipe = async (from: number, to: number) => {
      await header.dispatchEvent('touchstart', { touches: [{ identifier: 0, clientX: from, clientY: 20 }] })
      await header.dispatchEvent('touchend', { changedTouches: [{ identifier: 0, clientX: to, clientY: 25 }] })
    }
    await swipe(200, 190)
    expect(await header.textContent()).toContain('Taça')
    await swipe(200, 100)
    expect(await header.textContent()).toContain('Liga Europeia')
    await swipe(200, 100)
    expect(await header.textContent()).toContain('Liga Europeia')
  })
})
