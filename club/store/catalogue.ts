/** What the club sells, and what it costs. Prices come from here, whatever a phone sends. */
import type { Titles } from '../common/in_language'
import { cup, league } from '../matches/season'
import { children, kinds } from './kinds'

export interface Variant {
  readonly id: string
  /** As the web understands it; empty where there is only one. */
  readonly color: string
  /** Empty where there is only one. */
  readonly size: string
  /** Each order lowers it. */
  stock: number
  readonly pictures: readonly string[]
  /** What tells it from others, where its size doesn't. */
  readonly title?: Titles
}

interface Promotion {
  readonly price: number
  readonly label: Titles
  readonly until: Date
}

export interface Product {
  readonly id: string
  readonly title: Titles
  readonly description: Titles
  /** Names of pictures, without ".webp". */
  readonly pictures: readonly string[]
  readonly price: number
  readonly variants: readonly Variant[]
  readonly promotion?: Promotion
  /** Until then it can be ordered, but not delivered. */
  readonly availableOn?: Date
  readonly newUntil?: Date
  readonly tags?: readonly Titles[]
  readonly hasMemberPrice: boolean
  /** It comes by email, on the same day. */
  readonly isByEmail: boolean
  readonly isCustomizable?: boolean
  readonly isHighlighted?: boolean
}

const day = 86_400_000
const inDays = (days: number) => new Date(Math.floor(Date.now() / day + days) * day)

interface Particulars extends Omit<Partial<Product>, 'variants'> {
  readonly sizes?: readonly string[]
  /** Of the sizes that have not plenty. */
  readonly stock?: Readonly<Record<string, number>>
  readonly colors?: readonly { readonly color: string; readonly picture: string; readonly name: Titles }[]
}

const plenty = 40

const idOf = ([portuguese]: Titles) =>
  portuguese
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .toLowerCase()
    .replace(/[^a-z\d]+/g, '-')

function product(
  kind: keyof typeof kinds,
  picture: string,
  price: number,
  title: Titles,
  { sizes = kinds[kind].sizes, stock = {}, colors, ...particulars }: Particulars = {},
): Product {
  const id = idOf(title)
  const variantsOf = (color: string, name: string, more: Partial<Variant> = {}) =>
    sizes.map(size => ({
      id: [id, name, size.toLowerCase()].filter(Boolean).join('-'),
      color,
      size,
      stock: stock[size] ?? plenty,
      pictures: [],
      ...more,
    }))
  return {
    id,
    title,
    description: kinds[kind].description,
    pictures: [picture],
    price,
    hasMemberPrice: kind !== 'gift',
    isByEmail: kind === 'gift',
    variants: colors
      ? colors.flatMap(({ color, picture, name }) =>
          variantsOf(color, idOf(name), { title: name, pictures: [picture] }),
        )
      : variantsOf('', ''),
    ...particulars,
  }
}

/** A shirt of the team, which can be printed. */
const shirt = (kit: 'home' | 'away' | 'third' | 'keeper', price: number, title: Titles, more?: Particulars) =>
  product('shirt', '', price, title, {
    pictures: [`shirt-${kit}-front`, `shirt-${kit}-back`],
    isCustomizable: true,
    ...more,
  })

/** The last hour of today; of tomorrow, when today's has come too near. */
function tonight(now = new Date()): Date {
  const midnight = new Date(now)
  midnight.setHours(24, 0, 0, 0)
  if (midnight.getTime() - now.getTime() < 3_600_000) midnight.setDate(midnight.getDate() + 1)
  return midnight
}

const [home, away, third] = [
  { color: '#c30000', picture: 'shirt-home-front', name: ['Vermelha', 'Red', 'Roja'] },
  { color: 'white', picture: 'shirt-away-front', name: ['Branca', 'White', 'Blanca'] },
  { color: '#1b2550', picture: 'shirt-third-front', name: ['Azul', 'Blue', 'Azul'] },
] as const satisfies Particulars['colors']

const limited: Titles = ['Edição limitada', 'Limited edition', 'Edición limitada']
const season: Titles = ['Época passada', 'Last season', 'Temporada pasada']

