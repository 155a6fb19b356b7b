import { expect, it } from 'vitest'
import { blank, fromJson, toJson } from '../runtime/record'
import { ApiV_Commerce_Basket_Add, CustomDatum } from './basket_records'
import { store } from './endpoints'
import { ProductDetail } from './product_records'

it('writes the names as the service reads them, small and capital', () => {
  const { inputs } = store.ApiV_versionCommerceBasketAddPost
  const json = toJson(inputs, blank(inputs, { Request: [blank(ApiV_Commerce_Basket_Add, { ProductId: 'cachecol' })] }))
  expect(json).toMatchObject({
    Request: [{ productId: 'cachecol', quantity: 0, customData: { Size: '', customization: '' }, bundledProducts: [] }],
    version: '',
    Authorization: '',
  })
  const voucher = store.ApiV_versionCommerceBasketVoucherPost.inputs
  expect(toJson(voucher, blank(voucher, { Request: { Value: 'FAROL' } }))).toMatchObject({
    Request: { value: 'FAROL' },
  })
})

it('reads the names as the service writes them', () => {
  const product = { title: 'Caneca', thumbnailImage: { Url: '/caneca.webp' }, media: [{ url: '/caneca-2.webp' }] }
  expect(fromJson(ProductDetail, product)).toMatchObject({
    Title: 'Caneca',
    ThumbnailImage: { Url: '/caneca.webp' },
    Media: [{ Url: '/caneca-2.webp' }],
  })
  expect(fromJson(CustomDatum, { costumization: 'SEIXO 5', SeatArray: { StandName: 'Norte' } })).toMatchObject({
    Costumization: 'SEIXO 5',
    SeatArray: { Stand: 'Norte' },
  })
})
