import { expect, it } from 'vitest'
import { blank } from '../../runtime/record'
import { MediaItem } from '../../structures/content'
import { ProductDetail } from '../product_records'
import { timeLeft } from '../promotion'
import { infoBadges, ListOrderProducts } from './product_list'

const now = new Date(2026, 11, 23, 20, 30)
const later = (seconds: number) => new Date(now.getTime() + seconds * 1000)
const promoted = (PromotionEndDate: Date) => ({ IsPromotion: true, PromotionLabel: 'Só hoje', PromotionEndDate })

it.each([
  ['nothing', {}, []],
  [
    'all at once',
    { Tags: ['Lã', 'Sócio'], NewUntil: later(1), AvailabilityDate: later(1), ...promoted(later(1)) },
    ['Lã', 'Sócio', 'Novidade', 'Pré-Venda', 'Só hoje'],
  ],
  ['what has just ended', { NewUntil: now, AvailabilityDate: now, ...promoted(now) }, []],
  ['a date without a promotion', { ...promoted(later(1)), IsPromotion: false }, []],
])('labels a product with %s', (_, product, texts) => {
  expect(infoBadges(blank(ProductDetail, product), now).map(({ text }) => text)).toEqual(texts)
})

it('puts running promotions first, each product once, and advertisements in between or at the end', () => {
  const products = ['1', '2', '3', '2', '4', '5', '6'].map(ProductId =>
    blank(ProductDetail, { ProductId, ...(ProductId === '4' && promoted(later(60))) }),
  )
  const adverts = [2, 1].map(OrderNumber => blank(MediaItem, { MediaItemUrl: `advert ${OrderNumber}`, OrderNumber }))
  const names = ListOrderProducts(products, adverts, now).map(item => (item.IsAds ? item.ProductUrl : item.ProductId))
  expect(names).toEqual(['4', '1', '2', '3', '5', 'advert 1', '6', 'advert 2'])
})

it.each([
  [59, '0:00:59'],
  [7032, '1:57:12'],
  [90_000, '1 d 01:00:00'],
  [0, '0:00:00'],
  [-5, '0:00:00'],
])('has %d seconds left as "%s"', (seconds, text) => {
  expect(timeLeft(later(seconds), now)).toBe(text)
})
