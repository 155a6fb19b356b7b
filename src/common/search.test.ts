import { expect, it } from 'vitest'
import { holds } from './search'

it.each([
  ['Óptica Atlântico', 'OPTICA ', true],
  ['Óptica Atlântico', 'atlântico óp', true],
  ['Pão-de-Ló da Avó', 'pao de lo', true],
  ['Café d’Ouro & Filhos', "douro d'ouro", true],
  ['Café d’Ouro & Filhos', 'café prata', false],
  ['Óptica Atlântico', ' ', true],
])('%s, searched by "%s": %s', (text, typed, isFound) => {
  expect(holds(text, typed)).toBe(isFound)
})
