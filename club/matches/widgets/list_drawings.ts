/** What is drawn of the season: the table, who leads its lists, a team and a player. */
import { inLanguage, type Titles } from '../../common/in_language'
import { type Footballer, lineUpOf } from '../people'
import { league, matches } from '../season'
import { squad } from '../squad'
import { leagueTable, type Standing } from '../table'
import { quelmar, type Team, teams } from '../teams'
import { courseOf, type Happening, pick } from './course'
import { type About, crest, formOf, ofMatch } from './match_drawings'

const champions = 1
const relegated = 3

/** What stands in a column: its short name, what that means, and the figure. */
type Column = readonly [short: Titles, name: Titles, figure: (standing: Standing) => number]

const columns: readonly Column[] = [
  [['J', 'P', 'J'], ['Jogos', 'Played', 'Jugados'], ({ played }) => played],
  [['V', 'W', 'G'], ['Vitórias', 'Won', 'Ganados'], ({ won }) => won],
  [['E', 'D', 'E'], ['Empates', 'Drawn', 'Empatados'], ({ drawn }) => drawn],
  [['D', 'L', 'P'], ['Derrotas', 'Lost', 'Perdidos'], ({ lost }) => lost],
  [
    ['DG', 'GD', 'DG'],
    ['Diferença de golos', 'Goal difference', 'Diferencia de goles'],
    ({ scored, conceded }) => scored - conceded,
  ],
  [['P', 'Pts', 'Pts'], ['Pontos', 'Points', 'Puntos'], ({ points }) => points],
]

/** What stands in the first columns is plain to see, but not to hear. */
const firstHeads: readonly Titles[] = [
  ['Lugar', 'Place', 'Puesto'],
  ['Equipa', 'Team', 'Equipo'],
]

function table({ language }: About): string {
  const firsts = firstHeads.map(name => `<th scope="col"><span class="heard">${inLanguage(name, language)}</span></th>`)
  const heads = columns.map(
    ([short, name]) =>
      `<th scope="col"><abbr title="${inLanguage(name, language)}">${inLanguage(short, language)}</abbr></th>`,
  )
  const rows = leagueTable().map((standing, index) => {
    const { team } = standing
    const place = index + 1
    const zone = place === champions ? 'sr-first' : place > teams.length - relegated ? 'sr-down' : ''
    const figures = columns.map(([, , figure]) => `<td>${figure(standing)}</td>`)
    return `<tr class="${zone}${team === quelmar ? ' sr-ours' : ''}"><td>${place}</td><th scope="row">${crest(team)}${team.shortName}</th>${figures.join('')}</tr>`
  })
  const legend = inLanguage(
    ['Os três últimos descem de divisão.', 'The bottom three go down.', 'Los tres últimos descienden.'],
    language,
  )
  return `<table class="sr-table"><thead><tr>${[...firsts, ...heads].join('')}</tr></thead><tbody>${rows.join('')}</tbody></table><p class="sr-legend">${legend}</p>`
}

const standings = (about: About) => `<h2>${inLanguage(league.name, about.language)}</h2>${table(about)}`

type Counted = readonly [player: Footballer, count: number]

/** Who stands most often in something that has happened this season. */
function leaders(team: Team, whose: (happening: Happening) => Footballer | undefined): Counted[] {
  const counts = new Map<string, Counted>()
  for (const match of matches.filter(({ home, away }) => home === team || away === team)) {
    for (const happening of courseOf(match).filter(happening => happening.team === team)) {
      const player = whose(happening)
      if (player) counts.set(player.id, [player, (counts.get(player.id)?.[1] ?? 0) + 1])
    }
  }
  return [...counts.values()]
}

const scorer = ({ kind, player }: Happening) => (kind === 'goal' ? player : undefined)

const lists: readonly (readonly [Titles, (happening: Happening) => Footballer | undefined])[] = [
  [['Golos', 'Goals', 'Goles'], scorer],
  [['Assistências', 'Assists', 'Asistencias'], ({ kind, other }) => (kind === 'goal' ? other : undefined)],
  [['Cartões', 'Cards', 'Tarjetas'], ({ kind, player }) => (kind === 'yellowCard' ? player : undefined)],
]

