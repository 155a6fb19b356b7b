/**
 * The member's basket. It lives at the club; what shows is the club's last answer, with what the member has asked
 * for since. Changes go one at a time in the order of the taps, so that none is lost, and the last answer is true.
 */
import { computed, effect, signal } from '@preact/signals'
import { clubChange } from '../../common/club_change'
import { CheckOnline } from '../../common/connectivity'
import { type Ending, refused } from '../../common/ending'
import { turns } from '../../common/in_turn'
import { callAsMember, isSignedIn, markMember, sharedByMember, stayWithMember } from '../../common/sign_in'
import { whenBack } from '../../common/when_back'
import { guarded } from '../../runtime/errors'
import { tell } from '../../runtime/messages'
import type { Attribute, Attributes, RecordOf, Shape } from '../../runtime/record'
import type { ServerAction } from '../../runtime/server_action'
import { t } from '../../runtime/texts'
import type { ApiV_Commerce_Basket_Add, ProductBasket } from '../basket_records'
import { store } from '../endpoints'
import { basketCount } from './basket_count'
import { dropPayment } from './payment'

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

/** What shows may not be what the club has: it was last read in vain. */
export const isUnsure = signal(false)

const turn = turns()
/** What was asked for last; nothing once the club has answered it. */
const newest = signal<Promise<unknown> | undefined>(undefined)
/** Whether the club still has to answer something: what shows may not be all that was asked for. */
export const isAsking = computed(() => newest.value !== undefined)

effect(() => {
  if (isSignedIn.value) return
  answered.value = undefined
  asked.value = new Map()
  isUnsure.value = false
  newest.value = undefined
})

function inTurn<T>(work: () => Promise<T>): Promise<T> {
  const running = turn(work)
  newest.value = running
  return running.finally(() => {
    if (newest.value === running) newest.value = undefined
  })
}

/** Why something was not done, in words for the member; empty when it was. */
type Reason = string

/** Once the member has left, there is nobody to be told. */
const inMembersTurn = (work: () => Promise<Reason>): Promise<Reason> => guarded('Store.inTurn', '', () => inTurn(work))

const reasons: Readonly<Record<string, (basket: ProductBasket) => Reason>> = {
  stock: ({ piecesLeft }) =>
    piecesLeft > 0
      ? t('BASKET-2-10', 'Não há tantas unidades em stock. Ainda podes juntar {count}.', { count: piecesLeft })
      : t('BASKET-2-1', 'Não há mais unidades em stock.'),
  line: () => t('BASKET-2-2', 'Este artigo já não está no teu carrinho.'),
  article: () => t('BASKET-2-3', 'Este artigo já não está à venda.'),
  print: () => t('BASKET-2-4', 'Este nome ou número não cabe na camisola.'),
  voucher: () => t('SHOP-2-7-6-1-3', 'Voucher Promocional inválido'),
  cheque: () => t('SHOP-2-7-6-1-8', 'Cheque Oferta inválido'),
  wait: () => t('ACCOUNT-1-4', 'Demasiadas tentativas. Espera 15 minutos.'),
  country: () => t('BASKET-2-5', 'Ainda não entregamos neste país.'),
}

const reasonOf = (basket: ProductBasket): Reason => basket.refusal && (reasons[basket.refusal] ?? noAnswer)(basket)

/** Why the club has not answered. */
export function noAnswer(): Reason {
  if (!isSignedIn.value) return t('BASKET-2-6', 'Entra na tua conta para usares o carrinho.')
  if (!CheckOnline()) return t('BASKET-2-7', 'Estás sem rede. Tenta de novo quando ela voltar.')
  return t('BASKET-2-8', 'O clube não respondeu. Tenta de novo.')
}

function take(basket: ProductBasket): void {
  if (basket.lines.length > 0 || basket.soldMeanwhile) dropPayment()
  answered.value = basket
  isUnsure.value = false
}

type BasketAction<I extends Attributes> = ServerAction<I, { readonly Response: Attribute<ProductBasket> }>

/** Shows the basket that the club answers with, and hands it back. */
async function ask<I extends Attributes>(label: string, action: BasketAction<I>, inputs: Partial<RecordOf<Shape<I>>>) {
  const { Response } = await callAsMember(label, action, inputs)
  take(Response)
  return Response
}

/**
 * The basket as it was read first since the answer to an addition was lost. It tells what became of that; a later one may
 * have been paid or changed meanwhile.
 */
let firstRead: ProductBasket | undefined

async function read(): Promise<ProductBasket> {
  const isStillHere = markMember()
  try {
    const basket = await ask('GetBasket', store.ApiV_versionCommerceBasketGet, {})
    firstRead ??= basket
    addition.lookAgain()
    return basket
  } catch (error) {
    if (isStillHere()) isUnsure.value = true
    throw error
  }
}
const tryToRead = () => guarded('Store.GetBasket', undefined, read)

