import { expect, it } from 'vitest'
import { TIMELINE } from '../core_service/tables'
import { blank } from '../runtime/record'
import { sizesOf } from './timeline_items'

const internal = { ItemType: 'InternalContent', MediaURL: '/photo.webp' }
const news = (count: number) =>
  Array.from({ length: count }, () => blank(TIMELINE, { ...internal, SourceType: 'News' }))
const gallery = (Id: string) => blank(TIMELINE, { ...internal, SourceType: 'Gallery', Id })

it('a gallery is large after six rows, and stays as it was when news come in above it', () => {
  const held = [...news(4), gallery('near'), ...news(2), gallery('far')]
  expect(sizesOf(held)).toEqual(['lead', 'row', 'row', 'row', 'row', 'row', 'row', 'large'])
  expect(sizesOf([...news(3), ...held]).slice(3)).toEqual(['row', 'row', 'row', 'row', 'row', 'row', 'row', 'large'])
})
