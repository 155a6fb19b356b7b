/** The language of the app: the one a person chose, or else the phone's. */
import { first } from '../core_service/database'
import { SETTING } from '../core_service/tables'
import { preferredLanguage } from '../phone/preferred_language'
import { guarded } from '../runtime/errors'
import { keep } from '../runtime/keep'
import type { Attributes, RecordOf, Shape } from '../runtime/record'
import { call, type ServerAction } from '../runtime/server_action'
import { loadTexts, setLocale } from '../runtime/texts'
import { channel, version } from './settings'

/** What the app speaks, each language under its own name. */
export const languages = { 'pt-PT': 'Português', 'en-US': 'English', 'es-ES': 'Español' }

const codes = Object.keys(languages)
const portuguese = 'pt-PT'
/** Keeps the chosen language where it can be read at once, before the database is open. */
export const languageMark = 'language'

/** The language of this run, once it is known. */
let user_lang = ''

/** A text that names one of the three languages as it is, Portuguese for any other. */
export const ConfirmLanguage = (Language: string): string =>
  codes.some(code => code.toLowerCase() === Language.toLowerCase()) ? Language : portuguese

/** The phone's language as the app speaks it: British English is English. */
const spoken = (language: string): string =>
  codes.find(code => code.slice(0, 2) === language.slice(0, 2).toLowerCase()) ?? portuguese

export async function GetDefaultLang(): Promise<{ readonly Language: string; readonly SmallLanguage: string }> {
  if (!user_lang) {
    const { Language } = await first(SETTING)
    const found = Language || spoken(await guarded('Language.GetDefaultLang', '', preferredLanguage.get))
    // Another one may have been chosen meanwhile.
    user_lang ||= ConfirmLanguage(found)
  }
  return { Language: user_lang, SmallLanguage: user_lang.slice(0, 2) }
}

/** What the club wants to know with each call; an action takes over what it declares. */
export async function usualInputs() {
  const { Language } = await GetDefaultLang()
  return { version, channel, Language, language: Language }
}

/**
 * Calls the server in the app's language: that, `version` and `channel` are filled in.
 *
 *   const { Response } = await callInLanguage(GetNewsletters, {})
 */
export const callInLanguage = async <I extends Attributes, O extends Attributes>(
  action: ServerAction<I, O>,
  inputs: Partial<RecordOf<Shape<I>>>,
): Promise<RecordOf<Shape<O>>> => call(action, Object.assign(await usualInputs(), inputs))

/** Makes a language the app's own from now on. */
export function SetLanguage(Language: string): void {
  user_lang = Language
  keep(languageMark, Language)
  setLocale(Language)
}

/** Shows the texts in the app's language; without them the screens stay Portuguese. */
export async function LangUpdateView(): Promise<void> {
  await loadTexts()
  const { Language } = await GetDefaultLang()
  setLocale(Language)
}

/** Lets the first screen be drawn in its language at once. Portuguese texts stand in the screens themselves. */
export async function startLanguage(): Promise<void> {
  user_lang = localStorage.getItem(languageMark) ?? ''
  setLocale(user_lang || spoken(navigator.language))
  if (document.documentElement.lang !== portuguese) await loadTexts()
}
