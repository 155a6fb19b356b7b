/** What the newsroom tells around each match of the last twelve months: the day before, the goals, the report, the coach. */

import type { Titles } from '../common/in_language'
import { type Photo, pictureFor, scenes } from '../common/pictures'
import { type Goal, goals } from '../matches/goals'
import { type Match, matches } from '../matches/season'
import { quelmar, teams } from '../matches/teams'

export interface Game {
  readonly id: string
  /** Not for those of last season. */
  readonly matchId: string
  readonly opponent: string
  readonly isHome: boolean
  readonly ours: number
  readonly theirs: number
  readonly goals: readonly Goal[]
  readonly kickOff: Date
  /** Counted through both seasons; chooses among the ways to say the same. */
  readonly number: number
}

/** What the newsroom publishes; a flash is one sentence. */
export interface Story {
  readonly id: string
  readonly on: Date
  readonly title: Titles
  readonly intro: string
  /** Paragraphs; one that begins with "<" is written as it stands. */
  readonly text: readonly string[]
  readonly picture: string
  readonly isFlash: boolean
  readonly isMostRead?: boolean
  readonly matchId?: string
}

const day = 86_400_000
const hour = 3_600_000

function lastSeason(): Game[] {
  const results = ['2-1', '0-0', '1-0', '1-2', '3-1', '1-1', '2-0', '0-1', '4-2'] as const
  const scorers = ['Anselmo Brito', 'Tomé Varela', 'Nuno Carvalhal', 'Duarte Selas', 'Rui Penedo']
  const opponents = teams.filter(team => team !== quelmar)
  const lastEvening = new Date(new Date().setHours(20, 0, 0, 0) - 190 * day)
  return Array.from({ length: 25 }, (_, index) => {
    const [ours = 0, theirs = 0] = (results[index % results.length] ?? '').split('-').map(Number)
    return {
      id: `passada-${25 - index}`,
      matchId: '',
      opponent: opponents[index % opponents.length]?.shortName ?? '',
      isHome: index % 2 === 0,
      ours,
      theirs,
      goals: Array.from({ length: ours }, (_, goal) => [
        scorers[(index + goal) % scorers.length] ?? '',
        Math.round(((goal + 0.6 + (index % 5) / 12) * 88) / ours),
      ]),
      kickOff: new Date(lastEvening.getTime() - index * 7 * day),
      number: 100 + index,
    }
  })
}

function gameOf({ id, home, away, score, kickOff }: Match, number: number): Game {
  const isHome = home === quelmar
  const [ours = 0, theirs = 0] = (isHome ? score : score?.toReversed()) ?? []
  const opponent = (isHome ? away : home).shortName
  return {
    id: id.replace('sr:match:', 'jogo-'),
    matchId: id,
    opponent,
    isHome,
    ours,
    theirs,
    goals: goals[id] ?? [],
    kickOff,
    number,
  }
}

const thisSeason = matches.flatMap((match, number) => (match.score ? [gameOf(match, number)] : []))
const [nextGame] = matches.flatMap((match, number) => (match.score ? [] : [gameOf(match, number)]))

export const choose = <T>(from: readonly [T, ...T[]], by: number): T => from[by % from.length] ?? from[0]

/** Both figures stay on one line. */
const scoreOf = ({ isHome, ours, theirs }: Game) => (isHome ? [ours, theirs] : [theirs, ours]).join('\u2060–\u2060')
export const nameOf = ({ isHome, opponent }: Game) => (isHome ? `Quelmar – ${opponent}` : `${opponent} – Quelmar`)

