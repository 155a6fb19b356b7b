/** What the club writes in all languages of the app: titles and names, not whole texts. */
export type Titles = readonly [portuguese: string, english: string, spanish: string]

export const inLanguage = ([portuguese, english, spanish]: Titles, language: string): string =>
  ({ en: english, es: spanish })[language.slice(0, 2)] ?? portuguese
