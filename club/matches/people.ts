/** Who plays for whom, and in which order they line up. */
import { squad } from './squad'
import { quelmar, type Team, teams } from './teams'

export interface Footballer {
  readonly id: string
  /** "Tomé Varela" */
  readonly name: string
  readonly lastName: string
  readonly number: number
}

const firstNames = [
  ...['Abílio', 'Bernardo', 'Celso', 'Dário', 'Edmundo', 'Fausto', 'Gaspar', 'Hugo', 'Ítalo', 'Joel', 'Leandro'],
  ...['Micael', 'Norberto', 'Óscar', 'Plínio', 'Raul', 'Sandro', 'Tiago', 'Valdir'],
]
const lastNames = [
  ...['Abrantes', 'Barroso', 'Caldeira', 'Dantas', 'Estrela', 'Feijó', 'Garrido', 'Henriques', 'Inácio', 'Jardim'],
  ...['Leitão', 'Matos', 'Neves', 'Onofre', 'Pacheco', 'Quintas', 'Rocha', 'Saraiva', 'Teles', 'Urbano', 'Valente'],
  ...['Xisto', 'Zagalo'],
]

/** Eighteen players, the same at every visit. Both lists have a prime length, so nobody is there twice. */
function strangers(team: Team): Footballer[] {
  const place = teams.indexOf(team)
  return Array.from({ length: 18 }, (_, index) => {
    const firstName = firstNames[(place * 3 + index * 7) % firstNames.length]
    const lastName = lastNames[(place * 5 + index * 9) % lastNames.length] ?? ''
    const number = index + 1
    return { id: `${team.id}/${number}`, name: `${firstName} ${lastName}`, lastName, number }
  })
}

export const playersOf = (team: Team): Footballer[] => (team === quelmar ? [...squad] : strangers(team))

/** The numbers of those who begin, from the front to the goal. */
const formations: readonly (readonly (readonly number[])[])[] = [
  [[11, 9, 7], [10, 6, 8], [3, 5, 4, 2], [1]],
  [[9, 10], [11, 6, 8, 7], [3, 5, 4, 2], [1]],
  [[9], [11, 10, 7], [6, 8], [3, 5, 4, 2], [1]],
]

/** Who waits beside the pitch, the second keeper first. */
const bench = [12, 13, 17, 14, 16, 18, 15]

export interface LineUp {
  /** "4-3-3" */
  readonly formation: string
  readonly lines: readonly (readonly Footballer[])[]
  readonly substitutes: readonly Footballer[]
}

export function lineUpOf(team: Team): LineUp {
  const players = playersOf(team)
  const withNumbers = (numbers: readonly number[]) =>
    numbers.flatMap(number => players.filter(player => player.number === number))
  const order = formations[teams.indexOf(team) % formations.length] ?? []
  const lines = order.map(withNumbers)
  return {
    formation: order
      .slice(0, -1)
      .reverse()
      .map(({ length }) => length)
      .join('-'),
    lines,
    substitutes: withNumbers(bench),
  }
}
