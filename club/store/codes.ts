/** The vouchers and gift cheques that the store takes. */
import { inCents } from '../common/money'

interface Code {
  readonly name: string
  /** As the basket tells them apart: "0" for a voucher, "1" for a gift cheque. */
  readonly type: '0' | '1'
  /** In euros, or as a part of the amount. */
  readonly value: number
  readonly isPart?: boolean
  readonly until: Date
}

const inDays = (days: number) => new Date(Date.now() + days * 86_400_000)

/**
 * In the order in which they count, whatever the order in which they were typed: first what is a part of the amount, and
 * last the cheque, which is money.
 */
const codes: readonly Code[] = [
  { name: 'BANCADA10', type: '0', value: 0.1, isPart: true, until: inDays(60) },
  { name: 'VERAO2026', type: '0', value: 0.2, isPart: true, until: inDays(-90) },
  { name: 'FAROL5', type: '0', value: 5, until: inDays(60) },
  { name: 'OFERTA-1912', type: '1', value: 25, until: inDays(300) },
]

/** What each member's orders have taken off with a code. */
const spent = new Map<string, number>()

/** What a code is still worth to a member. A voucher serves once, a cheque until nothing is left on it. */
function valueFor({ name, type, value, until }: Code, memberId: string): number {
  const taken = spent.get(`${name} ${memberId}`)
  if (until < new Date()) return 0
  if (taken === undefined) return value
  return type === '1' ? inCents(value - taken) : 0
}

/** The name of the code that was typed, if it is good for this member. */
export const codeFor = (typed: string, type: Code['type'], memberId: string): string | undefined =>
  codes.find(code => code.name === typed.trim().toUpperCase() && code.type === type && valueFor(code, memberId) > 0)
    ?.name

/** What the codes of these names take off the price of the goods, one after the other. */
export function reduce(goods: number, names: readonly string[], memberId: string) {
  let left = goods
  return codes.flatMap(code => {
    const value = names.includes(code.name) ? valueFor(code, memberId) : 0
    if (value === 0) return []
    const amount = Math.min(left, code.isPart ? inCents(left * value) : value)
    left = inCents(left - amount)
    return [{ name: code.name, type: code.type, amount }]
  })
}

export function spend(name: string, memberId: string, amount: number): void {
  const key = `${name} ${memberId}`
  spent.set(key, (spent.get(key) ?? 0) + amount)
}
