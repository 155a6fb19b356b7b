import { beforeEach, expect, it, vi } from 'vitest'
import { type Club, holdNextAnswer, loseNextAnswer, newDevice, signInAs } from '../../../club/server/new_device'
import { CheckMember } from '../../common/account/membership'
import { CheckLogin } from '../../common/sign_in'
import { DeleteAllData } from '../../common/wipe'
import { blank } from '../../runtime/record'
import { locale } from '../../runtime/texts'
import { ApiV_Commerce_Basket_Add, CustomData, type ProductBasket } from '../basket_records'
import { store } from '../endpoints'
import {
  AddProductBasket,
  BasketEstimatedTime,
  basket,
  CheckVoucher,
  ClearBasket,
  GetBasket,
  isAsking,
  isUnsure,
  makeSure,
  UpdateBasketItem,
} from './basket'

const article = (ProductId: string, VariantId = ProductId, Quantity = 1, Customization = '') =>
  blank(ApiV_Commerce_Basket_Add, {
    ProductId,
    VariantId,
    Quantity,
    // What a phone says about prices counts for nothing.
    CustomData: blank(CustomData, { Customization, PriceOverride: '0.01' }),
  })
const scarf = article('cachecol-farol')

const add = async (...wanted: ApiV_Commerce_Basket_Add[]) => (await AddProductBasket(wanted)).why

const shown = () => basket.value as ProductBasket
const quantities = () => shown().lines.map(({ quantity }) => quantity)
const lineOf = (title: string) => shown().lines.find(line => line.title === title)?.externalCartLineId ?? ''

let club: Club
beforeEach(async () => {
  club = await newDevice('18442')
  await CheckLogin()
  await ClearBasket()
})

it('shows at once what quick taps on two lines ask for, and loses none of them', async () => {
  await AddProductBasket([article('caneca'), scarf])
  const [mug, bars] = [lineOf('Caneca'), lineOf('Cachecol Farol')]
  const taps = [
    UpdateBasketItem(mug, 2),
    UpdateBasketItem(bars, 2),
    UpdateBasketItem(mug, 3),
    UpdateBasketItem(bars, 0),
    UpdateBasketItem(mug, 4),
  ]
  expect(quantities()).toEqual([4, 0])
  expect(shown().lines.map(({ isLoading }) => isLoading)).toEqual([true, true])
  expect(await Promise.all(taps)).toEqual(['', '', '', '', ''])
  expect(quantities()).toEqual([4])
  await GetBasket()
  expect(quantities()).toEqual([4])
})

it('returns to what is true when the club refuses, and tells why', async () => {
  await AddProductBasket([scarf])
  const line = lineOf('Cachecol Farol')
  expect(await UpdateBasketItem(line, 50)).toBe('Não há mais unidades em stock.')
  expect(quantities()).toEqual([40])

  await signInAs('20917')
  expect(await UpdateBasketItem(line, 2)).toBe('Este artigo já não está no teu carrinho.')
  expect(shown().lines).toEqual([])
  await signInAs('18442')
  await GetBasket()
  expect(quantities()).toEqual([40])
})

it('keeps what shows when there is no answer, and finds out what became of a change whose answer was lost', async () => {
  await AddProductBasket([scarf])
  const line = lineOf('Cachecol Farol')
  club.mockRejectedValueOnce(new Error('no signal')).mockRejectedValueOnce(new Error('no signal'))
  expect(await UpdateBasketItem(line, 0)).toBe('O clube não respondeu. Tenta de novo.')
  expect(quantities()).toEqual([1])

  loseNextAnswer(club)
  expect(await UpdateBasketItem(line, 3)).toBe('A resposta do clube perdeu-se. O carrinho mostra o que ficou.')
  expect(quantities()).toEqual([3])
})

it('knows that it may show an old basket, and finds out before that is paid', async () => {
  await AddProductBasket([scarf])
  loseNextAnswer(club)
  club.mockRejectedValueOnce(new Error('no signal'))
  expect(await UpdateBasketItem(lineOf('Cachecol Farol'), 2)).toBe('O clube não respondeu. Tenta de novo.')
  expect([isUnsure.value, quantities()]).toEqual([true, [1]])
  expect(await makeSure()).toBe('A resposta do clube perdeu-se. O carrinho mostra o que ficou.')
  expect([isUnsure.value, quantities()]).toEqual([false, [2]])
})

