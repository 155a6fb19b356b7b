/** What the partners do, by category, and what they grant. */
import type { Titles } from '../common/in_language'
import { matches } from '../matches/season'
import { quelmar } from '../matches/teams'

/** The name and the sign of a kind of business; the sign is a filled icon. */
type Kind = readonly [name: string, sign: string]

export interface Category {
  readonly name: Titles
  readonly kinds: readonly Kind[]
}

export const categories: readonly Category[] = [
  {
    name: ['Comer', 'Eat', 'Comer'],
    kinds: [
      ['Padaria', 'bread'],
      ['Pizaria', 'pizza'],
      ['Restaurante', 'tools-kitchen-2'],
      ['Cervejaria', 'beer'],
      ['Frutaria', 'apple'],
      ['Pastelaria', 'cookie'],
    ],
  },
  {
    name: ['Saúde', 'Health', 'Salud'],
    kinds: [
      ['Ótica', 'eyeglass'],
      ['Farmácia', 'pill'],
      ['Clínica Dentária', 'dental'],
      ['Laboratório', 'microscope'],
      ['Ervanária', 'leaf'],
    ],
  },
  {
    name: ['Casa', 'Home', 'Hogar'],
    kinds: [
      ['Florista', 'flower'],
      ['Lavandaria', 'wash-machine'],
      ['Ferragens', 'tool'],
      ['Eletrodomésticos', 'fridge'],
      ['Tintas', 'paint'],
    ],
  },
  {
    name: ['Viagens', 'Travel', 'Viajes'],
    kinds: [
      ['Hotel', 'bed'],
      ['Viagens', 'plane'],
      ['Passeios de Barco', 'speedboat'],
    ],
  },
  {
    name: ['Tempos livres', 'Leisure', 'Ocio'],
    kinds: [
      ['Cinema', 'movie'],
      ['Livraria', 'book'],
      ['Teatro', 'microphone'],
      ['Casa de Música', 'guitar-pick'],
      ['Ateliê', 'palette'],
    ],
  },
  {
    name: ['Desporto', 'Sport', 'Deporte'],
    kinds: [
      ['Ginásio', 'barbell'],
      ['Bicicletas', 'bike'],
      ['Clube de Ténis', 'ball-tennis'],
    ],
  },
  {
    name: ['Moda', 'Fashion', 'Moda'],
    kinds: [
      ['Camisaria', 'shirt'],
      ['Ourivesaria', 'diamond'],
      ['Guarda-chuvas', 'umbrella'],
    ],
  },
  {
    name: ['Automóvel', 'Car', 'Coche'],
    kinds: [
      ['Oficina', 'engine'],
      ['Aluguer de Carros', 'car'],
      ['Escola de Condução', 'steering-wheel'],
      ['Motas', 'motorbike'],
    ],
  },
  {
    name: ['Crianças', 'Children', 'Niños'],
    kinds: [
      ['Brinquedos', 'puzzle'],
      ['Explicações', 'school'],
      ['Papelaria', 'pencil'],
    ],
  },
  {
    name: ['Tecnologia', 'Technology', 'Tecnología'],
    kinds: [
      ['Telemóveis', 'device-mobile'],
      ['Fotografia', 'camera'],
      ['Som', 'headphones'],
      ['Videojogos', 'device-gamepad-2'],
    ],
  },
  {
    name: ['Animais', 'Pets', 'Mascotas'],
    kinds: [
      ['Clínica Veterinária', 'paw'],
      ['Loja de Animais', 'bone'],
    ],
  },
]

interface DiscountKind {
  readonly name: Titles
  readonly sign: string
}

/** On the card, at the till, or one more for nothing. */
export const discountKinds = {
  balance: { name: ['Saldo no cartão', 'Card credit', 'Saldo en la tarjeta'], sign: 'credit-card' },
  direct: { name: ['Desconto direto', 'Direct discount', 'Descuento directo'], sign: 'discount' },
  offer: { name: ['Oferta', 'Free gift', 'Regalo'], sign: 'gift' },
} satisfies Readonly<Record<string, DiscountKind>>

export interface Offer {
  readonly kind: keyof typeof discountKinds
  readonly value: Titles
  readonly condition: Titles
  /** What it comes to in euros, at the till, on the card or as a gift. Nobody of those on record was there for the first time. */
  readonly worth?: (price: number, day: Date) => number
}

const percent = (share: number): Titles => [`${share} %`, `${share}%`, `${share} %`]
const euros = (sum: number): Titles => [`${sum} €`, `€${sum}`, `${sum} €`]

const isMatchDay = (day: Date): boolean =>
  matches.some(({ home, kickOff }) => home === quelmar && kickOff.toDateString() === day.toDateString())
export const isTuesday = (day: Date): boolean => day.getDay() === 2
const isWeekend = (day: Date): boolean => [0, 6].includes(day.getDay())
const isEarlyInTheWeek = (day: Date): boolean => [1, 2, 3, 4].includes(day.getDay())

export const offers: readonly Offer[] = [
  {
    kind: 'balance',
    value: percent(10),
    condition: ['Em saldo, todos os dias', 'As credit, every day', 'En saldo, todos los días'],
    worth: price => price * 0.1,
  },
  {
    kind: 'direct',
    value: percent(25),
    condition: ['Em dias de jogo', 'On match days', 'En días de partido'],
    worth: (price, day) => (isMatchDay(day) ? price * 0.25 : 0),
  },
  {
    kind: 'offer',
    value: ['2 por 1', '2 for 1', '2 por 1'],
    condition: ['Às terças', 'On Tuesdays', 'Los martes'],
    worth: (price, day) => (isTuesday(day) ? price : 0),
  },
  { kind: 'direct', value: euros(15), condition: ['Na primeira vez', 'The first time', 'La primera vez'] },
  {
    kind: 'balance',
    value: percent(5),
    condition: ['Em saldo, ao fim de semana', 'As credit, at weekends', 'En saldo, los fines de semana'],
    worth: (price, day) => (isWeekend(day) ? price * 0.05 : 0),
  },
  {
    kind: 'direct',
    value: percent(20),
    condition: ['De segunda a quinta', 'From Monday to Thursday', 'De lunes a jueves'],
    worth: (price, day) => (isEarlyInTheWeek(day) ? price * 0.2 : 0),
  },
  {
    kind: 'direct',
    value: euros(5),
    condition: ['A partir de 30 €', 'On €30 or more', 'A partir de 30 €'],
    worth: price => (price >= 30 ? 5 : 0),
  },
]
