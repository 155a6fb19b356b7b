import { afterEach, beforeEach, expect, it, vi } from 'vitest'

const written = new Map<string, Blob>()
let networkType = 'wifi'
vi.stubGlobal('quelmarPhone', {
  network: { type: () => networkType, onChange: () => {} },
  files: {
    write: async (folder: string, name: string, content: Blob) => {
      written.set(`${folder}/${name}`, content)
      return `${folder}/${name}`
    },
    show: async (address: string) => `blob:${address}`,
  },
})
vi.stubGlobal('location', new URL('https://app.quelmar.example/'))
const fetched = vi.fn<typeof fetch>()
vi.stubGlobal('fetch', fetched)
const { CheckImageExtension, ImageUrlValidator, SaveLocalFile } = await import('./files')

const logo = { Path: 'Partner', Name: 'Loja XLogo', File: 'https://imagens.quelmar.example/x/logo.svg?v=2#a' }
const nothing = { OfflineURI: '', OfflineURL: '' }

beforeEach(() => vi.spyOn(console, 'warn').mockImplementation(() => {}))
afterEach(() => {
  written.clear()
  fetched.mockReset()
  networkType = 'wifi'
})

it('keeps a picture that the club fetches, in its folder and with its ending', async () => {
  fetched.mockResolvedValue(Response.json({ Response: btoa('<svg/>'), IsSuccess: true }))
  expect(await SaveLocalFile(logo)).toEqual({
    OfflineURI: 'Partner/Loja%20XLogo.svg',
    OfflineURL: 'blob:Partner/Loja%20XLogo.svg',
  })
  const file = written.get('Partner/Loja%20XLogo.svg')
  expect(file?.type).toBe('image/svg+xml')
  expect(await file?.text()).toBe('<svg/>')
})

it('asks an address without an ending for its kind', async () => {
  fetched.mockResolvedValueOnce(Response.json({ Response: btoa('<svg/>'), IsSuccess: true }))
  fetched.mockResolvedValueOnce(new Response('<svg/>', { headers: { 'Content-Type': 'image/svg+xml' } }))
  const { OfflineURI } = await SaveLocalFile({ ...logo, File: 'https://imagens.quelmar.example/x/7' })
  expect(OfflineURI).toBe('Partner/Loja%20XLogo.svg')
  expect(written.get(OfflineURI)?.type).toBe('image/svg+xml')
})

it.each([
  ['https://x.example/logo.PNG?v=2#a', 'image/svg+xml', '.PNG'],
  ['https://x.example/v1.2/logo', 'image/jpeg', '.jpg'],
  ['https://x.example/logo', 'image/jpeg; q=1', '.png'],
  ['https://x.example/external/sportradar/7.jpg', 'image/jpeg', '.png'],
])('the picture %s of the kind %s ends in %s', (address, type, ending) => {
  expect(CheckImageExtension(address, type)).toBe(ending)
})

it.each([
  ['HTTPS://x.example/logo.png', true],
  ['http://x.example/logo.png', true],
  ['//x.example/logo.png', false],
  ['/img/logo.png', false],
  ['file:///logo.png', false],
])('%s is the address of a picture on the web: %s', (address, isValid) => {
  expect(ImageUrlValidator(address)).toBe(isValid)
})

it("a name doesn't lead out of its folder", async () => {
  fetched.mockResolvedValue(new Response('picture'))
  await SaveLocalFile({ ...logo, Name: '../../Teamlogo/QUE', isClient: true })
  expect([...written.keys()]).toEqual(['Partner/..%2F..%2FTeamlogo%2FQUE.svg'])
})

it.each([
  ['an empty picture', () => new Response('')],
  ['a failing server', () => new Response('no', { status: 500 })],
])('%s leaves the file that there is', async (_, answer) => {
  fetched.mockImplementation(async () => answer())
  expect(await SaveLocalFile({ ...logo, isClient: true })).toEqual(nothing)
  expect(written.size).toBe(0)
})

it('asks nobody without a connection', async () => {
  networkType = 'none'
  expect(await SaveLocalFile(logo)).toEqual(nothing)
  expect(fetched).not.toHaveBeenCalled()
})