/** In the order of the shelves: what looks alike does not stand side by side. */
export const products: readonly Product[] = [
  shirt('home', 89.9, ['Camisola principal', 'Home shirt', 'Camiseta principal'], {
    isHighlighted: true,
    stock: { L: 3, XXL: 0 },
    promotion: { price: 79.9, label: ['Últimas horas', 'Last few hours', 'Últimas horas'], until: tonight() },
  }),
  product('knitted', 'scarf-bars', 18, ['Cachecol Farol', 'Lighthouse scarf', 'Bufanda Faro']),
  product('knitted', 'knitted-hat', 19.9, ['Gorro com pompom', 'Bobble hat', 'Gorro con pompón'], {
    newUntil: inDays(20),
  }),
  shirt('away', 89.9, ['Camisola alternativa', 'Away shirt', 'Camiseta alternativa']),
  product('thing', 'mug', 11.9, ['Caneca', 'Mug', 'Taza']),
  shirt('third', 89.9, ['Terceira camisola', 'Third shirt', 'Tercera camiseta'], {
    newUntil: inDays(40),
    availableOn: inDays(18),
  }),
  product('ball', 'ball', 34.9, ['Bola oficial', 'Official ball', 'Balón oficial']),
  product('clothes', 'training-jacket', 74.9, ['Casaco de treino', 'Training jacket', 'Chaqueta de entrenamiento'], {
    stock: { S: 0, M: 2 },
    promotion: { price: 59.9, label: ['Menos 20 %', '20% off', '20 % de descuento'], until: inDays(4) },
  }),
  shirt('keeper', 89.9, ['Camisola de guarda-redes', 'Goalkeeper shirt', 'Camiseta de portero']),
  product('knitted', 'gloves', 16.9, ['Luvas de malha', 'Knitted gloves', 'Guantes de punto']),
  product('thing', 'cap', 19.9, ['Boné da foz', 'Harbour cap', 'Gorra de la ría']),
  product('clothes', 'sweater-grey', 49.9, ['Sweatshirt do emblema', 'Crest sweatshirt', 'Sudadera del escudo'], {
    newUntil: inDays(12),
  }),
  product('thing', 'umbrella', 24.9, ['Guarda-chuva', 'Umbrella', 'Paraguas']),
  product('baby', 'baby-body', 19.9, ['Body de bebé', 'Babygrow', 'Body de bebé']),
  shirt('home', 69.9, ['Camisola principal, criança', 'Children’s home shirt', 'Camiseta principal, niños'], {
    sizes: children,
    stock: { '8': 0 },
  }),
  product('thing', 'water-bottle', 14.9, ['Garrafa de água', 'Water bottle', 'Botella de agua']),
  product('clothes', 'shorts-white', 39.9, ['Calções principais', 'Home shorts', 'Pantalón corto principal']),
  product('knitted', 'scarf-red', 18, ['Cachecol da bancada', 'Terrace scarf', 'Bufanda de la grada']),
  product('thing', 'flag', 22.9, ['Bandeira grande', 'Large flag', 'Bandera grande']),
  product('socks', 'socks-red', 16.9, ['Meias principais', 'Home socks', 'Medias principales']),
  product('gift', 'gift-card', 25, ['Cheque Oferta de 25 €', '€25 gift card', 'Tarjeta regalo de 25 €']),
  product('clothes', 'shirt-home-front', 29.9, ['T-shirt do adepto', 'Fan T-shirt', 'Camiseta del aficionado'], {
    colors: [home, away, third],
  }),
  product('thing', 'towel', 29.9, ['Toalha de praia', 'Beach towel', 'Toalla de playa']),
  product('ball', 'ball-mini', 12.9, ['Mini bola', 'Mini ball', 'Mini balón']),
  shirt('away', 69.9, ['Camisola alternativa, criança', 'Children’s away shirt', 'Camiseta alternativa, niños'], {
    sizes: children,
  }),
  product('thing', 'key-ring', 6.9, ['Porta-chaves', 'Key ring', 'Llavero']),
  product('thing', 'notebook', 7.9, ['Caderno', 'Notebook', 'Cuaderno']),
  product('thing', 'pin', 5.9, ['Pin do emblema', 'Crest pin', 'Pin del escudo']),
  shirt('home', 44.9, ['Camisola de 2025', '2025 shirt', 'Camiseta de 2025'], {
    tags: [season],
    stock: { S: 0, M: 0, L: 0, XL: 0, XXL: 0 },
  }),
  product('knitted', 'knitted-hat', 16.9, ['Gorro de criança', 'Children’s hat', 'Gorro infantil']),
  product('clothes', 'training-jacket', 59.9, ['Casaco de treino, criança', 'Children’s jacket', 'Chaqueta infantil'], {
    sizes: children,
  }),
  product('thing', 'mug', 20.9, ['Duas canecas', 'Two mugs', 'Dos tazas']),
  product('knitted', 'scarf-bars', 19.9, ['Cachecol do dérbi', 'Derby scarf', 'Bufanda del derbi'], {
    tags: [limited],
    availableOn: inDays(9),
  }),
  shirt('third', 69.9, ['Terceira camisola, criança', 'Children’s third shirt', 'Tercera camiseta, niños'], {
    sizes: children,
    availableOn: inDays(18),
  }),
  product('ball', 'ball', 24.9, ['Bola de treino', 'Training ball', 'Balón de entrenamiento'], {
    promotion: { price: 19.9, label: ['Menos 20 %', '20% off', '20 % de descuento'], until: inDays(2) },
  }),
  product('clothes', 'sweater-grey', 39.9, ['Sweatshirt, criança', 'Children’s sweatshirt', 'Sudadera infantil'], {
    sizes: children,
  }),
  product('thing', 'cap', 16.9, ['Boné de criança', 'Children’s cap', 'Gorra infantil']),
  product('knitted', 'gloves', 13.9, ['Luvas de criança', 'Children’s gloves', 'Guantes infantiles']),
  product('baby', 'baby-body', 34.9, ['Dois bodies de bebé', 'Two babygrows', 'Dos bodies de bebé']),
  product('thing', 'towel', 22.9, ['Toalha de banho', 'Bath towel', 'Toalla de baño']),
  shirt(
    'keeper',
    69.9,
    ['Camisola de guarda-redes, criança', 'Children’s goalkeeper shirt', 'Camiseta de portero, niños'],
    {
      sizes: children,
    },
  ),
  product('gift', 'gift-card', 50, ['Cheque Oferta de 50 €', '€50 gift card', 'Tarjeta regalo de 50 €']),
  product('clothes', 'shorts-white', 32.9, ['Calções, criança', 'Children’s shorts', 'Pantalón corto infantil'], {
    sizes: children,
  }),
  product('thing', 'water-bottle', 9.9, ['Garrafa da escola', 'School bottle', 'Botella escolar']),
  product('knitted', 'scarf-red', 14.9, ['Cachecol de criança', 'Children’s scarf', 'Bufanda infantil']),
  product('thing', 'flag', 9.9, ['Bandeira de mão', 'Small flag', 'Bandera de mano']),
  shirt('away', 44.9, ['Camisola alternativa de 2025', '2025 away shirt', 'Camiseta alternativa de 2025'], {
    tags: [season],
    stock: { S: 2, M: 0, L: 0, XL: 1, XXL: 0 },
  }),
  product('socks', 'socks-red', 42.9, ['Três pares de meias', 'Three pairs of socks', 'Tres pares de medias']),
  product('thing', 'notebook', 19.9, ['Três cadernos', 'Three notebooks', 'Tres cuadernos']),
  product('ball', 'ball-mini', 9.9, ['Bola de berço', 'Baby’s first ball', 'Balón de cuna']),
  product('thing', 'umbrella', 16.9, ['Guarda-chuva de bolso', 'Pocket umbrella', 'Paraguas de bolsillo']),
  product('thing', 'pin', 9.9, ['Pin de 1912', '1912 pin', 'Pin de 1912'], { tags: [limited], stock: { '': 4 } }),
  product('knitted', 'knitted-hat', 32.9, ['Gorro e cachecol', 'Hat and scarf', 'Gorro y bufanda']),
  product('clothes', 'training-jacket', 74.9, ['Casaco de viagem', 'Travel jacket', 'Chaqueta de viaje']),
  product('thing', 'key-ring', 11.9, ['Dois porta-chaves', 'Two key rings', 'Dos llaveros']),
  product('baby', 'baby-body', 29.9, ['Primeiro equipamento', 'First kit', 'Primera equipación']),
  product('thing', 'mug', 13.9, ['Caneca de viagem', 'Travel mug', 'Taza de viaje'], { stock: { '': 0 } }),
  product('gift', 'gift-card', 100, ['Cheque Oferta de 100 €', '€100 gift card', 'Tarjeta regalo de 100 €']),
  product('thing', 'cap', 22.9, ['Boné do farol', 'Lighthouse cap', 'Gorra del faro']),
  product('thing', 'towel', 34.9, ['Toalha e saco', 'Towel and bag', 'Toalla y bolsa']),
]

