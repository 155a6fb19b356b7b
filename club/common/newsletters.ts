/** The newsletters that a member can subscribe to. */
import { GetNewsletters } from '../../src/common/account/endpoints'
import { answer } from '../server/answers'
import { inLanguage } from './in_language'

const newsletters = {
  semana: ['A semana do Quelmar', 'This week at Quelmar', 'La semana del Quelmar'],
  bilhetes: ['Bilhetes e Vantix', 'Tickets and Vantix', 'Entradas y Vantix'],
  loja: ['Novidades da loja', 'New in the store', 'Novedades de la tienda'],
  formacao: ['Formação', 'Academy', 'Cantera'],
} as const

answer(GetNewsletters, ({ language }) => ({
  Response: Object.entries(newsletters).map(([key, names]) => ({ key, value: inLanguage(names, language) })),
}))