function reportTitle(game: Game): Titles {
  const { opponent, ours, theirs, goals, number } = game
  const [scorer = ''] = goals.at(-1) ?? []
  const score = scoreOf(game)
  if (ours > theirs && ours - theirs === 1) {
    return [
      `${scorer} resolve frente ao ${opponent}`,
      `${scorer} settles it against ${opponent}`,
      `${scorer} decide ante el ${opponent}`,
    ]
  }
  if (ours > theirs) {
    return choose<Titles>(
      [
        [
          `Vitória clara sobre o ${opponent}: ${score}`,
          `Clear win over ${opponent}: ${score}`,
          `Victoria clara ante el ${opponent}: ${score}`,
        ],
        [
          `Quelmar vence o ${opponent} por ${score}`,
          `Quelmar beat ${opponent} ${score}`,
          `El Quelmar gana al ${opponent} por ${score}`,
        ],
      ],
      number,
    )
  }
  if (ours === theirs) {
    return [
      `Empate com o ${opponent}: ${score}`,
      `${score} draw with ${opponent}`,
      `Empate con el ${opponent}: ${score}`,
    ]
  }
  return [
    `Derrota com o ${opponent} por ${score}`,
    `Defeat to ${opponent}: ${score}`,
    `Derrota ante el ${opponent} por ${score}`,
  ]
}

function reportText({ opponent, isHome, ours, theirs, goals, number }: Game): string[] {
  const begin = isHome
    ? choose(
        [
          `A foz encheu-se para receber o ${opponent} e a equipa respondeu com uma entrada forte.`,
          `Noite de vento de norte e bancadas cheias para ver o ${opponent}.`,
        ],
        number,
      )
    : choose(
        [
          `Viagem longa, relvado pesado e um ${opponent} que só sabe jogar de uma maneira: para a frente.`,
          `Dois mil adeptos fizeram a viagem até ao campo do ${opponent} e ouviram-se do princípio ao fim.`,
        ],
        number,
      )
  const actions = [
    'rematou de fora da área, rasteiro, junto ao poste',
    'apareceu sozinho ao segundo poste e só teve de encostar',
    'cabeceou um canto da direita',
    'recebeu de costas, rodou e bateu o guarda-redes',
    'marcou de livre, por cima da barreira',
  ] as const
  const told = goals.map(
    ([scorer, minute], index) => `Aos ${minute} minutos, ${scorer} ${choose(actions, number + index * 2)}.`,
  )
  const against =
    theirs === 0
      ? 'Atrás, Simão Resende fez três defesas difíceis e acabou o jogo com a baliza intacta.'
      : `O ${opponent} marcou ${theirs === 1 ? 'uma vez' : `${theirs} vezes`}, ${choose(['na sequência de um canto', 'em contra-ataque', 'de penálti'], number)}.`
  const end =
    ours > theirs
      ? 'Três pontos justos.'
      : ours === theirs
        ? 'Um ponto que sabe a pouco.'
        : 'Há muito para corrigir até ao próximo jogo.'
  return [
    begin,
    told.length ? told.join(' ') : 'Faltou o golo: duas bolas nos ferros e um guarda-redes inspirado do outro lado.',
    `${against} ${end}`,
  ]
}

interface Draft {
  readonly name: string
  /** From the kick-off; before it if negative. */
  readonly hours: number
  readonly title: (game: Game) => Titles
  readonly intro: (game: Game) => string
  readonly text?: (game: Game) => readonly string[]
  readonly fits: readonly Photo[]
}

