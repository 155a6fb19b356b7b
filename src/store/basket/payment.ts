/**
 * Notes beside the database that the page where the basket is paid was opened, until the club tells of a full basket again,
 * or that others have bought what was in it. If it is empty meanwhile, there is an order, also when the answer to the payment
 * was lost.
 */
import { privateTexts } from '../../phone/private_texts'

const name = 'payment'

export const notePayment = (): void => privateTexts.setItem(name, 'begun')
export const mayBePaid = (): boolean => privateTexts.getItem(name) !== null
export function dropPayment(): void {
  if (mayBePaid()) privateTexts.removeItem(name)
}
