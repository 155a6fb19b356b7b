import { type Browser, chromium, type Page } from 'playwright-core'
import { createServer, type ViteDevServer } from 'vite'
import { afterAll, beforeAll, expect, test } from 'vitest'

let server: ViteDevServer
let browser: Browser
let page: Page

beforeAll(async () => {
  server = await createServer({ configFile: false, server: { host: '127.0.0.1', port: 0 }, logLevel: 'error' })
  await server.listen()
  browser = await chromium.launch({ executablePath: process.env.CHROMIUM })
  page = await browser.newPage()
  await page.goto(`${server.resolvedUrls?.local[0]}showcase.html`)
}, 30_000)

afterAll(async () => {
  await browser?.close()
  await server?.close()
})

const clean = (html: string) =>
  page.evaluate(`import('/src/widgets/clean_html.ts').then(({ cleanHtml }) => cleanHtml(${JSON.stringify(html)}))`)

test.each([
  ['scripts', 'a<script>alert(1)</script>b', 'ab'],
  ['event attributes', '<img src="x.png" onerror="alert(1)">', '<img src="x.png">'],
  ['script addresses', '<a href="javascript:alert(1)">a</a>', '<a>a</a>'],
  ['hidden script addresses', '<a href=" java&#10;script:alert(1)">a</a>', '<a>a</a>'],
  ['styles', '<style>p{}</style><p style="position:fixed" class="sheet" id="app">a</p>', '<p>a</p>'],
  ['frames and forms', '<iframe src="https://a.pt"></iframe><form action="/"><input>a</form>', 'a'],
  ['drawings that act', '<svg><a href="javascript:alert(1)"><text>a</text></a></svg>', ''],
])('removes %s', async (_, html, rest) => {
  expect(await clean(html)).toBe(rest)
})

test('keeps what formats a text', async () => {
  const html =
    '<h2>Regras</h2><p>Um <b>sócio</b> &amp; <a href="https://quelmar.example/loja">a loja</a></p><ul><li>a</li></ul>'
  expect(await clean(html)).toBe(html)
})
