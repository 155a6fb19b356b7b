/** What is drawn of one match: its course, the line-ups and the figures. */
import change from '@tabler/icons/outline/arrows-exchange.svg?raw'
import ball from '@tabler/icons/outline/ball-football.svg?raw'
import whistle from '@tabler/icons/outline/player-play.svg?raw'
import { inLanguage, type Titles } from '../../common/in_language'
import { type Footballer, type LineUp, lineUpOf } from '../people'
import { type Match, matches } from '../season'
import { leagueMatches } from '../table'
import type { Team } from '../teams'
import { courseOf, type Figure, figuresOf, type Happening, hasBegun, minuteOf, numberOf } from './course'

/** What the app's page asks for: the options of a widget, and the language. */
export type About = Readonly<Record<string, string>> & { readonly language: string }

export const crest = ({ crest }: Team) => `<img src="${crest}" alt="" width="22" height="24">`

export const ofMatch =
  (draw: (match: Match, language: string) => string) =>
  ({ matchId, language }: About): string | undefined => {
    const match = matches.find(({ id }) => id === `sr:match:${matchId}`)
    return match && draw(match, language)
  }

const line = (text: string) => `<p class="sr-line">${text}</p>`

const signs: Readonly<Record<Happening['kind'], string>> = {
  goal: ball,
  yellowCard: '<span class="sr-card"></span>',
  substitution: change,
}

const told: Readonly<Record<Happening['kind'], (player: Footballer, other?: Footballer) => Titles>> = {
  goal: ({ name }) => [`Golo de ${name}`, `Goal by ${name}`, `Gol de ${name}`],
  yellowCard: ({ name }) => [`Amarelo para ${name}`, `Yellow card for ${name}`, `Amarilla para ${name}`],
  substitution: ({ name }, other) => [
    `${other?.name} por ${name}`,
    `${other?.name} for ${name}`,
    `${other?.name} por ${name}`,
  ],
}

function detailOf({ kind, team, other }: Happening, language: string): string {
  const pass = other?.name
  if (kind !== 'goal' || !pass) return team.shortName
  return `${team.shortName} · ${inLanguage([`Passe de ${pass}`, `Assist by ${pass}`, `Pase de ${pass}`], language)}`
}

const fullTime: Titles = ['Fim do jogo', 'Full time', 'Final del partido']
const whistles: readonly (readonly [minute: number, title: Titles])[] = [
  [94, fullTime],
  [46, ['Começa a segunda parte', 'The second half begins', 'Empieza la segunda parte']],
  [1, ['Começa o jogo', 'The match begins', 'Empieza el partido']],
]

const row = (minute: number, title: string, sign: string, detail = '') =>
  `<li><span class="sr-minute">${minute}′</span><span class="sr-told"><strong>${title}</strong>${detail && `<small>${detail}</small>`}</span>${sign}</li>`

const commentary = ofMatch((match, language) => {
  const begun = whistles.filter(([minute]) => minute <= minuteOf(match))
  const rows = [
    ...begun.map(([minute, title]) => {
      const sign = title === fullTime ? '' : whistle
      return { minute, html: row(minute, inLanguage(title, language), sign) }
    }),
    ...courseOf(match).map(happening => {
      const { minute, kind, player, other } = happening
      const title = inLanguage(told[kind](player, other), language)
      return { minute, html: row(minute, title, signs[kind], detailOf(happening, language)) }
    }),
  ]
  const latestFirst = rows.sort((one, other) => other.minute - one.minute)
  return `<ol class="sr-commentary">${latestFirst.map(({ html }) => html).join('')}</ol>`
})

/** The match as a line from kick-off to the end: the home team's goals above it, the others below. */
const tracker = ofMatch((match, language) => {
  const scored = courseOf(match).filter(({ kind }) => kind === 'goal')
  const goals = scored.map(({ minute, team }) => {
    const isHome = team === match.home
    const x = 6 + (minute / 95) * 338
    return `<circle cx="${x}" cy="${isHome ? 20 : 44}" r="5"/><text x="${x}" y="${isHome ? 10 : 62}">${minute}′</text>`
  })
  const label = inLanguage(['Golos no tempo', 'Goals over time', 'Goles en el tiempo'], language)
  return `<svg class="sr-tracker" viewBox="0 0 350 64" role="img" aria-label="${label}"><path d="M6 32H344M6 27v10M175 27v10M344 27v10"/>${goals.join('')}</svg>`
})

const player = ({ number, lastName }: Footballer) => `<li><b>${number}</b>${lastName}</li>`

function lineUp({ formation, lines, substitutes }: LineUp, place: string, language: string): string {
  const bench = inLanguage(['Suplentes', 'Substitutes', 'Suplentes'], language)
  return `<section class="sr-lineup sr-lineup-${place}"><p class="sr-formation">${formation}</p>
    <div class="sr-pitch"><svg viewBox="0 0 350 412" preserveAspectRatio="none" aria-hidden="true"><path d="M115 0a60 55 0 0 0 120 0M75 412V340H275V412M130 412V384H220V412M135 340a45 26 0 0 1 80 0"/></svg>
    ${lines.map(players => `<ul>${players.map(player).join('')}</ul>`).join('')}</div>
    <h2>${bench}</h2><ul class="sr-bench">${substitutes.map(player).join('')}</ul></section>`
}

const anHour = 60 * 60 * 1000

