/** A whole number that changes with the text; not for secrets. */
export function hash(text: string, seed = 0): number {
  let number = 0x811c9dc5 ^ seed
  for (let at = 0; at < text.length; at++) number = Math.imul(number ^ text.charCodeAt(at), 0x01000193)
  return number
}
