import { expect, it } from 'vitest'
import { nullDate } from '../runtime/dates'
import { blank } from '../runtime/record'
import {
  afterNumberTyped,
  afterSizeTap,
  changeUnits,
  isPrintInForce,
  productImages,
  showVariant,
  sizesOf,
} from './product_choice'
import { ShirtPersonalization } from './store'

const variant = (VariantId: string, Color: string, Size: string, PricePublic: number) => ({
  VariantId,
  Color,
  Size,
  PricePublic,
  PriceMember: PricePublic - 5,
  Title: '',
  IsPromotion: false,
})
const first = variant('1', 'azul', 'S', 60)
const shirt = {
  Title: 'Camisola principal',
  Variants: [first, variant('2', 'azul', 'M', 65), variant('3', 'branco', 'M', 70), variant('4', 'azul', '', 0)],
  StockCount: 3,
  AvailabilityDate: nullDate,
}

it('chooses a size among those of the colour, with its price, and takes it back by a second tap', () => {
  expect(sizesOf(shirt, 'azul')).toEqual(['S', 'M'])
  const start = { personalization: blank(ShirtPersonalization, { color: 'azul' }), shown: showVariant(shirt, first) }
  const chosen = afterSizeTap(shirt, start, 'M')
  expect(chosen.personalization.size).toBe('M')
  expect(chosen.shown).toMatchObject({
    VariantId: '2',
    Selected_Size: 'M',
    Price_public: 65,
    Price_member: 60,
    Title: 'Camisola principal',
  })
  const takenBack = afterSizeTap(shirt, chosen, 'M')
  expect(takenBack.personalization.size).toBe('')
  expect(takenBack.shown).toMatchObject({ VariantId: '2', Selected_Size: '' })
})

it.each([
  ['7a', '7'],
  ['99', '99'],
  ['123', '12'],
  ['0123', '1'],
  ['', ''],
])('prints the typed number "%s" as "%s" and lets go of the player', (typed, number) => {
  expect(afterNumberTyped(blank(ShirtPersonalization, { id: '9' }), typed)).toMatchObject({ id: '', number })
})

it.each([
  [true, { id: '9', name: 'Duarte', number: '9' }],
  [true, { id: '9', badges: [1] }],
  [false, { id: '9' }],
  [false, { name: 'Rita', number: '12' }],
])('has a print in force, %s, with %o', (expected, choice) => {
  expect(isPrintInForce(blank(ShirtPersonalization, choice))).toBe(expected)
})

it.each([
  [1, -1, shirt, 1],
  [2, 1, shirt, 3],
  [3, 1, shirt, 3],
  [1, 1, { ...shirt, StockCount: 0 }, 1],
  [3, 1, { ...shirt, AvailabilityDate: new Date(2026, 6, 1) }, 4],
] as const)('changes %d units by %d', (units, change, product, expected) => {
  expect(changeUnits(units, change, product, new Date(2026, 4, 9))).toBe(expected)
})

it('shows the pictures of the product, and names those that badges are laid over', () => {
  const urls = ['main_male_front.jpg?v=2', 'Front.jpg', 'simulator_front.png'].map(name => `https://quelmar.pt/${name}`)
  const pictures = urls.map(Url => ({ Type: '1', Url }))
  expect(productImages([...pictures, { Type: '2', Url: 'https://quelmar.pt/video.mp4' }])).toEqual([
    { Url: urls[0], Classe: 'main_male_front' },
    { Url: urls[1], Classe: '' },
  ])
})
