/** What stands between a player's last and first name: "Varela, Tomé". */
export const nameSeparator = ', '

/** The two lines of a player's name; whoever has only one name has it as the last. */
export function nameParts(Name: string): { readonly first: string; readonly last: string } {
  const [last = '', first = ''] = Name.split(nameSeparator)
  return { first, last }
}
