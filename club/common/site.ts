/** The club's web site, as far as the app opens it, under "/site/" and a language: "/site/pt-PT/loja/produtos". */
import { GetMinAppBuild, GetPageViewAddress, Sync_TeamLogoBinary, URLProperty } from '../../src/common/endpoints'
import { price } from '../../src/common/formats'
import { GetBinaryFromURL } from '../../src/common/older/endpoints'
import { matches } from '../matches/season'
import { quelmar } from '../matches/teams'
import { answer } from '../server/answers'
import { escaped, page, pageAt, webPage } from '../server/pages'
import { addressOf } from '../server/security'
import { type Product, priceOf, products } from '../store/catalogue'
import { seatsToRenew } from '../wallet/passes'

const site = '/site'

answer(URLProperty, (_, { origin }) => ({ URLWithoutLanguage: addressOf('SITE', origin + site) }))

answer(GetPageViewAddress, () => ({ Address: addressOf('PAGE_VIEWS') }))

answer(GetMinAppBuild, () => ({ MinVersionApp: '1.0.0' }))

/** Only pictures of the club's own hosts are fetched for the app, and here they are all this one. */
async function pictureAt(address: string, origin: string): Promise<Uint8Array | undefined> {
  const asked = URL.canParse(address, origin) ? new URL(address, origin) : undefined
  const show = asked?.origin === origin ? pageAt(asked.pathname) : undefined
  const found = asked && (await show?.(new Request(asked)))
  if (!found?.ok || !found.headers.get('Content-Type')?.startsWith('image/')) return undefined
  return new Uint8Array(await found.arrayBuffer())
}

answer(GetBinaryFromURL, async ({ URL: address }, { origin }) => {
  const picture = await pictureAt(address, origin)
  return picture ? { IsSuccess: true, Response: picture } : {}
})

answer(Sync_TeamLogoBinary, async ({ URL: address }, { origin }) => {
  const picture = await pictureAt(address, origin)
  return picture ? { IsSucess: true, Binary: picture } : { ErrorMsg: 'Sem imagem neste endereço.' }
})

/** What is offered, a word on it, and what it costs. */
type Offer = readonly [name: string, detail: string, price: string]

/** One without a label is sent along unseen. */
interface Input {
  readonly name: string
  readonly label?: string
  readonly type?: 'email' | 'password'
  readonly value?: string
  readonly autocomplete?: string
}

interface SitePage {
  readonly title: string
  /** What is not as the person may think. */
  readonly notice?: string | false | undefined
  readonly text: string
  readonly offers?: readonly Offer[]
  /** What the page's button says; it sends the page's form to its own address. */
  readonly button?: string
  readonly inputs?: readonly Input[]
}

type Show = (request: Request) => SitePage | Response | Promise<SitePage | Response>

export const dayOf = (date: Date) =>
  date.toLocaleDateString('pt-PT', { weekday: 'long', day: 'numeric', month: 'long' })
const inDays = (days: number) => dayOf(new Date(Date.now() + days * 86_400_000))

const productPage = (product: Product): SitePage => ({
  title: product.title[0],
  text: 'À venda na aplicação do clube e na loja do estádio.',
  offers: [
    ['Sócio', 'Com cartão de sócio', price(priceOf(product, true))],
    ['PVP', 'Para todos', price(priceOf(product, false))],
  ],
})

