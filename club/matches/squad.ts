/** The first team's players, by position and with their numbers, and the shirts that stand for their portraits. */
import {
  ApiV_versionSportsSportsPlayerPositionsGet,
  ApiV_versionSportsTeamByIdPlayersGet,
} from '../../src/matches/sports_endpoints'
import { blank } from '../../src/runtime/record'
import { Player, TeamPlayer } from '../../src/structures/sports'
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
  readonly firstName: string
  readonly lastName: string
  readonly number: number
  readonly position: Position
  readonly isCaptain: boolean
}

const captain = 5

const players = (position: Position, names: Readonly<Record<number, string>>): SquadPlayer[] =>
  Object.entries(names).map(([number, name]) => {
    const [firstName = '', lastName = ''] = name.split(' ')
    const isCaptain = Number(number) === captain
    return {
      id: `sr:player:${71000 + Number(number)}`,
      firstName,
      lastName,
      number: Number(number),
      position,
      isCaptain,
    }
  })

export const squad: readonly SquadPlayer[] = [
  ...players('keeper', { 1: 'Nelo Carriça', 12: 'Gil Amorosa', 24: 'Simão Travão' }),
  ...players('defender', {
    2: 'Caio Lousal',
    3: 'Brás Tinoco',
    4: 'Zeca Valmor',
    5: 'Álvaro Seixo',
    13: 'Elmo Couto',
    15: 'Hélio Cardal',
    17: 'Rui Penedo',
    22: 'Nuno Carvalhal',
  }),
  ...players('midfielder', {
    6: 'Abel Marfim',
    8: 'Duarte Selas',
    10: 'Xavier Corvelo',
    14: 'Anselmo Brito',
    16: 'Mário Arriaga',
    18: 'Lino Bento',
    20: 'Teo Moutela',
    23: 'Ravi Freitas',
  }),
  ...players('forward', {
    7: 'Ivo Lameira',
    9: 'Tomé Varela',
    11: 'Danilo Fontinha',
    19: 'Jonas Lapa',
    21: 'Samuel Resende',
    25: 'Otávio Rocim',
  }),
]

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