/** What goes onto a shirt is ordered with it, as a product of its own. */
export const printing = product('thing', 'shirt-home-back', 0, ['Nome e número', 'Name and number', 'Nombre y número'])

const badge = (group: number, place: 'left' | 'right' | 'center', price: number, title: Titles) => ({
  group,
  place,
  product: product('thing', '', price, title),
})

/** Those of one group go together on a shirt. */
export const badges = [
  badge(1, 'left', 6, league.name),
  badge(1, 'right', 4, ['Respeito', 'Respect', 'Respeto']),
  badge(2, 'left', 6, cup.name),
  badge(2, 'center', 4, ['Finalista 2026', 'Finalist 2026', 'Finalista 2026']),
]

/** Finds what a line of the basket names, with the variant. */
export function articleOf(productId: string, variantId: string) {
  const product = products.find(({ id }) => id === productId)
  const variant = product?.variants.find(({ id }) => id === variantId)
  return product && variant && { product, variant }
}

export const isPromoted = ({ promotion }: Product): boolean => promotion !== undefined && promotion.until > new Date()

/** What one piece costs now. Members pay 10% less, except for gift cards. */
export function priceOf(product: Product, isMember: boolean): number {
  const price = product.promotion && isPromoted(product) ? product.promotion.price : product.price
  return isMember && product.hasMemberPrice ? Math.round(price * 9) / 10 : price
}
