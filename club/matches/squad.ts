/** The first team's players, by position and with their numbers, and the shirts that stand for their portraits. */
import {
  ApiV_versionSportsSportsPlayerPositionsGet,
  ApiV_versionSportsTeamByIdPlayersGet,
} from '../../src/matches/sports_endpoints'
import { Player, TeamPlayer } from '../../src/matches/sports_records'
import { blank } from '../../src/runtime/record'
import { inLanguage, type Titles } from '../common/in_language'
import { answer } from '../server/answers'
import { serveFiles } from '../server/kept_files'
import { quelmar } from './teams'

const positions = {
  keeper: ['Guarda-redes', 'Goalkeepers', 'Porteros'],
  defender: ['Defesas', 'Defenders', 'Defensas'],
  midfielder: ['Médios', 'Midfielders', 'Centrocampistas'],
  forward: ['Avançados', 'Forwards', 'Delanteros'],
} as const satisfies Record<string, Titles>

export type Position = keyof typeof positions

export interface SquadPlayer {
  readonly id: string
  /** "Tomé Varela" */
  readonly name: string
  readonly firstName: string
  readonly lastName: string
  readonly number: number
  readonly position: Position
  readonly age: number
  readonly isCaptain: boolean
}

/** The number of the captain. */
export const captain = 5

type People = Readonly<Record<number, readonly [name: string, age: number]>>

const players = (position: Position, people: People): SquadPlayer[] =>
  Object.entries(people).map(([number, [name, age]]) => {
    const [firstName = '', lastName = ''] = name.split(' ')
    const isCaptain = Number(number) === captain
    return {
      id: `sr:player:${71000 + Number(number)}`,
      name,
      firstName,
      lastName,
      number: Number(number),
      position,
      age,
      isCaptain,
    }
  })

/** The line-ups, the goals and the shirts in the store know them from here; the news writes about them, too. */
export const squad: readonly SquadPlayer[] = [
  ...players('keeper', { 1: ['Simão Resende', 28], 12: ['Nelo Carriça', 33], 24: ['Gil Sampaio', 19] }),
  ...players('defender', {
    2: ['Caio Lousal', 26],
    3: ['Brás Tinoco', 29],
    4: ['Zeca Valmor', 24],
    5: ['Rui Penedo', 33],
    13: ['Elmo Couto', 22],
    15: ['Hélio Cardal', 30],
    17: ['Álvaro Seixo', 27],
    22: ['Nuno Carvalhal', 31],
  }),
  ...players('midfielder', {
    6: ['Abel Marfim', 28],
    8: ['Duarte Selas', 25],
    10: ['Xavier Corvelo', 30],
    14: ['Rúben Salema', 23],
    16: ['Mário Arriaga', 26],
    18: ['Lino Bento', 21],
    20: ['Teo Moutela', 19],
    23: ['Ravi Freitas', 19],
  }),
  ...players('forward', {
    7: ['Ivo Lameira', 27],
    9: ['Tomé Varela', 24],
    11: ['Danilo Fontinha', 22],
    19: ['Jonas Lapa', 19],
    21: ['Samuel Quintal', 29],
    25: ['Otávio Rocim', 32],
  }),
]

/** Whose shirt has a number. */
export function playerWith(wanted: number): SquadPlayer {
  const found = squad.find(({ number }) => number === wanted)
  if (!found) throw new Error(`Nobody plays with the number ${wanted}`)
  return found
}

const shirtOf = ({ position }: SquadPlayer) => `/shirts/shirt-${position === 'keeper' ? 'keeper' : 'home'}-back.webp`

/** In the manner of the provider: "Varela, Tomé". */
const playerOf = (player: SquadPlayer): Player =>
  blank(Player, {
    id: player.id,
    name: `${player.lastName}, ${player.firstName}`,
    commercialName: player.lastName.toUpperCase(),
    rankId: player.position,
    teamPlayer: blank(TeamPlayer, {
      Id: `${quelmar.id}:${player.number}`,
      TeamId: quelmar.id,
      TeamName: quelmar.name,
      PlayerId: player.id,
      JerseyNumber: player.number,
      IsCaptain: player.isCaptain,
      ProfilePictureUrl: shirtOf(player),
      ProfilePictureFullUrl: shirtOf(player),
    }),
  })

answer(ApiV_versionSportsTeamByIdPlayersGet, ({ id }) => ({ Response: id === quelmar.id ? squad.map(playerOf) : [] }))

answer(ApiV_versionSportsSportsPlayerPositionsGet, ({ sport, language }) => ({
  Response: Object.entries(positions).map(([id, names]) => ({
    id,
    description: inLanguage(names, language),
    SportId: sport,
  })),
}))

/** The backs of the shirts. */
serveFiles(
  '/shirts/',
  import.meta.glob<string>('./shirts/*.webp', { query: '?inline', import: 'default', eager: true }),
)