const topLists = ofMatch(({ home, away }, language) =>
  lists
    .map(([title, whose]) => {
      const rows = [home, away]
        .flatMap(team => leaders(team, whose).map(([player, count]) => ({ team, player, count })))
        .sort((one, other) => other.count - one.count)
        .slice(0, 5)
        .map(
          ({ team, player, count }) =>
            `<li>${crest(team)}<span class="sr-told">${player.name}</span><b>${count}</b></li>`,
        )
      return `<h2>${inLanguage(title, language)}</h2><ol class="sr-top">${rows.join('')}</ol>`
    })
    .join(''),
)

const facts = (rows: readonly (readonly [name: string, fact: string | number])[]) =>
  `<dl class="sr-facts">${rows.map(([name, fact]) => `<div><dt>${name}</dt><dd>${fact}</dd></div>`).join('')}</dl>`

/** "3rd", for the places in the league. */
const englishOrdinal = (place: number) => `${place}${['th', 'st', 'nd', 'rd'][place] ?? 'th'}`

function teamInfo({ teamUid, language }: About): string | undefined {
  const team = teams.find(({ id }) => id === `sr:competitor:${teamUid}`)
  if (!team) return undefined
  const ranking = leagueTable()
  const place = ranking.findIndex(standing => standing.team === team) + 1
  const { scored = 0, conceded = 0, points = 0 } = ranking[place - 1] ?? {}
  const say = (titles: Titles) => inLanguage(titles, language)
  return `<h2>${crest(team)}${team.name}</h2>${facts([
    [
      say(['Lugar no campeonato', 'Place in the league', 'Puesto en la liga']),
      say([`${place}.º`, englishOrdinal(place), `${place}.º`]),
    ],
    [say(['Pontos', 'Points', 'Puntos']), points],
    [say(['Golos', 'Goals', 'Goles']), `${scored}–${conceded}`],
    [say(['Sistema', 'Formation', 'Sistema']), lineUpOf(team).formation],
  ])}${formOf(team, language)}`
}

const birthplaces = ['Quelmar', 'Setúbal', 'Sines', 'Porto Covo', 'Aveiro', 'Mindelo', 'Vigo', 'Olhão']

function playerInfo({ playerId, language }: About): string | undefined {
  const player = squad.find(({ id }) => id === playerId)
  if (!player) return undefined
  const { number, position, age, isCaptain } = player
  const [, scored = 0] = leaders(quelmar, scorer).find(([{ id }]) => id === playerId) ?? []
  const played = matches.filter(({ score }) => score).length
  const say = (titles: Titles) => inLanguage(titles, language)
  const isStarting = number <= 11
  const height = (position === 'keeper' ? 86 : 72) + (number % 13)
  return facts([
    [
      say(['Jogos esta época', 'Matches this season', 'Partidos esta temporada']),
      isStarting ? played - (number % 3) : number % 9,
    ],
    ...(position === 'keeper' ? [] : [[say(['Golos', 'Goals', 'Goles']), scored] as const]),
    [say(['Idade', 'Age', 'Edad']), age],
    [say(['Altura', 'Height', 'Altura']), say([`1,${height} m`, `1.${height} m`, `1,${height} m`])],
    [
      say(['Pé preferido', 'Preferred foot', 'Pie dominante']),
      say(number % 4 === 3 ? ['Esquerdo', 'Left', 'Izquierdo'] : ['Direito', 'Right', 'Derecho']),
    ],
    [say(['Natural de', 'Born in', 'Nacido en']), pick(birthplaces, number)],
    ...(isCaptain ? [[say(['Capitão', 'Captain', 'Capitán']), say(['Sim', 'Yes', 'Sí'])] as const] : []),
  ])
}

export const listDrawings = {
  'widgets.livetable': table,
  'season.standings': standings,
  'widgets.toplists': topLists,
  'team.info': teamInfo,
  'player.info': playerInfo,
}