it('puts a product in once, though the answer and the look at the basket are lost and the person taps again', async () => {
  loseNextAnswer(club)
  club.mockRejectedValueOnce(new Error('no signal'))
  expect((await AddProductBasket([scarf])).state).toBe('unknown')
  expect((await AddProductBasket([scarf])).state).toBe('done')
  expect(quantities()).toEqual([1])
  await AddProductBasket([scarf])
  expect(quantities()).toEqual([2])
  club.mockRejectedValueOnce(new Error('no signal'))
  expect((await AddProductBasket([scarf])).state).toBe('refused')
  expect(quantities()).toEqual([2])
})

it('knows that a product came in, though the basket was emptied before the club could tell', async () => {
  await AddProductBasket([scarf])
  loseNextAnswer(club)
  club.mockRejectedValueOnce(new Error('no signal'))
  const { later } = await AddProductBasket([scarf])
  expect(await ClearBasket()).toBe('')
  expect((await later)?.state).toBe('done')
  expect(quantities()).toEqual([])
})

it.each([
  ['read', store.ApiV_versionCommerceBasketGet],
  ['emptied', store.ApiV_versionCommerceBasketClearPost],
])(
  'leaves the next member alone, who waits for nothing, when the basket before is still being %s',
  async (_, action) => {
    const enter = async (memberNumber: string) => {
      await signInAs(memberNumber)
      await CheckLogin()
    }
    await DeleteAllData()
    await enter('20917')
    await ClearBasket()
    await AddProductBasket([article('caneca')])
    await DeleteAllData()
    await enter('18442')
    await GetBasket()

    const arrive = holdNextAnswer(action)
    club.mockClear()
    const asked = [GetBasket(), ClearBasket(), CheckVoucher('FAROL10', true), AddProductBasket([scarf])]
    await vi.waitFor(() => expect(club.mock.lastCall?.[0]).toBe(`/${action.path}`))
    await DeleteAllData()
    await enter('20917')
    await GetBasket()
    expect([quantities(), isAsking.value]).toEqual([[1], false])
    club.mockClear()
    arrive()
    await Promise.all(asked)
    expect(club).not.toHaveBeenCalled()
    expect(isUnsure.value).toBe(false)
    await GetBasket()
    expect(shown()).toMatchObject({ lines: [{ title: 'Caneca', quantity: 1 }], adjustments: [] })
  },
)

it.each([
  ['a voucher that there isn’t', () => CheckVoucher('NADA', true), 'Voucher Promocional inválido'],
  ['one that has expired', () => CheckVoucher('VERAO2026', true), 'Voucher Promocional inválido'],
  ['a voucher in place of a gift cheque', () => CheckVoucher('FAROL5', false), 'Cheque Oferta inválido'],
  ['a country that there isn’t', () => BasketEstimatedTime('XX'), 'Ainda não entregamos neste país.'],
  ['a size that is sold out', () => add(article('camisola-principal', 'camisola-principal-xxl')), /stock/],
  ['more than there are', () => add(article('pin-de-1912', 'pin-de-1912', 5)), /Ainda podes juntar 4\./],
  ['a size of another product', () => add(article('caneca', 'camisola-principal-m')), /à venda/],
  [
    'a name with 14 letters',
    () => add(article('camisola-principal', 'camisola-principal-m', 1, 'ABCDEFGHIJKLMN 7')),
    /não cabe/,
  ],
  ['fewer pieces than one', () => add(scarf, article('cachecol-farol', 'cachecol-farol', -1)), /à venda/],
])('refuses %s, and leaves the basket as it was', async (_, work, reason) => {
  expect(await work()).toMatch(reason)
  await GetBasket()
  expect(shown()).toMatchObject({ lines: [], adjustments: [], estimatedShipping: { amount: 0 } })
})

it('names products in the language of the app', async () => {
  await AddProductBasket([scarf])
  locale.value = 'en-US'
  await GetBasket()
  locale.value = 'pt-PT'
  expect(shown().lines).toMatchObject([{ title: 'Lighthouse scarf' }])
})

it('gives member prices to a supporter who proves a membership', async () => {
  await signInAs('')
  await AddProductBasket([scarf])
  expect(shown()).toMatchObject({ totalAmount: 22.9, memberDiscountAmount: 0 })
  expect(await CheckMember('18442', '00000000')).toBe(false)
  await GetBasket()
  expect(shown().totalAmount).toBe(22.9)
  expect(await CheckMember('18442', '13579246')).toBe(true)
  await GetBasket()
  expect(shown()).toMatchObject({ totalAmount: 21.1, memberDiscountAmount: 1.8 })
})
