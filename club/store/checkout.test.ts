import { beforeEach, expect, it } from 'vitest'
import { blank } from '../../src/runtime/record'
import {
  AddProductBasket,
  basket,
  CheckVoucher,
  ClearBasket,
  GetBasket,
  UpdateBasketItem,
} from '../../src/store/basket/basket'
import { mayBePaid, notePayment } from '../../src/store/basket/payment'
import { ApiV_Commerce_Basket_Add, ApiV_Commerce_Basket_Bundle, CustomData } from '../../src/store/basket_records'
import { stayOnSite } from '../common/identity_tokens'
import { members } from '../common/members'
import { handle } from '../server'
import { newDevice, signInAs } from '../server/new_device'
import { afterWorkingDays } from './delivery'

const article = (ProductId: string, VariantId = ProductId, Quantity = 1, badges: readonly string[] = []) =>
  blank(ApiV_Commerce_Basket_Add, {
    ProductId,
    VariantId,
    Quantity,
    CustomData: blank(CustomData, { Customization: badges.length > 0 ? 'RUI 7' : '' }),
    bundledProducts: badges.map(productId => blank(ApiV_Commerce_Basket_Bundle, { productId, variantId: productId })),
  })
const homeShirt = (quantity: number, badges?: readonly string[]) =>
  article('camisola-principal', 'camisola-principal-m', quantity, badges)

let cookie = ''
async function comeAs(memberNumber: string): Promise<void> {
  await signInAs(memberNumber)
  const member = members.find(known => known.memberNumber === memberNumber)
  cookie = member ? stayOnSite(member) : ''
  await ClearBasket()
}

beforeEach(async () => {
  await newDevice()
  await comeAs('18442')
})

/** What the page says, without its drawing. */
async function payment(form?: Readonly<Record<string, string>>) {
  const answer = await handle(
    new Request('http://quelmar.example/site/pt-PT/loja/checkout/entrega', {
      headers: { Cookie: cookie },
      ...(form && { method: 'POST', body: new URLSearchParams(form) }),
    }),
    '127.0.0.1',
  )
  const html = await answer.text()
  const sent = Object.fromEntries(
    [...html.matchAll(/name="(payment|bill)" value="([^"]+)"/g)].map(([, a, b]) => [a, b]),
  )
  return { html, sent, button: /<button>(.*)<\/button>/.exec(html)?.[1] }
}

it.each([
  // 79.90 in the promotion, less 10%: 71.90. Badges 5.40 and 3.60, scarf 16.20: 97.10. Less 10% is 87.39, less 5 is 82.39.
  [
    'a member’s dressed shirt and a scarf, with two vouchers',
    '18442',
    [homeShirt(1, ['respeito', 'campeonato']), article('cachecol-farol')],
    ['FAROL5', 'BANCADA10'],
    { publicTotalAmount: 117.9, memberTotalAmount: 97.1, memberDiscountAmount: 20.8, totalAmount: 82.39 },
  ],
  [
    'a mug on a gift cheque, which is sent for 4.90',
    '18442',
    [article('caneca')],
    ['OFERTA-1912'],
    { publicTotalAmount: 11.9, discountAmount: 10.7, totalAmount: 4.9 },
  ],
  [
    'two shirts in a promotion for a supporter, who pays no postage',
    '',
    [homeShirt(2)],
    [],
    { publicTotalAmount: 179.8, memberTotalAmount: 143.8, memberDiscountAmount: 0, totalAmount: 159.8 },
  ],
  [
    'a gift card, which comes by email',
    '18442',
    [article('cheque-oferta-de-25-')],
    [],
    { publicTotalAmount: 25, memberTotalAmount: 25, totalAmount: 25 },
  ],
])('reckons %s', async (_, memberNumber, articles, codes, expected) => {
  await comeAs(memberNumber)
  await AddProductBasket(articles)
  for (const code of codes) expect(await CheckVoucher(code, !code.startsWith('OFERTA'))).toBe('')
  expect(basket.value).toMatchObject(expected)
})

