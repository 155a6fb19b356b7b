import { readdirSync, readFileSync } from 'node:fs'
import { dirname } from 'node:path'
import { expect, it } from 'vitest'
import { addTexts, locale, t } from './texts'

it('looks in the language, then in its parent, then at the place of use', () => {
  addTexts([
    { locale: 'en-US', isRightToLeft: false, translations: { A: 'exact {n}', B: '' } },
    { locale: 'en', isRightToLeft: false, translations: { A: 'parent', B: 'parent\\r\\nline', C: 'parent' } },
  ])
  addTexts([{ locale: 'en-US', isRightToLeft: false, translations: { C: 'later' } }])
  locale.value = 'en-US'
  expect([t('A', 'a', { n: 3 }), t('B', 'b'), t('C', 'c'), t('D', 'd {n}')]).toEqual([
    'exact 3',
    'parent\r\nline',
    'later',
    'd {n}',
  ])
  locale.value = 'pt-PT'
  expect(t('A', 'a')).toBe('a')
})

it('has an English and a Spanish text for every key that the app shows, and one Portuguese text for each', () => {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).map(file => `src/${file}`)
  const texts: Record<string, { en?: string; es?: string }> = Object.assign(
    {},
    ...files.filter(file => file.endsWith('/texts.json')).map(file => JSON.parse(readFileSync(file, 'utf8'))),
  )
  const used = new Map<string, string>()
  const faults: string[] = []
  for (const file of files.filter(file => /\.tsx?$/.test(file) && !file.includes('.test.'))) {
    const code = readFileSync(file, 'utf8').replace(/^\s*(\*|\/\*|\/\/).*$/gm, '')
    for (const [, key = '', , portuguese = ''] of code.matchAll(/\bt\(\s*'([\w-]+)',\s*(['"`])(.*?)\2/gs)) {
      if (!texts[key]?.en || !texts[key]?.es) faults.push(`${dirname(file)}: ${key} is not translated`)
      if ((used.get(key) ?? portuguese) !== portuguese) faults.push(`${file}: ${key} has two Portuguese texts`)
      used.set(key, portuguese)
    }
  }
  expect(used.size).toBeGreaterThan(0)
  expect(faults).toEqual([])
})
