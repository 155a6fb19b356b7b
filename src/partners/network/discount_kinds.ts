/** The club's names for kinds of discounts that the app tells apart: credit on the card, and less to pay at the till. */
export const cardCredit = 'balance'
export const directDiscount = 'direct'