const lineUps = ofMatch((match, language) => {
  const { home, away, kickOff } = match
  if (!hasBegun(match) && kickOff.getTime() - Date.now() > anHour) {
    return line(
      inLanguage(
        [
          'As equipas são conhecidas uma hora antes do jogo.',
          'Line-ups are announced an hour before kick-off.',
          'Las alineaciones se anuncian una hora antes del partido.',
        ],
        language,
      ),
    )
  }
  const choice = (team: Team, place: string, checked = '') =>
    `<input type="radio" name="sr-team" id="sr-${place}" ${checked}><label for="sr-${place}">${team.shortName}</label>`
  return `<div class="sr-lineups">${choice(home, 'home', 'checked')}${choice(away, 'away')}
    ${lineUp(lineUpOf(home), 'home', language)}${lineUp(lineUpOf(away), 'away', language)}</div>`
})

const figureNames: Readonly<Record<Figure, Titles>> = {
  possession: ['Posse de bola', 'Possession', 'Posesión'],
  shots: ['Remates', 'Shots', 'Tiros'],
  onTarget: ['Remates à baliza', 'Shots on target', 'Tiros a puerta'],
  corners: ['Cantos', 'Corners', 'Córners'],
  fouls: ['Faltas', 'Fouls', 'Faltas'],
  yellowCards: ['Cartões amarelos', 'Yellow cards', 'Tarjetas amarillas'],
}

const percentSign = (language: string) => inLanguage(['\u00a0%', '%', '\u00a0%'], language)

/** Two figures side by side, with their share of a line. */
export function compared(name: string, [one, other]: readonly [number, number], unit = ''): string {
  const share = one + other === 0 ? 50 : (one / (one + other)) * 100
  return `<li><span class="sr-ends"><b>${one}${unit}</b>${name}<b>${other}${unit}</b></span>
    <svg viewBox="0 0 100 4" preserveAspectRatio="none" aria-hidden="true"><path d="M0 0H${share - 0.5}V4H0z"/><path d="M${share + 0.5} 0H100V4H${share + 0.5}z"/></svg></li>`
}

const heading = (titles: Titles, language: string) => `<h2>${inLanguage(titles, language)}</h2>`
const sides = ({ home, away }: Pick<Match, 'home' | 'away'>) =>
  `<p class="sr-sides sr-ends"><span>${crest(home)}${home.shortName}</span><span>${away.shortName}${crest(away)}</span></p>`

const statistics = ofMatch((match, language) => {
  const figures = Object.entries(figuresOf(match)) as [Figure, readonly [number, number]][]
  const rows = figures.map(([figure, both]) =>
    compared(inLanguage(figureNames[figure], language), both, figure === 'possession' ? percentSign(language) : ''),
  )
  return `${heading(['O jogo em números', 'The match in figures', 'El partido en cifras'], language)}${sides(match)}<ul class="sr-compared">${rows.join('')}</ul>`
})

const periods = ['0–15', '16–30', '31–45', '46–60', '61–75', '76–90']

const scoringProbability = ofMatch((match, language) => {
  const rows = periods.map((period, index) => {
    const home = 12 + ((numberOf(match) + index * 5) % 17)
    const away = 10 + ((numberOf(match) * 3 + index * 7) % 15)
    return compared(`${period}′`, [home, away], percentSign(language))
  })
  const title: Titles = ['Probabilidade de golo', 'Chance of a goal', 'Probabilidad de gol']
  return `${heading(title, language)}${sides(match)}<ul class="sr-compared">${rows.join('')}</ul>`
})

const outcomes = { won: ['V', 'W', 'G'], drawn: ['E', 'D', 'E'], lost: ['D', 'L', 'P'] } as const

/** The last five results of a team in the league, the latest first. */
export function formOf(team: Team, language: string): string {
  const results = leagueMatches()
    .filter(({ home, away, score }) => score && (home === team || away === team))
    .sort((one, other) => other.round - one.round)
    .slice(0, 5)
    .map(({ home, score = [0, 0] }) => {
      const lead = (score[0] - score[1]) * (home === team ? 1 : -1)
      const outcome = lead > 0 ? 'won' : lead < 0 ? 'lost' : 'drawn'
      return `<li class="sr-${outcome}">${inLanguage(outcomes[outcome], language)}</li>`
    })
  return `<ol class="sr-form">${results.join('')}</ol>`
}

const headToHead = ofMatch((match, language) => {
  const { home, away } = match
  const met = matches.filter(
    other => other !== match && other.score && [home, away].includes(other.home) && [home, away].includes(other.away),
  )
  const results = met.map(
    ({ home, away, score }) =>
      `<li class="sr-ends"><span>${home.shortName}</span><b>${score?.join('–')}</b><span>${away.shortName}</span></li>`,
  )
  const none = line(
    inLanguage(
      [
        'Primeiro encontro entre os dois esta época.',
        'The two meet for the first time this season.',
        'Primer duelo entre los dos esta temporada.',
      ],
      language,
    ),
  )
  return `${heading(['Frente a frente', 'Head to head', 'Cara a cara'], language)}${sides(match)}
    <div class="sr-ends">${formOf(home, language)}${formOf(away, language)}</div>
    ${results.length > 0 ? `<ul class="sr-results">${results.join('')}</ul>` : none}`
})

export const matchDrawings = {
  'widgets.lmts': tracker,
  'widgets.matchcommentary': commentary,
  'widgets.matchlineups': lineUps,
  'match.statistics': statistics,
  'match.headToHead': headToHead,
  'match.scoringProbabilityPerPeriod': scoringProbability,
}
