/** The two columns that the newsroom writes every week: what lies ahead, and how the academy's teams did. */

import type { Titles } from '../common/in_language'
import { pictureFor, scenes } from '../common/pictures'
import { choose } from './news_matches'
import type { Story } from './story'

const week = 7 * 86_400_000

function at(weeksAgo: number, weekday: number, hour: number): Date {
  const today = new Date()
  const sunday = today.getDate() - today.getDay()
  return new Date(
    new Date(today).setHours(hour, 30, 0, 0) + (sunday - today.getDate() + weekday) * (week / 7) - weeksAgo * week,
  )
}

const visits: readonly [Titles, ...Titles[]] = [
  ['uma escola de Ribadouça', 'a school from Ribadouça', 'a una escuela de Ribadouça'],
  ['o lar da Rua do Cais', 'the care home on Rua do Cais', 'a la residencia de la Rua do Cais'],
  ['o núcleo de Penhavela', 'the Penhavela fan club', 'a la peña de Penhavela'],
  ['os bombeiros voluntários', 'the volunteer fire brigade', 'a los bomberos voluntarios'],
]
const teams = [19, 17, 15, 13]

const days = ([portuguese, english, spanish]: Titles): Titles => [
  `<ul><li>Terça-feira, 10h00: treino à porta fechada</li><li>Quarta-feira, 15h00: o plantel recebe ${portuguese}</li><li>Quinta-feira, 18h30: visita guiada ao museu</li><li>Sexta-feira, 21h00: andebol, basquetebol e hóquei no pavilhão</li><li>Sábado, 9h30: captações na academia</li></ul>`,
  `<ul><li>Tuesday, 10 am: training behind closed doors</li><li>Wednesday, 3 pm: the players welcome ${english}</li><li>Thursday, 6.30 pm: guided tour of the museum</li><li>Friday, 9 pm: handball, basketball and roller hockey in the sports hall</li><li>Saturday, 9.30 am: open trials at the academy</li></ul>`,
  `<ul><li>Martes, 10:00: entrenamiento a puerta cerrada</li><li>Miércoles, 15:00: la plantilla recibe ${spanish}</li><li>Jueves, 18:30: visita guiada al museo</li><li>Viernes, 21:00: balonmano, baloncesto y hockey en el pabellón</li><li>Sábado, 9:30: pruebas en la cantera</li></ul>`,
]

const agenda = (index: number): Story => ({
  id: `agenda-${index}`,
  on: at(index, 1, 8),
  title: ['A semana no Quelmar', 'The week ahead', 'La semana en el Quelmar'],
  intro: [
    'Treinos, visitas e portas abertas: o que acontece até domingo.',
    'Training, visits and open doors: what is on until Sunday.',
    'Entrenamientos, visitas y puertas abiertas: lo que pasa hasta el domingo.',
  ],
  text: [days(choose(visits, index))],
  picture: pictureFor(scenes.halls, at(index, 1, 8)),
  isFlash: false,
})

const results = (index: number, under: string) =>
  teams.map((age, place) => `${under}${age}: ${(index * 3 + place) % 4}–${(index + place * 2) % 3}`).join(' · ')

const academy = (index: number): Story => ({
  id: `formacao-${index}`,
  on: at(index, 0, 19),
  title: [
    'Formação: os resultados do fim de semana',
    'Academy: the weekend’s results',
    'Cantera: los resultados del fin de semana',
  ],
  intro: [results(index, 'Sub-'), results(index, 'Under-'), results(index, 'Sub-')],
  text: [],
  picture: pictureFor(scenes.academy, at(index, 0, 19)),
  isFlash: true,
})

export const weeklyStories: readonly Story[] = Array.from({ length: 52 }, (_, index) => [
  agenda(index),
  academy(index),
]).flat()
