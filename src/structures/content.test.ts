import { expect, it } from 'vitest'
import { KEYMESSAGE } from '../core_service/tables'
import { blank } from '../runtime/record'
import { keyMessage, targetOf } from './content'

const link = { isRedirect: true, Path: 'https://quelmar.pt/loja' }

it.each([
  [{ Id: '7', RadarSportId: 'sr:match:1', IsMatchCenterNews: true, ...link }, { to: 'matches' }],
  [
    { Id: '7', RadarSportId: 'sr:match:1', IsMatchCenterNews: false, ...link },
    { to: 'page', address: link.Path },
  ],
  [
    { Id: '7', isRedirect: true, Path: '' },
    { to: 'article', id: '7' },
  ],
  [
    { Id: '7', ...link, isRedirect: false },
    { to: 'article', id: '7' },
  ],
  [{ Id: '', IsMatchCenterNews: true }, undefined],
])('leads from the slide %o to %o', (slide, expected) => {
  expect(targetOf(keyMessage(blank(KEYMESSAGE, slide)))).toEqual(expected)
})
