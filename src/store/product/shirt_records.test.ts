import { expect, it } from 'vitest'
import { GetImageInfo } from './shirt_records'

it.each([
  ['https://loja.example/img/main_male_front.jpg?v=2', 'main_male_front', 'front'],
  ['main_male_back.png', 'main_male_back', 'back'],
  ['/img/jersey.png', 'jersey', ''],
  ['/img/a.b.png', 'a', ''],
  ['/img/', '', ''],
])('reads the name of the picture %s', (address, full_class, view) => {
  expect(GetImageInfo(address)).toMatchObject({ full_class, view })
})
