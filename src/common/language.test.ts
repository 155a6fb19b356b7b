import { beforeEach, expect, it, vi } from 'vitest'

const kept = new Map<string, string>()
vi.stubGlobal('localStorage', {
  getItem: (name: string) => kept.get(name) ?? null,
  setItem: (name: string, value: string) => kept.set(name, value),
})
vi.stubGlobal('fetch', async () => Response.json([]))

/** A start of the app on a phone that is set to this language, with this one in its settings row. */
async function startApp(phoneLanguage: string, Language = '') {
  vi.resetModules()
  vi.stubGlobal('document', { documentElement: {} })
  vi.stubGlobal('navigator', { language: phoneLanguage })
  const { openDatabaseInMemory } = await import('../core_service/memory')
  const { change } = await import('../core_service/database')
  const { SETTING } = await import('../core_service/tables')
  await openDatabaseInMemory()
  await change(SETTING, { Language })
  return import('./language')
}

beforeEach(() => kept.clear())

it.each([
  ['en-GB', '', 'en-US', 'en'],
  ['ES', '', 'es-ES', 'es'],
  ['fr-FR', '', 'pt-PT', 'pt'],
  ['en-GB', 'es-ES', 'es-ES', 'es'],
  ['en-GB', 'de-DE', 'pt-PT', 'pt'],
])('a phone set to "%s" with the setting "%s" speaks %s', async (phone, setting, Language, SmallLanguage) => {
  const { GetDefaultLang } = await startApp(phone, setting)
  expect(await GetDefaultLang()).toEqual({ Language, SmallLanguage })
})

it('a chosen language counts at once, and is on the first screen of the next start', async () => {
  const { GetDefaultLang, SetLanguage } = await startApp('pt-PT')
  await GetDefaultLang()
  SetLanguage('en-US')
  expect(await GetDefaultLang()).toMatchObject({ Language: 'en-US' })

  const { startLanguage } = await startApp('pt-PT')
  startLanguage()
  expect(document.documentElement.lang).toBe('en-US')
})

it('confirms the three languages in any letters, and takes Portuguese for all else', async () => {
  const { ConfirmLanguage } = await startApp('pt-PT')
  expect(['EN-us', 'es-MX', 'es', ''].map(ConfirmLanguage)).toEqual(['EN-us', 'pt-PT', 'pt-PT', 'pt-PT'])
})
