/** What the club tells phones about, in the order of the app's list. */
import { NOTIFICATION } from '../../src/core_service/tables'
import { blank } from '../../src/runtime/record'
import { inLanguage, type Titles } from '../common/in_language'

/** When the list was last changed. */
const UpdatedOn = '2026-12-01 09:00:00'

const sections: readonly { readonly name: Titles; readonly topics: Readonly<Record<string, Titles>> }[] = [
  {
    name: ['Jogos', 'Matches', 'Partidos'],
    topics: {
      golos: ['Golos', 'Goals', 'Goles'],
      inicio_fim: ['Início e fim do jogo', 'Kick-off and final whistle', 'Inicio y final del partido'],
      onze: ['Onze inicial', 'Starting line-up', 'Once inicial'],
    },
  },
  {
    name: ['Clube', 'Club', 'Club'],
    topics: {
      noticias: ['Notícias', 'News', 'Noticias'],
      bilhetes: ['Bilhetes e Vantix', 'Tickets and Vantix', 'Entradas y Vantix'],
      loja: ['Loja', 'Store', 'Tienda'],
    },
  },
]

/** Nothing rings on a phone before its owner has chosen it. */
export const topicsIn = (language: string) => ({
  UpdatedOn,
  Tags: sections.flatMap(({ name, topics }, section) =>
    Object.entries(topics).map(([Tag, title], index) =>
      blank(NOTIFICATION, {
        Name: inLanguage(title, language),
        Code: Tag.toUpperCase(),
        ShowTitle: index === 0,
        Order: section * 10 + index,
        SectionName: inLanguage(name, language),
        SectionCode: String(section),
        Tag,
      }),
    ),
  ),
})
