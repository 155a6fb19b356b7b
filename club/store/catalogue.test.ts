import { expect, it } from 'vitest'
import { handle } from '../server'
import { badges, products } from './catalogue'
import { badgePicture, productPicture, smallPicture } from './pictures'

it('has a picture for everything that it sells, large and small', async () => {
  const names = products.flatMap(({ pictures, variants }) => [...pictures, ...variants.flatMap(each => each.pictures)])
  const addresses = [
    ...[...new Set(names)].flatMap(name => [productPicture(name), smallPicture(name)]),
    ...badges.map(({ product, group, place }) => badgePicture(product.id, group, place)),
  ]
  const answers = await Promise.all(
    addresses.map(address => handle(new Request(`http://quelmar.example${address}`), '127.0.0.1')),
  )
  expect(addresses.filter((_, index) => !answers[index]?.ok)).toEqual([])
})

it('gives every article a name of its own', () => {
  const ids = products.flatMap(({ id, variants }) => variants.map(variant => `${id} ${variant.id}`))
  expect(new Set(ids).size).toBe(ids.length)
  expect(new Set(products.map(({ id }) => id)).size).toBe(products.length)
})
