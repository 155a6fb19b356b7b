const withoutAccents = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase()
const withoutSigns = (text: string) => withoutAccents(text).replace(/[^\p{L}\p{N}\s]/gu, '')

/**
 * Whether each word typed occurs in a text, in whatever order. Accents, capitals, signs and blanks at the end make no
 * difference. Each search compares like this, here and at the club.
 */
export function holds(text: string, Search: string): boolean {
  // "McDonald's" is found as "mcdonalds" and as "mcdonald's".
  const plain = withoutSigns(text)
  return withoutAccents(Search)
    .split(/[^\p{L}\p{N}]+/u)
    .every(word => plain.includes(word))
}

/** Whether a text begins as typed, by the same rule. */
export const beginsWith = (text: string, Search: string): boolean =>
  withoutSigns(text).startsWith(withoutSigns(Search).trim())
