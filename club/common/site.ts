/** The club's web site, as far as the app opens it, under "/site/" and a language: "/site/pt-PT/loja/produtos". */
import { GetMinAppBuild, GetPageViewAddress, Sync_TeamLogoBinary, URLProperty } from '../../src/common/endpoints'
import { price } from '../../src/common/formats'
import { GetBinaryFromURL } from '../../src/common/older/endpoints'
import { matchesAhead } from '../matches/season'
import { quelmar } from '../matches/teams'
import { answer } from '../server/answers'
import { escaped, page, pageAt, webPage } from '../server/pages'
import { addressOf } from '../server/security'
import { type Product, priceOf, products } from '../store/catalogue'
import { inLanguage, localeOf, type Titles } from './in_language'

const site = '/site'

answer(URLProperty, (_, { origin }) => ({ URLWithoutLanguage: addressOf('SITE', origin + site).replace(/\/+$/, '') }))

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

/** What is the same in all languages is written once. */
type Text = Titles | string

/** What is offered, a word on it, and what it costs. */
type Offer = readonly [name: Text, detail: Text, price: Text]

/** One without a label is sent along unseen. */
interface Input {
  readonly name: string
  readonly label?: Text
  readonly type?: 'email' | 'password'
  readonly value?: string
  readonly autocomplete?: string
}

interface SitePage {
  readonly title: Text
  /** What is not as the person may think. */
  readonly notice?: Text | false | undefined
  readonly text: Text
  readonly offers?: readonly Offer[]
  /** What the page's button says; it sends the page's form to its own address. */
  readonly button?: Text
  readonly inputs?: readonly Input[]
}

type Show = (request: Request, language: string) => SitePage | Response | Promise<SitePage | Response>

export const dayOf = (date: Date, language: string): string =>
  date.toLocaleDateString(localeOf(language), { weekday: 'long', day: 'numeric', month: 'long' })

const memberPrice = (product: Product): Titles => {
  const paid = price(priceOf(product, true))
  return [`Sócio ${paid}`, `Members ${paid}`, `Socios ${paid}`]
}

const productPage = (product: Product): SitePage => ({
  title: product.title,
  text: [
    'À venda na aplicação do clube e na loja do estádio.',
    'On sale in the club’s app and at the stadium store.',
    'A la venta en la app del club y en la tienda del estadio.',
  ],
  offers: [
    [
      ['Sócio', 'Member', 'Socio'],
      ['Com cartão de sócio', 'With a member card', 'Con carné de socio'],
      price(priceOf(product, true)),
    ],
    [['PVP', 'Price', 'PVP'], ['Para todos', 'For everyone', 'Para todos'], price(priceOf(product, false))],
  ],
})

const within = (days: number): Titles => [
  `Até ${days} dias úteis`,
  `Up to ${days} working days`,
  `Hasta ${days} días laborables`,
]

const chest: Titles = ['Peito', 'Chest', 'Pecho']
const height: Titles = ['Altura da criança', 'The child’s height', 'Altura del niño']
const matchTickets: Titles = ['Bilhetes para jogos', 'Match tickets', 'Entradas']

