import { expect, it } from 'vitest'
import { KEYMESSAGE, TIMELINE } from '../core_service/tables'
import { blank } from '../runtime/record'
import { targetOfItem, targetOfSlide } from './routing'

const shop = { isRedirect: true, Path: 'https://quelmar.example/loja' }
const match = { RadarSportId: 'sr:match:1', IsMatchCenterNews: true }

it.each([
  ['the matches', { ...shop, ...match }, 'GamesList'],
  ['its page', { ...shop, ...match, IsMatchCenterNews: false }, shop.Path],
  ['an article, without a page', { isRedirect: true }, 'NewsDetails'],
  ['an article, unless its page is meant', { ...shop, isRedirect: false }, 'NewsDetails'],
  ['nothing', { Id: '', IsMatchCenterNews: true }, undefined],
])('a slide leads to %s', (_, slide, expected) => {
  const target = targetOfSlide(blank(KEYMESSAGE, { Id: '7', ...slide }))
  expect(typeof target === 'object' ? target.route.name : target).toBe(expected)
})

const item = blank(TIMELINE, {
  Id: '7',
  ShortTitle: 'Curto',
  Title: 'Comprido',
  Text: 'Texto',
  Path: 'https://quelmar.example/7',
  MediaURL: '/videos/7.webm',
})

const leadsTo = (ItemType: string, SourceType: string, isOnline = true, Path = item.Path) => {
  const target = targetOfItem({ ...item, ItemType, SourceType, Path }, isOnline)
  return typeof target === 'object' ? target.route.name : target
}

it('an item leads to its screen or its page, offline only to an article', () => {
  expect([
    leadsTo('InternalContent', 'News'),
    leadsTo('InternalContent', 'Video'),
    leadsTo('InternalContent', 'Gallery'),
    leadsTo('InternalContent', 'FlashNews'),
    leadsTo('ExternalNews', 'News'),
    leadsTo('Social', 'Video'),
    leadsTo('Social', 'News', true, ''),
  ]).toEqual(['NewsDetails', 'Video', 'Gallery', undefined, item.Path, item.Path, undefined])
  expect([
    leadsTo('InternalContent', 'News', false),
    leadsTo('InternalContent', 'Video', false),
    leadsTo('ExternalNews', 'News', false),
  ]).toEqual(['NewsDetails', undefined, undefined])
})

it('a video and a gallery take their names and their way back along', () => {
  expect(targetOfItem({ ...item, ItemType: 'InternalContent', SourceType: 'Video' }, true)).toMatchObject({
    inputs: { VideoTilte: 'Comprido', VideoName: 'Curto', VideoSourceUrl: '/videos/7.webm', OriginPage: 'Homescreen' },
  })
  expect(targetOfItem({ ...item, ItemType: 'InternalContent', SourceType: 'Gallery' }, true)).toMatchObject({
    inputs: { GalleryId: '7', GalleryName: 'Curto', Path: 'https://quelmar.example/7', OriginPage: 'Homescreen' },
  })
})
