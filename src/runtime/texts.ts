/**
 * The texts a person sees. The Portuguese text stands at the place of use, the others in the
 * `texts.json` of its folder; the build gathers them into one file that is loaded when it is needed.
 *
 *   t('NEWS-1-2', 'Sem notícias')
 *   t('WALLET-2-1', 'Faltam {count} dias', { count })
 */
import { computed, signal } from '@preact/signals'

export interface LanguageTexts {
  readonly locale: string
  readonly isRightToLeft: boolean
  readonly translations: Readonly<Record<string, string>>
}

const texts = signal<ReadonlyMap<string, LanguageTexts>>(new Map())

export const locale = signal('pt-PT')

const current = computed(() => {
  const parent = locale.value.split('-')[0] ?? ''
  return [texts.value.get(locale.value), texts.value.get(parent)]
})

/** Adds texts to those that are held for their language; a key replaces the text held before. */
export function addTexts(languages: readonly LanguageTexts[]): void {
  const merged = new Map(texts.value)
  for (const language of languages) {
    const lines = Object.entries(language.translations).map(([key, text]) => [key, text.replace('\\r\\n', '\r\n')])
    const translations = { ...merged.get(language.locale)?.translations, ...Object.fromEntries(lines) }
    merged.set(language.locale, { ...language, translations })
  }
  texts.value = merged
}

let loading: Promise<void> | undefined

/** Fetches the texts of all languages, once; a failure is the caller's, and the next call tries again. */
export function loadTexts(): Promise<void> {
  loading ??= fetch('/QMR.Translations.json')
    .then(answer => (answer.ok ? answer.json() : Promise.reject(new Error(`Texts: status ${answer.status}`))))
    .then(addTexts)
    .catch(error => {
      loading = undefined
      throw error
    })
  return loading
}

export function setLocale(code: string): void {
  locale.value = code
  document.documentElement.lang = code
  document.documentElement.dir = texts.value.get(code)?.isRightToLeft ? 'rtl' : 'ltr'
}

/** The text of a key in the app's language; `{name}` in it stands for a given value. */
export function t(key: string, portuguese: string, values: Readonly<Record<string, string | number>> = {}): string {
  const [exact, parent] = current.value
  const found = exact?.translations[key] || parent?.translations[key] || portuguese
  return found.replace(/\{(\w+)\}/g, (placeholder, name: string) => String(values[name] ?? placeholder))
}