const pages: Record<string, Show> = {
  '': () => ({
    title: 'Quelmar',
    text: 'O clube da foz, desde 1912. Loja, bilhetes e quotas num só sítio.',
  }),
  '/loja/produtos': () => ({
    title: 'Loja',
    text: 'Tudo o que se veste na bancada, e o que fica bem em casa.',
    offers: products.map(product => [
      product.title[0],
      `Sócio ${price(priceOf(product, true))}`,
      price(priceOf(product, false)),
    ]),
  }),
  ...Object.fromEntries(products.map(product => [`/loja/produtos/${product.id}`, () => productPage(product)])),
  '/loja/encomendas/portes-de-envio': () => ({
    title: 'Portes de envio',
    text: 'Oferta dos portes em Portugal continental a partir de 75 €.',
    offers: [
      ['Portugal continental', '2 a 3 dias úteis', '4,90 €'],
      ['Açores e Madeira', '5 a 8 dias úteis', '9,50 €'],
      ['Espanha', '3 a 5 dias úteis', '11,90 €'],
    ],
  }),
  '/loja/ajuda/guia-tamanhos': () => ({
    title: 'Guia de tamanhos',
    text: 'Mede o peito sobre uma camisola fina. Entre dois tamanhos, escolhe o maior.',
    offers: [
      ['S', 'Peito', '88–94 cm'],
      ['M', 'Peito', '95–101 cm'],
      ['L', 'Peito', '102–108 cm'],
      ['XL', 'Peito', '109–116 cm'],
    ],
  }),
  '/loja/socios': () => ({
    title: 'Ser sócio',
    text: 'Lugar à tua espera, voto na assembleia e descontos em mais de cem parceiros.',
    offers: [
      ['Sócio efetivo', 'A partir dos 18 anos', '12,00 € por mês'],
      ['Sócio jovem', 'Dos 6 aos 17 anos', '5,00 € por mês'],
    ],
  }),
  '/loja/socios/quotas/dados-socio': () => ({
    title: 'Quotas',
    text: 'Confirma o número de sócio e escolhe os meses a pagar.',
    offers: [
      ['Um mês', 'Quota de sócio efetivo', '12,00 €'],
      ['Um ano', 'Doze meses pelo preço de onze', '132,00 €'],
    ],
  }),
  '/loja/bilhetes/vantix': () => ({
    title: 'Vantix',
    text: 'O teu lugar em todos os jogos em casa.',
    offers: [
      ['Bancada Nascente', 'Atrás da baliza', '145,00 €'],
      ['Bancada Poente', 'Coberta, a meio do campo', '260,00 €'],
    ],
  }),
  '/loja/bilhetes/vantix/comprar-vantix': () => ({
    title: 'Renovar o Vantix',
    text: `O teu lugar fica reservado até ${inDays(21)}.`,
    offers: seatsToRenew.map(({ Stand, Sector, Row, Place }) => [
      `Bancada ${Stand}`,
      `Sector ${Sector}, fila ${Row}, lugar ${Place}`,
      '235,00 €',
    ]),
  }),
  '/loja/bilhetes/jogos': () => ({
    title: 'Bilhetes para jogos',
    text: 'Os sócios compram primeiro, com desconto.',
    offers: matches
      .filter(({ home, kickOff }) => home === quelmar && kickOff > new Date())
      .slice(0, 3)
      .map(({ away, kickOff }) => [`Quelmar – ${away.shortName}`, dayOf(kickOff), 'desde 15,00 €']),
  }),
  '/loja/bilhetes/museu-e-estadio': () => ({
    title: 'Museu e estádio',
    text: 'Do balneário ao relvado, em 75 minutos.',
    offers: [
      ['Visita guiada', 'Todos os dias às 11h e às 15h', '14,00 €'],
      ['Só museu', 'Das 10h às 18h', '8,00 €'],
    ],
  }),
}

/** Adds a page of an area; its address stands below the language. */
export function sitePage(path: string, show: Show): void {
  pages[path] = show
}

const style = `
  body { margin: 0; padding: 24px 20px 40px; color: #161616; font: 1rem/1.5 system-ui, sans-serif }
  h1 { margin: 0 0 8px; font-size: 1.75rem; line-height: 1.15 }
  ul { margin: 24px 0; padding: 0; list-style: none; border-top: 1px solid #dcdcdc }
  li { display: flex; justify-content: space-between; gap: 16px; padding: 12px 0; border-bottom: 1px solid #dcdcdc }
  b { white-space: nowrap }
  small { display: block; color: #595959 }
  a { display: block; padding: 10px 0; color: inherit }
  .notice { padding: 12px; background: #ddd01c; font-weight: 600 }
  label { display: block; margin-bottom: 16px; font-weight: 600 }
  input { box-sizing: border-box; display: block; width: 100%; height: 48px; padding: 0 12px; border: 1px solid #8a8a8a; border-radius: 12px; font: inherit; font-weight: 400 }
  button { width: 100%; padding: 14px; border: 0; border-radius: 12px; background: #c30000; color: #fff; font: 600 1rem system-ui }`

function drawInput({ name, label, type, value = '', autocomplete = 'off' }: Input): string {
  if (!label) return `<input type="hidden" name="${name}" value="${escaped(value)}">`
  const input = `<input name="${name}" type="${type}" value="${escaped(value)}" autocomplete="${autocomplete}" required>`
  return `<label>${label}${input}</label>`
}

const html = (base: string, { title, notice, text, offers = [], button, inputs = [] }: SitePage) => `<!doctype html>
<html lang="pt">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>${style}</style>
<h1>${title}</h1>
${notice ? `<p class="notice" role="alert">${notice}</p>` : ''}
<p>${text}</p>
<ul>${offers.map(([name, detail, price]) => `<li><span>${name}<small>${detail}</small></span><b>${price}</b></li>`).join('')}</ul>
${button ? `<form method="post">${inputs.map(drawInput).join('')}<button>${button}</button></form>` : ''}
<nav>
  <a href="${base}/loja/produtos">Loja</a>
  <a href="${base}/loja/bilhetes/jogos">Bilhetes para jogos</a>
  <a href="${base}/loja/socios">Ser sócio</a>
</nav>`

page(`${site}/`, async request => {
  const { pathname } = new URL(request.url)
  const [, base = '', path = ''] = /^(\/site\/[\w-]+)(\/.*)?$/.exec(pathname) ?? []
  const shown = Object.hasOwn(pages, path) ? await pages[path]?.(request) : undefined
  if (shown instanceof Response) return shown
  return webPage(
    html(base, shown ?? { title: 'Página não encontrada', text: 'Talvez tenha mudado de sítio.' }),
    {
      'Content-Security-Policy': "default-src 'none'; style-src 'unsafe-inline'; frame-ancestors 'self'",
      // Some of them speak to a member.
      'Cache-Control': 'no-store',
    },
    shown ? 200 : 404,
  )
})
