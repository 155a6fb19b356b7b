/** The vouchers and gift cheques that the store takes. */

export interface Code {
  readonly name: string
  /** As the basket tells them apart. */
  readonly type: '0' | '1'
  /** What it takes off an amount. */
  readonly worth: (amount: number) => number
  readonly until: Date
}

const inDays = (days: number) => new Date(Date.now() + days * 86_400_000)
const fixed = (value: number) => (amount: number) => Math.min(value, amount)
const percent = (part: number) => (amount: number) => Math.round(amount * part) / 100

const codes: readonly Code[] = [
  { name: 'FAROL5', type: '0', worth: fixed(5), until: inDays(60) },
  { name: 'BANCADA10', type: '0', worth: percent(10), until: inDays(60) },
  { name: 'VERAO2026', type: '0', worth: percent(20), until: inDays(-90) },
  { name: 'OFERTA-1912', type: '1', worth: fixed(25), until: inDays(300) },
]

/** The members who have ordered with a code; it serves each of them once. */
const used = new Set<string>()

export const spend = ({ name }: Code, memberId: string) => used.add(`${name} ${memberId}`)

/** The code that was typed, if it is good for this member. */
export const codeFor = (typed: string, type: Code['type'], memberId: string): Code | undefined =>
  codes.find(
    code =>
      code.name === typed.trim().toUpperCase() &&
      code.type === type &&
      code.until > new Date() &&
      !used.has(`${code.name} ${memberId}`),
  )
