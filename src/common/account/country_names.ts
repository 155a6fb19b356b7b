import { locale } from '../../runtime/texts'

/** What a language calls a country; for a code that it doesn't know, the name that was given. */
export function countryName(Code: string, otherwise: string, language = locale.value): string {
  if (!/^[a-z]{2}$/i.test(Code)) return otherwise
  return new Intl.DisplayNames(language, { type: 'region', fallback: 'none' }).of(Code) ?? otherwise
}

/** The countries as the app's language calls them, from A to Z. */
export function byCountryName<T extends { readonly Code: string; readonly Name: string }>(
  countries: readonly T[],
): T[] {
  const alphabet = new Intl.Collator(locale.value)
  return countries
    .map(country => ({ ...country, Name: countryName(country.Code, country.Name) }))
    .sort((one, other) => alphabet.compare(one.Name, other.Name))
}
