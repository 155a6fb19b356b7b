/** What the newsroom tells around each match of the last twelve months: the day before, the goals, the report, the coach. */

import type { Titles } from '../common/in_language'
import { type Photo, pictureFor, scenes } from '../common/pictures'
import { type Goal, goals } from '../matches/goals'
import { lineUpOf } from '../matches/people'
import { type Match, matches } from '../matches/season'
import { playerWith } from '../matches/squad'
import { quelmar, teams } from '../matches/teams'
import type { Story } from './story'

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

export function gameOf({ id, home, away, score, kickOff }: Match, number: number): Game {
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
  // Whoever won stands first, also away from home.
  const score = [Math.max(ours, theirs), Math.min(ours, theirs)].join('\u2060–\u2060')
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

/** Sentences that follow each other in one paragraph. */
const paragraph = (...sentences: readonly Titles[]): Titles => [
  sentences.map(([portuguese]) => portuguese).join(' '),
  sentences.map(([, english]) => english).join(' '),
  sentences.map(([, , spanish]) => spanish).join(' '),
]

const atHome = ({ opponent }: Game): readonly [Titles, Titles] => [
  [
    `A foz encheu-se para receber o ${opponent} e a equipa respondeu com uma entrada forte.`,
    `The ground was full for the visit of ${opponent}, and the team answered with a strong start.`,
    `El estadio se llenó para recibir al ${opponent} y el equipo respondió con un arranque fuerte.`,
  ],
  [
    `Noite de vento de norte e bancadas cheias para ver o ${opponent}.`,
    `A night of north wind, and full stands for the visit of ${opponent}.`,
    `Noche de viento del norte y gradas llenas para ver al ${opponent}.`,
  ],
]

const awayFromHome = ({ opponent }: Game): readonly [Titles, Titles] => [
  [
    `Viagem longa, relvado pesado e um ${opponent} que só sabe jogar de uma maneira: para a frente.`,
    `A long journey, a heavy pitch and a ${opponent} side that only know one way to play: forwards.`,
    `Viaje largo, césped pesado y un ${opponent} que solo sabe jugar de una manera: hacia delante.`,
  ],
  [
    `Dois mil adeptos fizeram a viagem até ao campo do ${opponent} e ouviram-se do princípio ao fim.`,
    `Two thousand fans made the trip to ${opponent}, and they were heard from first minute to last.`,
    `Dos mil aficionados viajaron al campo del ${opponent} y se hicieron oír de principio a fin.`,
  ],
]

const actions: readonly [Titles, ...Titles[]] = [
  [
    'rematou de fora da área, rasteiro, junto ao poste',
    'shot low from outside the box, just inside the post',
    'disparó raso desde fuera del área, junto al poste',
  ],
  [
    'apareceu sozinho ao segundo poste e só teve de encostar',
    'was alone at the far post for a tap-in',
    'apareció solo en el segundo palo y solo tuvo que empujarla',
  ],
  ['cabeceou um canto da direita', 'headed in a corner from the right', 'cabeceó un córner desde la derecha'],
  [
    'recebeu de costas, rodou e bateu o guarda-redes',
    'took the ball with his back to goal, turned and beat the keeper',
    'recibió de espaldas, se giró y batió al portero',
  ],
  [
    'marcou de livre, por cima da barreira',
    'scored with a free kick over the wall',
    'marcó de falta, por encima de la barrera',
  ],
]

function goalTold([scorer, minute]: Goal, by: number): Titles {
  const [portuguese, english, spanish] = choose(actions, by)
  return [
    `Aos ${minute} minutos, ${scorer} ${portuguese}.`,
    `On ${minute} minutes, ${scorer} ${english}.`,
    `En el minuto ${minute}, ${scorer} ${spanish}.`,
  ]
}

const noGoal: Titles = [
  'Faltou o golo: duas bolas nos ferros e um guarda-redes inspirado do outro lado.',
  'Only the goal was missing: the woodwork was hit twice, and the keeper at the other end had a great night.',
  'Faltó el gol: dos balones a la madera y un portero inspirado al otro lado.',
]

const { name: keeper } = playerWith(1)

const cleanSheet: Titles = [
  `Atrás, ${keeper} fez três defesas difíceis e acabou o jogo com a baliza intacta.`,
  `At the back, ${keeper} made three fine saves and kept a clean sheet.`,
  `Atrás, ${keeper} hizo tres paradas difíciles y acabó el partido con la portería a cero.`,
]

function conceded({ opponent, theirs, number }: Game): Titles {
  const [portuguese, english, spanish] = choose<Titles>(
    [
      ['na sequência de um canto', 'from a corner', 'a la salida de un córner'],
      ['em contra-ataque', 'on the break', 'al contraataque'],
      ['de penálti', 'from the spot', 'de penalti'],
    ],
    number,
  )
  return theirs === 1
    ? [
        `O ${opponent} marcou uma vez, ${portuguese}.`,
        `${opponent} scored once, ${english}.`,
        `El ${opponent} marcó una vez, ${spanish}.`,
      ]
    : [
        `O ${opponent} marcou ${theirs} vezes, a última ${portuguese}.`,
        `${opponent} scored ${theirs}, the last one ${english}.`,
        `El ${opponent} marcó ${theirs} veces, la última ${spanish}.`,
      ]
}

function verdict({ ours, theirs }: Game): Titles {
  if (ours > theirs) return ['Uma vitória justa.', 'A deserved win.', 'Una victoria justa.']
  if (ours === theirs)
    return ['Um empate que sabe a pouco.', 'A draw that feels like too little.', 'Un empate que sabe a poco.']
  return [
    'Há muito para corrigir até ao próximo jogo.',
    'There is a lot to put right before the next game.',
    'Hay mucho que corregir antes del próximo partido.',
  ]
}

const reportText = (game: Game): Titles[] => [
  choose(game.isHome ? atHome(game) : awayFromHome(game), game.number),
  game.goals.length ? paragraph(...game.goals.map((goal, index) => goalTold(goal, game.number + index * 2))) : noGoal,
  paragraph(game.theirs === 0 ? cleanSheet : conceded(game), verdict(game)),
]

interface Draft {
  readonly name: string
  /** From the kick-off; before it if negative. */
  readonly hours: number
  readonly title: (game: Game) => Titles
  readonly intro: (game: Game) => Titles
  readonly text?: (game: Game) => readonly Titles[]
  readonly fits: readonly Photo[]
}

/** "Resende; Lousal, Valmor, Penedo e Tinoco; …" */
function lineUpIn(locale: string): string {
  const list = new Intl.ListFormat(locale)
  const lines = lineUpOf(quelmar).lines.map(line => list.format(line.map(({ lastName }) => lastName).toReversed()))
  return `${lines.toReversed().join('; ')}.`
}

const drafts: readonly Draft[] = [
  {
    name: 'antevisao',
    hours: -28,
    title: ({ opponent }) => [`${opponent}: o que esperar`, `${opponent}: what to expect`, `${opponent}: qué esperar`],
    intro: game => [
      `${nameOf(game)} joga-se amanhã. Henrique Valadas tem quase todos à disposição.`,
      `${nameOf(game)} is tomorrow. Henrique Valadas has nearly everyone available.`,
      `${nameOf(game)} se juega mañana. Henrique Valadas tiene a casi todos disponibles.`,
    ],
    text: ({ opponent, isHome, number }) => [
      choose<Titles>(
        [
          [
            `«O ${opponent} corre muito e erra pouco. Temos de ser pacientes», avisou o treinador na conferência de imprensa.`,
            `“${opponent} run a lot and make few mistakes. We have to be patient,” the coach warned at the press conference.`,
            `«El ${opponent} corre mucho y falla poco. Hay que tener paciencia», avisó el entrenador en la rueda de prensa.`,
          ],
          [
            `«Não há jogos fáceis nem semanas compridas. O ${opponent} merece o nosso melhor», disse o treinador.`,
            `“There are no easy games and no long weeks. ${opponent} deserve our best,” said the coach.`,
            `«No hay partidos fáciles ni semanas largas. El ${opponent} merece lo mejor de nosotros», dijo el entrenador.`,
          ],
        ],
        number,
      ),
      isHome
        ? [
            'As portas abrem duas horas antes do início. Quem não puder vir pode ceder o lugar na carteira da aplicação.',
            'The gates open two hours before kick-off. If you can’t come, you can share your seat from the app’s wallet.',
            'Las puertas abren dos horas antes del inicio. Si no puedes venir, comparte tu asiento desde la cartera de la app.',
          ]
        : [
            'Os autocarros dos núcleos saem do largo do farol. Ainda há bilhetes para o sector visitante.',
            'The fan clubs’ coaches leave from the lighthouse square. There are still tickets for the away end.',
            'Los autobuses de las peñas salen de la plaza del faro. Aún quedan entradas para el sector visitante.',
          ],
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
    intro: () => [lineUpIn('pt-PT'), lineUpIn('en-GB'), lineUpIn('es-ES')],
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
    intro: ({ ours, theirs }) =>
      ours > theirs
        ? ['Mais uma vitória para a conta.', 'Another win in the bag.', 'Otra victoria más.']
        : ['A equipa agradece aos adeptos.', 'The team thank the fans.', 'El equipo da las gracias a la afición.'],
    fits: scenes.crowd,
  },
  {
    name: 'cronica',
    hours: 3,
    title: reportTitle,
    intro: game => [
      `${nameOf(game)}, ${scoreOf(game)}: a crónica do jogo.`,
      `${nameOf(game)}, ${scoreOf(game)}: the match report.`,
      `${nameOf(game)}, ${scoreOf(game)}: la crónica del partido.`,
    ],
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
    intro: ({ opponent }) => [
      `O treinador fala do jogo com o ${opponent} e da semana que aí vem.`,
      `The coach on the match against ${opponent}, and the week ahead.`,
      `El entrenador habla del partido con el ${opponent} y de la semana que viene.`,
    ],
    text: ({ ours, theirs }) => [
      ours > theirs
        ? [
            '«Gostei da paciência. Houve momentos em que era fácil bater a bola para a frente, e a equipa não o fez», disse Henrique Valadas.',
            '“I liked how patient we were. At times it would have been easy to just hit it long, and the team didn’t,” said Henrique Valadas.',
            '«Me gustó la paciencia. Hubo momentos en los que era fácil pegarle hacia delante, y el equipo no lo hizo», dijo Henrique Valadas.',
          ]
        : [
            '«Criámos o suficiente para mais. Quando não entra, temos de continuar a bater à porta», disse Henrique Valadas.',
            '“We created enough to get more out of it. When it won’t go in, you keep knocking on the door,” said Henrique Valadas.',
            '«Creamos lo suficiente para más. Cuando no entra, hay que seguir llamando a la puerta», dijo Henrique Valadas.',
          ],
      [
        'O plantel folga hoje e volta ao trabalho amanhã de manhã, à porta fechada.',
        'The players have today off and are back at work tomorrow morning, behind closed doors.',
        'La plantilla descansa hoy y vuelve al trabajo mañana por la mañana, a puerta cerrada.',
      ],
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
    intro: [
      `${scorer} marca ao ${game.opponent}.`,
      `${scorer} scores against ${game.opponent}.`,
      `${scorer} marca al ${game.opponent}.`,
    ],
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