const pages: Record<string, Show> = {
  '': () => ({
    title: 'Quelmar',
    text: [
      'O clube da foz, desde 1912. Loja, bilhetes e quotas num só sítio.',
      'The club by the river mouth, since 1912. Store, tickets and fees in one place.',
      'El club de la ría, desde 1912. Tienda, entradas y cuotas en un solo sitio.',
    ],
  }),
  '/loja/produtos': () => ({
    title: ['Loja', 'Store', 'Tienda'],
    text: [
      'Tudo o que se veste na bancada, e o que fica bem em casa.',
      'All you wear in the stands, and what looks good at home.',
      'Todo lo que se lleva en la grada, y lo que queda bien en casa.',
    ],
    offers: products.map(product => [product.title, memberPrice(product), price(priceOf(product, false))]),
  }),
  ...Object.fromEntries(products.map(product => [`/loja/produtos/${product.id}`, () => productPage(product)])),
  '/loja/encomendas/portes-de-envio': () => ({
    title: ['Portes de envio', 'Delivery costs', 'Gastos de envío'],
    text: [
      'Oferta dos portes em Portugal a partir de 75 €.',
      'Free delivery in Portugal on €75 or more.',
      'Envío gratis en Portugal a partir de 75 €.',
    ],
    offers: [
      ['Portugal', within(3), '4,90 €'],
      [['Espanha', 'Spain', 'España'], within(5), '11,90 €'],
      [['Europa ocidental', 'Western Europe', 'Europa occidental'], within(8), '14,90 €'],
      [['Outros países', 'Other countries', 'Otros países'], within(14), '24,90 €'],
    ],
  }),
  '/loja/ajuda/guia-tamanhos': () => ({
    title: ['Guia de tamanhos', 'Size guide', 'Guía de tallas'],
    text: [
      'Mede o peito sobre uma camisola fina. Entre dois tamanhos, escolhe o maior.',
      'Measure your chest over a thin shirt. Between two sizes, choose the larger one.',
      'Mide el pecho sobre una camiseta fina. Entre dos tallas, elige la mayor.',
    ],
    offers: [
      ['S', chest, '88–94 cm'],
      ['M', chest, '95–101 cm'],
      ['L', chest, '102–108 cm'],
      ['XL', chest, '109–116 cm'],
      ['XXL', chest, '117–124 cm'],
      ['4, 6', height, '98–116 cm'],
      ['8, 10', height, '117–140 cm'],
      ['12, 14', height, '141–164 cm'],
    ],
  }),
  '/loja/socios': () => ({
    title: ['Ser sócio', 'Become a member', 'Hazte socio'],
    text: [
      'Lugar à tua espera, voto na assembleia e descontos em mais de cem parceiros.',
      'A seat that waits for you, a vote in the assembly and discounts with more than a hundred partners.',
      'Un asiento que te espera, voto en la asamblea y descuentos en más de cien comercios.',
    ],
    offers: [
      [
        ['Sócio efetivo', 'Full member', 'Socio numerario'],
        ['A partir dos 18 anos', 'From the age of 18', 'A partir de 18 años'],
        ['12,00 € por mês', '€12.00 a month', '12,00 € al mes'],
      ],
      [
        ['Sócio jovem', 'Young member', 'Socio juvenil'],
        ['Dos 6 aos 17 anos', 'Aged 6 to 17', 'De 6 a 17 años'],
        ['5,00 € por mês', '€5.00 a month', '5,00 € al mes'],
      ],
    ],
  }),
  '/loja/bilhetes/vantix': () => ({
    title: 'Vantix',
    text: [
      'O teu lugar em todos os jogos em casa.',
      'Your seat at every home match.',
      'Tu asiento en todos los partidos en casa.',
    ],
    offers: [
      ['Bancada Nascente', ['Atrás da baliza', 'Behind the goal', 'Detrás de la portería'], '145,00 €'],
      [
        'Bancada Poente',
        ['Coberta, a meio do campo', 'Covered, by the halfway line', 'Cubierta, en el centro del campo'],
        '260,00 €',
      ],
    ],
  }),
  '/loja/bilhetes/jogos': (_, language) => ({
    title: matchTickets,
    text: [
      'Os sócios compram primeiro, com desconto.',
      'Members buy first, at a discount.',
      'Los socios compran primero, con descuento.',
    ],
    offers: matchesAhead()
      .filter(({ home }) => home === quelmar)
      .slice(0, 3)
      .map(({ away, kickOff }) => [
        `Quelmar – ${away.shortName}`,
        dayOf(kickOff, language),
        ['desde 15,00 €', 'from €15.00', 'desde 15,00 €'],
      ]),
  }),
  '/loja/bilhetes/museu-e-estadio': () => ({
    title: ['Museu e estádio', 'Museum and stadium', 'Museo y estadio'],
    text: [
      'Do balneário ao relvado, em 75 minutos.',
      'From the dressing room to the pitch, in 75 minutes.',
      'Del vestuario al césped, en 75 minutos.',
    ],
    offers: [
      [
        ['Visita guiada', 'Guided tour', 'Visita guiada'],
        ['Todos os dias às 11h e às 15h', 'Every day at 11 am and 3 pm', 'Todos los días a las 11 y a las 15 h'],
        '14,00 €',
      ],
      [['Só museu', 'Museum only', 'Solo museo'], ['Das 10h às 18h', '10 am to 6 pm', 'De 10 a 18 h'], '8,00 €'],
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
  li { display: flex; flex-wrap: wrap; justify-content: space-between; gap: 4px 16px; padding: 12px 0; border-bottom: 1px solid #dcdcdc }
  li span { flex: 1 1 7rem }
  b { white-space: nowrap }
  small { display: block; color: #595959 }
  a { display: block; padding: 10px 0; color: inherit }
  .notice { padding: 12px; background: #ddd01c; font-weight: 600 }
  label { display: block; margin-bottom: 16px; font-weight: 600 }
  input { box-sizing: border-box; display: block; width: 100%; height: 48px; padding: 0 12px; border: 1px solid #8a8a8a; border-radius: 12px; font: inherit; font-weight: 400 }
  button { width: 100%; padding: 14px; border: 0; border-radius: 12px; background: #c30000; color: #fff; font: 600 1rem system-ui }`

function drawInput({ name, label, type, value = '', autocomplete = 'off' }: Input, language: string): string {
  if (!label) return `<input type="hidden" name="${name}" value="${escaped(value)}">`
  const input = `<input name="${name}" type="${type}" value="${escaped(value)}" autocomplete="${autocomplete}" required>`
  return `<label>${inLanguage(label, language)}${input}</label>`
}

const ways: readonly (readonly [path: string, name: Titles])[] = [
  ['/loja/produtos', ['Loja', 'Store', 'Tienda']],
  ['/loja/bilhetes/jogos', matchTickets],
  ['/loja/socios', ['Ser sócio', 'Become a member', 'Hazte socio']],
]

function html(language: string, { title, notice, text, offers = [], button, inputs = [] }: SitePage): string {
  const say = (text: Text) => inLanguage(text, language)
  const drawOffer = ([name, detail, price]: Offer) =>
    `<li><span>${say(name)}<small>${say(detail)}</small></span><b>${say(price)}</b></li>`
  const form =
    button &&
    `<form method="post">${inputs.map(input => drawInput(input, language)).join('')}<button>${say(button)}</button></form>`
  return `<!doctype html>
<html lang="${localeOf(language)}">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${say(title)}</title>
<style>${style}</style>
<h1>${say(title)}</h1>
${notice ? `<p class="notice" role="alert">${say(notice)}</p>` : ''}
<p>${say(text)}</p>
<ul>${offers.map(drawOffer).join('')}</ul>
${form ?? ''}
<nav>${ways.map(([path, name]) => `<a href="${site}/${language}${path}">${say(name)}</a>`).join('')}</nav>`
}

const notFound: SitePage = {
  title: ['Página não encontrada', 'Page not found', 'Página no encontrada'],
  text: ['Talvez tenha mudado de sítio.', 'It may have moved.', 'Puede que haya cambiado de sitio.'],
}

page(`${site}/`, async request => {
  const { pathname } = new URL(request.url)
  const [, language = 'pt-PT', path = ''] = /^\/site\/([\w-]+)(\/.*)?$/.exec(pathname) ?? []
  const shown = Object.hasOwn(pages, path) ? await pages[path]?.(request, language) : undefined
  if (shown instanceof Response) return shown
  return webPage(
    html(language, shown ?? notFound),
    {
      'Content-Security-Policy': "default-src 'none'; style-src 'unsafe-inline'; frame-ancestors 'self'",
      // Some of them speak to a member.
      'Cache-Control': 'no-store',
    },
    shown ? 200 : 404,
  )
})
