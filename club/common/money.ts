/** Amounts in euros, as they stand on a bill: in whole cents. */
export const inCents = (amount: number) => Math.round(amount * 100) / 100
export const sum = (amounts: readonly number[]) => inCents(amounts.reduce((total, amount) => total + amount, 0))
