/**
 * The member's basket. It lives at the club; what shows is the club's last answer, with what the member has asked
 * for since. Changes go one at a time in the order of the taps, so that none is lost, and the last answer is true.
 */
import { computed, effect, signal } from '@preact/signals'
import { CheckOnline } from '../../common/connectivity'
import { turns } from '../../common/in_turn'
import { callAsMember, isSignedIn } from '../../common/sign_in'
import { guarded } from '../../runtime/errors'
import type { Attribute, Attributes, RecordOf, Shape } from '../../runtime/record'
import type { ServerAction } from '../../runtime/server_action'
import { t } from '../../runtime/texts'
import type { ApiV_Commerce_Basket_Add, ProductBasket } from '../basket_records'
import { store } from '../endpoints'
import { basketCount } from './basket_count'

const answered = signal<ProductBasket | undefined>(undefined)
/** How many pieces were asked for and are not answered yet, by line; 0 for a line that is to go. */
const asked = signal<ReadonlyMap<string, number>>(new Map())

/** Nothing while the club has not answered yet. */
export const basket = computed<ProductBasket | undefined>(
  () =>
    answered.value && {
      ...answered.value,
      lines: answered.value.lines.map(line => ({
        ...line,
        quantity: asked.value.get(line.externalCartLineId) ?? line.quantity,
        isLoading: asked.value.has(line.externalCartLineId),
      })),
    },
)

effect(() => {
  basketCount.value = answered.value?.lineItemCount
})

/** Grows with each sign-out: an answer for the member before is not for the one after. */
let member = 0
effect(() => {
  if (isSignedIn.value) return
  member++
  answered.value = undefined
  asked.value = new Map()
})

const inTurn = turns()

/** Why something was not done, in words for the member; empty when it was. */
type Reason = string

const reasons: Readonly<Record<string, () => Reason>> = {
  stock: () => t('BASKET-2-1', 'Não há mais unidades em stock.'),
  line: () => t('BASKET-2-2', 'Este artigo já não está no teu cesto.'),
  article: () => t('BASKET-2-3', 'Este artigo já não está à venda.'),
  print: () => t('BASKET-2-4', 'Este nome ou número não cabe na camisola.'),
  voucher: () => t('SHOP-2-7-6-1-3', 'Voucher Promocional inválido'),
  cheque: () => t('SHOP-2-7-6-1-8', 'Cheque Oferta inválido'),
  country: () => t('BASKET-2-5', 'Ainda não entregamos neste país.'),
}

/** Why the club has not answered. */
export function noAnswer(): Reason {
  if (!isSignedIn.value) return t('BASKET-2-6', 'Entra na tua conta para usares o cesto.')
  if (!CheckOnline()) return t('BASKET-2-7', 'Estás sem rede. Tenta de novo quando ela voltar.')
  return t('BASKET-2-8', 'O clube não respondeu. Tenta de novo.')
}

type BasketAction<I extends Attributes> = ServerAction<I, { readonly Response: Attribute<ProductBasket> }>

/** Shows the basket that the club answers with, and hands it back; nothing if there was no answer. */
async function ask<I extends Attributes>(label: string, action: BasketAction<I>, inputs: Partial<RecordOf<Shape<I>>>) {
  const asking = member
  const basket = await guarded(`Store.${label}`, undefined, async () => {
    const { Response } = await callAsMember(label, action, inputs)
    return Response
  })
  if (basket && asking === member) answered.value = basket
  return basket
}

const read = () => ask('GetBasket', store.ApiV_versionCommerceBasketGet, {})

async function change<I extends Attributes>(
  label: string,
  action: BasketAction<I>,
  inputs: Partial<RecordOf<Shape<I>>>,
): Promise<Reason> {
  const basket = await ask(label, action, inputs)
  if (basket) return basket.refusal && (reasons[basket.refusal] ?? noAnswer)()
  // The answer may have been lost on its way back, after the change was made: nobody should ask for it twice.
  const isKnown = CheckOnline() && isSignedIn.value && (await read())
  return isKnown ? t('BASKET-2-9', 'A resposta do clube perdeu-se. O cesto mostra o que ficou.') : noAnswer()
}

/** Answers whether the club did. */
export const GetBasket = (): Promise<boolean> => inTurn(async () => (await read()) !== undefined)

/** Puts products into the basket: all of them, or none. */
export const AddProductBasket = (BasketListAdd: ApiV_Commerce_Basket_Add[]): Promise<Reason> =>
  inTurn(() => change('AddProductBasket', store.ApiV_versionCommerceBasketAddPost, { Request: BasketListAdd }))

/** Changes how many pieces a line has; with 0 the line goes. It shows at once, and goes back if the club refuses. */
export function UpdateBasketItem(externalCartLineId: string, quantity: number): Promise<Reason> {
  asked.value = new Map(asked.value).set(externalCartLineId, quantity)
  return inTurn(async () => {
    const wanted = asked.value.get(externalCartLineId)
    // An earlier turn has taken this tap along.
    if (wanted === undefined) return ''
    const reason = await (wanted > 0
      ? change('UpdateBasketItem', store.ApiV_versionCommerceBasketChangePost, {
          updateCartLine: { externalCartLineId, quantity: wanted },
        })
      : change('RemoveBasketItem', store.ApiV_versionCommerceBasketRemovePost, {
          deleteCartLine: { externalCartLineId },
        }))
    // A tap that came meanwhile has a turn of its own.
    if (asked.value.get(externalCartLineId) === wanted) {
      asked.value = new Map([...asked.value].filter(([line]) => line !== externalCartLineId))
    }
    return reason
  })
}

export const ClearBasket = (): Promise<Reason> =>
  inTurn(() => change('ClearBasket', store.ApiV_versionCommerceBasketClearPost, {}))

/** `isVoucher` tells a promotional voucher from a gift cheque. */
export const CheckVoucher = (voucherCode: string, isVoucher: boolean): Promise<Reason> =>
  inTurn(() =>
    change(
      'CheckVoucher',
      isVoucher ? store.ApiV_versionCommerceBasketVoucherPost : store.ApiV_versionCommerceBasketAddCommerceVoucherPost,
      { Request: { Value: voucherCode } },
    ),
  )

export const RemoveVoucher = (voucherCode: string, isVoucher: boolean): Promise<Reason> =>
  inTurn(() =>
    change(
      'RemoveVoucher',
      isVoucher
        ? store.ApiV_versionCommerceBasketRemoveVoucherPost
        : store.ApiV_versionCommerceBasketRemoveCommerceVoucherPos,
      { Request: { Value: voucherCode } },
    ),
  )

/** Learns what it costs to send the basket to a country, and when it arrives. */
export const BasketEstimatedTime = (countryCode: string): Promise<Reason> =>
  inTurn(() => change('BasketEstimatedTime', store.ApiV_versionCommerceBasketSetestimateGet, { countryCode }))
