import { expect, it } from 'vitest'
import { stories } from './news'
import { articleIn } from './story'

const isOut = ({ on }: { readonly on: Date }) => on <= new Date()

it('tells the ten newest stories whole in all languages', () => {
  const newest = stories.filter(isOut).slice(0, 10)
  expect(newest.filter(({ intro }) => typeof intro === 'string').map(({ id }) => id)).toEqual([])
})

it.each([
  ['en-US', '<p><small>This article is only available in Portuguese.</small></p><div lang="pt"><p>Olá.</p></div>'],
  ['es-ES', '<p><small>Este artículo solo está disponible en portugués.</small></p><div lang="pt"><p>Olá.</p></div>'],
  ['pt-PT', '<p>Olá.</p>'],
])('says first, in %s, if a story is only there in Portuguese, which is marked', (language, Intro) => {
  const { Body, ...article } = articleIn({ intro: 'Olá.', text: ['Adeus.'] }, language)
  expect(article).toEqual({ Intro })
  expect(Body.startsWith('<div lang="pt">')).toBe(language !== 'pt-PT')
})