const drafts: readonly Draft[] = [
  {
    name: 'antevisao',
    hours: -28,
    title: ({ opponent }) => [`${opponent}: o que esperar`, `${opponent}: what to expect`, `${opponent}: qué esperar`],
    intro: game => `${nameOf(game)} joga-se amanhã. Henrique Valadas tem quase todos à disposição.`,
    text: ({ opponent, isHome, number }) => [
      choose(
        [
          `«O ${opponent} corre muito e erra pouco. Temos de ser pacientes», avisou o treinador na conferência de imprensa.`,
          `«Não há jogos fáceis nem semanas compridas. O ${opponent} merece o nosso melhor», disse o treinador.`,
        ],
        number,
      ),
      isHome
        ? 'As portas abrem duas horas antes do início. Quem não puder vir pode ceder o lugar na carteira da aplicação.'
        : 'Os autocarros dos núcleos saem do largo do farol. Ainda há bilhetes para o setor visitante.',
    ],
    fits: [...scenes.press, ...scenes.training],
  },
  {
    name: 'onze',
    hours: -1,
    title: ({ opponent }) => [
      `Já há onze para o ${opponent}`,
      `Team news for ${opponent}`,
      `Ya hay once para el ${opponent}`,
    ],
    intro: () => 'Carriça; Lousal, Valmor, Seixo e Tinoco; Selas, Marfim e Corvelo; Lameira, Varela e Fontinha.',
    fits: scenes.lineUp,
  },
  {
    name: 'final',
    hours: 1.9,
    title: game => [
      `Final: ${nameOf(game)}, ${scoreOf(game)}`,
      `Full time: ${nameOf(game)}, ${scoreOf(game)}`,
      `Final: ${nameOf(game)}, ${scoreOf(game)}`,
    ],
    intro: ({ ours, theirs }) => (ours > theirs ? 'Mais três pontos para a conta.' : 'A equipa agradece aos adeptos.'),
    fits: scenes.crowd,
  },
  {
    name: 'cronica',
    hours: 3,
    title: reportTitle,
    intro: game => `${nameOf(game)}, ${scoreOf(game)}: a crónica do jogo.`,
    text: reportText,
    fits: scenes.match,
  },
  {
    name: 'treinador',
    hours: 15,
    title: ({ ours, theirs, number }) =>
      ours > theirs
        ? choose<Titles>(
            [
              [
                'Valadas: «Jogámos como treinamos»',
                'Valadas: “We played the way we train”',
                'Valadas: «Jugamos como entrenamos»',
              ],
              [
                'Valadas: «A bancada ganhou metade do jogo»',
                'Valadas: “The fans won half of it”',
                'Valadas: «La grada ganó medio partido»',
              ],
            ],
            number,
          )
        : choose<Titles>(
            [
              ['Valadas: «Faltou-nos calma»', 'Valadas: “We lacked calm”', 'Valadas: «Nos faltó calma»'],
              [
                'Valadas: «Amanhã às nove estamos a treinar»',
                'Valadas: “Back to work tomorrow at nine”',
                'Valadas: «Mañana a las nueve, a entrenar»',
              ],
            ],
            number,
          ),
    intro: ({ opponent }) => `O treinador fala do jogo com o ${opponent} e da semana que aí vem.`,
    text: ({ ours, theirs }) => [
      ours > theirs
        ? '«Gostei da paciência. Houve momentos em que era fácil bater a bola para a frente, e a equipa não o fez», disse Henrique Valadas.'
        : '«Criámos o suficiente para mais. Quando não entra, temos de continuar a bater à porta», disse Henrique Valadas.',
      'O plantel folga hoje e volta ao trabalho amanhã de manhã, à porta fechada.',
    ],
    fits: scenes.press,
  },
]

function storyOf(game: Game, draft: Draft): Story {
  const on = new Date(game.kickOff.getTime() + draft.hours * hour)
  return {
    id: `${game.id}-${draft.name}`,
    matchId: game.matchId,
    on,
    title: draft.title(game),
    intro: draft.intro(game),
    text: draft.text?.(game) ?? [],
    picture: pictureFor(draft.fits, on),
    isFlash: !draft.text,
  }
}

function goalStory(game: Game, [scorer, minute]: Goal, index: number): Story {
  // The second half begins a quarter of an hour later.
  const on = new Date(game.kickOff.getTime() + (minute + (minute > 45 ? 15 : 0)) * 60_000)
  return {
    id: `${game.id}-golo-${index + 1}`,
    matchId: game.matchId,
    on,
    title: [`Golo! ${scorer}, ${minute}′`, `Goal! ${scorer}, ${minute}′`, `¡Gol! ${scorer}, ${minute}′`],
    intro: `${scorer} marca ao ${game.opponent}.`,
    text: [],
    picture: pictureFor(scenes.goal, on),
    isFlash: true,
  }
}

export const games: readonly Game[] = [...thisSeason, ...lastSeason()]

/** What is written before a match. */
const previews = drafts.filter(({ hours }) => hours < 0)

export const matchStories: readonly Story[] = [
  ...(nextGame ? previews.map(draft => storyOf(nextGame, draft)) : []),
  ...games.flatMap(game => [
    ...drafts.map(draft => storyOf(game, draft)),
    ...game.goals.map((goal, index) => goalStory(game, goal, index)),
  ]),
]
