/** The two columns that the newsroom writes every week: what lies ahead, and how the academy's teams did. */

import { pictureFor, scenes } from '../common/pictures'
import { choose, type Story } from './news_matches'

const week = 7 * 86_400_000

function at(weeksAgo: number, weekday: number, hour: number): Date {
  const today = new Date()
  const sunday = today.getDate() - today.getDay()
  return new Date(
    new Date(today).setHours(hour, 30, 0, 0) + (sunday - today.getDate() + weekday) * (week / 7) - weeksAgo * week,
  )
}

const visits = [
  'uma escola de Ribadouça',
  'o lar da Rua do Cais',
  'o núcleo de Penhavela',
  'os bombeiros voluntários',
] as const
const teams = ['Sub-19', 'Sub-17', 'Sub-15', 'Sub-13'] as const

const agenda = (index: number): Story => ({
  id: `agenda-${index}`,
  on: at(index, 1, 8),
  title: ['A semana no Quelmar', 'The week ahead', 'La semana en el Quelmar'],
  intro: 'Treinos, visitas e portas abertas: o que acontece até domingo.',
  text: [
    `<ul><li>Terça-feira, 10h00: treino à porta fechada</li><li>Quarta-feira, 15h00: o plantel recebe ${choose(visits, index)}</li><li>Quinta-feira, 18h30: visita guiada ao museu</li><li>Sexta-feira, 21h00: andebol, basquetebol e hóquei no pavilhão</li><li>Sábado, 9h30: captações na academia</li></ul>`,
  ],
  picture: pictureFor(scenes.halls, at(index, 1, 8)),
  isFlash: false,
})

const academy = (index: number): Story => ({
  id: `formacao-${index}`,
  on: at(index, 0, 19),
  title: [
    'Formação: os resultados do fim de semana',
    'Academy: the weekend’s results',
    'Cantera: los resultados del fin de semana',
  ],
  intro: teams.map((team, place) => `${team}: ${(index * 3 + place) % 4}–${(index + place * 2) % 3}`).join(' · '),
  text: [],
  picture: pictureFor(scenes.academy, at(index, 0, 19)),
  isFlash: true,
})

export const weeklyStories: readonly Story[] = Array.from({ length: 52 }, (_, index) => [
  agenda(index),
  academy(index),
]).flat()