/** After a lost answer: the change may have been made all the same. */
async function findOut(): Promise<Reason> {
  const isKnown = CheckOnline() && isSignedIn.value && (await tryToRead())
  return isKnown ? t('BASKET-2-9', 'A resposta do clube perdeu-se. O carrinho mostra o que ficou.') : noAnswer()
}

/** For what can be asked for twice: a line's quantity, a code, a country. */
async function change<I extends Attributes>(
  label: string,
  action: BasketAction<I>,
  inputs: Partial<RecordOf<Shape<I>>>,
): Promise<Reason> {
  const stay = stayWithMember(`Store.${label}`)
  // What it changes could not tell any more what became of an addition.
  if (!firstRead && !(await tryToRead())) return noAnswer()
  const basket = await guarded(`Store.${label}`, undefined, () => ask(label, action, inputs))
  // A look now would be one at the next member's basket, past their own turns.
  stay()
  return basket ? reasonOf(basket) : findOut()
}

/** Answers whether the club did. */
export const GetBasket = (): Promise<boolean> =>
  guarded('Store.GetBasket', false, async () => {
    await inTurn(read)
    return true
  })

/**
 * For all that keep the basket fresh by themselves. When the person comes back they ask at once, and no tap is to wait until
 * each has its own answer.
 */
export const refreshBasket = sharedByMember(GetBasket)

/** Brings what the club has, where that is not sure, and answers what there is to say about it. */
export const makeSure = (): Promise<Reason> => inMembersTurn(findOut)

// However often a tap is in vain meanwhile, the next look comes as soon.
effect(() => (isUnsure.value && isSignedIn.value ? whenBack(refreshBasket, 1) : undefined))

const piecesOf = ({ lines }: ProductBasket, variant: string): number =>
  lines.reduce((sum, { variantId, quantity }) => (variantId === variant ? sum + quantity : sum), 0)

interface Addition {
  readonly wanted: ApiV_Commerce_Basket_Add[]
  readonly title: string
}

const addition = clubChange<Addition, ProductBasket>('Store.AddProductBasket', {
  send: ({ wanted: Request }) =>
    inTurn(async () => {
      try {
        return reasonOf(await ask('AddProductBasket', store.ApiV_versionCommerceBasketAddPost, { Request }))
      } catch (error) {
        firstRead = undefined
        throw error
      }
    }),
  // What comes into it is told from what was there.
  before: () => inTurn(async () => (isUnsure.value ? undefined : answered.value) ?? read()),
  async isDone({ wanted }, before) {
    const now = firstRead ?? (await inTurn(async () => firstRead ?? read()))
    return wanted.every(({ VariantId, Quantity }) => piecesOf(now, VariantId) >= piecesOf(before, VariantId) + Quantity)
  },
  nameOf: ({ title }) => title,
  onDone: ({ title }, isLate) =>
    tell(
      isLate && title
        ? t('BASKET-2-11', 'Adicionado ao carrinho: {title}.', { title })
        : t('STORE-3-1', 'Adicionado ao carrinho.'),
      'success',
    ),
})

/** Puts products into the basket: all of them, or none, and never twice. The title is for what has to be told late. */
export async function AddProductBasket(wanted: ApiV_Commerce_Basket_Add[], title = ''): Promise<Ending> {
  const ending =
    CheckOnline() && (await guarded('Store.AddProductBasket', undefined, () => addition({ wanted, title })))
  return ending || refused(noAnswer())
}

/** Changes how many pieces a line has; with 0 the line goes. It shows at once, and goes back if the club refuses. */
export function UpdateBasketItem(externalCartLineId: string, quantity: number): Promise<Reason> {
  asked.value = new Map(asked.value).set(externalCartLineId, quantity)
  return inMembersTurn(async () => {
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
  inMembersTurn(() => change('ClearBasket', store.ApiV_versionCommerceBasketClearPost, {}))

/** `isVoucher` tells a promotional voucher from a gift cheque. */
export const CheckVoucher = (voucherCode: string, isVoucher: boolean): Promise<Reason> =>
  inMembersTurn(() =>
    change(
      'CheckVoucher',
      isVoucher ? store.ApiV_versionCommerceBasketVoucherPost : store.ApiV_versionCommerceBasketAddCommerceVoucherPost,
      { Request: { Value: voucherCode } },
    ),
  )

export const RemoveVoucher = (voucherCode: string, isVoucher: boolean): Promise<Reason> =>
  inMembersTurn(() =>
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
  inMembersTurn(() => change('BasketEstimatedTime', store.ApiV_versionCommerceBasketSetestimateGet, { countryCode }))
