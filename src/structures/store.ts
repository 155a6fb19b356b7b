import { boolean, integer, list, type RecordOf, shape, text } from '../runtime/record'

/** What the buyer has chosen for a product: colour and size, and for a shirt what is printed on it. */
export const ShirtPersonalization = shape({
  color: text(),
  group: text(),
  // The player whose name and number are printed.
  id: text(),
  name: text(),
  number: text(),
  size: text(),
  badgesID: list(text()),
  badges: list(integer()),
  isActive: boolean(),
})
export type ShirtPersonalization = RecordOf<typeof ShirtPersonalization>
