/** What the club writes in all languages of the app. */
export type Titles = readonly [portuguese: string, english: string, spanish: string]

/** For dates; the club's English is British. */
export const localeOf = (language: string): string => inLanguage(['pt-PT', 'en-GB', 'es-ES'], language)

/** The address of a page of the club's site. */
export const sitePath = (path: string, language: string): string => `/site/${localeOf(language)}${path}`

/** A name that is the same in all of them is written once. */
export function inLanguage(titles: Titles | string, language: string): string {
  if (typeof titles === 'string') return titles
  const [portuguese, english, spanish] = titles
  return { en: english, es: spanish }[language.slice(0, 2)] ?? portuguese
}