it('charges the sum that the button names, or asks again', async () => {
  await AddProductBasket([article('caneca')])
  const shown = await payment()
  expect(shown.button).toBe('Pagar 15,60\u00a0€')
  await AddProductBasket([article('bola-oficial')])
  const again = await payment(shown.sent)
  expect(again.html).toContain('A conta mudou entretanto.')
  expect(again.button).toBe('Pagar 47,00\u00a0€')
  expect((await payment(again.sent)).html).toContain('de 47,00\u00a0€')
})

it('orders once, and tells the number after a lost answer', async () => {
  await AddProductBasket([article('caneca')])
  const { sent } = await payment()
  const number = /n\.º \d+/.exec((await payment(sent)).html)?.[0] ?? 'none'
  expect((await payment()).html).toContain(`<h1>Encomenda ${number}</h1>`)
  // The same is wanted once more, and the first page is sent again.
  await AddProductBasket([article('caneca')])
  expect((await payment(sent)).html).toContain(number)
  const next = await payment()
  expect(next.button).toBe('Pagar 15,60\u00a0€')
  await ClearBasket()
  expect((await payment(next.sent)).html).toContain('O teu carrinho está vazio')
  // Who signs in next on the phone finds the first page still open.
  await comeAs('20917')
  await AddProductBasket([article('caneca')])
  expect((await payment(sent)).button).toBe('Pagar 15,60\u00a0€')
})

it('keeps what is left on a gift cheque', async () => {
  for (const taken of ['10,70', '10,70', '3,60']) {
    await AddProductBasket([article('caneca')])
    await CheckVoucher('OFERTA-1912', false)
    expect(basket.value?.adjustments).toMatchObject([{ amount: `${taken}\u00a0€` }])
    await payment((await payment()).sent)
    await ClearBasket()
  }
  expect(await CheckVoucher('OFERTA-1912', false)).toBe('Cheque Oferta inválido')
})

it('sells the last pieces once, and tells who comes later', async () => {
  const last = article('pin-de-1912', 'pin-de-1912', 4)
  await AddProductBasket([last])
  const late = cookie
  const { sent } = await payment()
  await comeAs('20917')
  await AddProductBasket([last, article('caneca')])
  await payment((await payment()).sent)
  await signInAs('18442')
  // Who had the page open that it is paid on is not told of an order.
  notePayment()
  await UpdateBasketItem('', 1)
  expect(basket.value).toMatchObject({ lines: [], soldMeanwhile: 'Já não há: Pin de 1912.' })
  expect(mayBePaid()).toBe(false)
  cookie = late
  const { html } = await payment(sent)
  expect(html).toContain('Já não há: Pin de 1912.')
  expect(html).toContain('Ainda não pagaste nada.')
})

it('tells once what is left of a size that stands in several lines, until the member has seen the basket', async () => {
  const large = (quantity: number, badges?: readonly string[]) =>
    article('camisola-principal', 'camisola-principal-l', quantity, badges)
  await AddProductBasket([large(1), large(1, ['respeito']), large(1, ['campeonato'])])
  await comeAs('20917')
  await AddProductBasket([large(2)])
  await payment((await payment()).sent)
  await signInAs('18442')
  // The app counts what is in the basket when it starts, and the member may go to the shelves first.
  await GetBasket()
  await AddProductBasket([article('caneca')])
  expect(basket.value).toMatchObject({ lines: [{}, {}], soldMeanwhile: 'Só há 1: Camisola principal, L.' })
})

it('lets a person sign in whom the page does not know', async () => {
  await AddProductBasket([article('caneca')])
  cookie = ''
  expect((await payment()).button).toBe('Entrar')
  expect((await payment({ email: 'ines@quelmar.example', password: 'Farol-1911' })).html).toContain('não estão certos')
})

it('knows the holidays', () => {
  expect(afterWorkingDays(3, new Date(2026, 11, 23, 20))).toEqual(new Date(2026, 11, 29, 20))
})
