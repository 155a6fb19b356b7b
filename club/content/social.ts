/** What the club and its supporters post on the social networks. */
import {
  ApiV_versionContentPopularhashtagsGet,
  ApiV_versionSocialhubPostsGet,
  SocialPost,
} from '../../src/content/endpoints'
import { blank } from '../../src/runtime/record'
import { type Photo, pictureFor, pictureOf, scenes } from '../common/pictures'
import { goals } from '../matches/goals'
import { type Match, matches } from '../matches/season'
import { captain, playerWith } from '../matches/squad'
import { quelmar } from '../matches/teams'
import { answer } from '../server/answers'
import { page, webPage } from '../server/pages'
import { choose, gameOf, nameOf } from './news_matches'

interface Account {
  readonly network: 1 | 2 | 3 | 4
  readonly name: string
  readonly alias: string
  readonly picture: string
}

/** A match as people write about it. */
interface Game {
  readonly turn: number
  readonly opponent: string
  readonly isHome: boolean
  readonly name: string
  readonly result: string
  /** Nobody scored for us if empty. */
  readonly scorer: string
  readonly isWon: boolean
}

interface Draft {
  /** Hours from the kick-off; before it if negative. */
  readonly hours: number
  /** Nothing where there was no reason to write it. */
  readonly text: (game: Game) => string | false
  readonly fits?: readonly Photo[]
  readonly isVideo?: boolean
}

const networks = { 1: 'Facebook', 2: 'Instagram', 3: 'Twitter', 4: 'YoutubeVideos' } as const

const official: readonly (Draft & Pick<Account, 'network'>)[] = [
  {
    hours: 22,
    network: 4,
    text: ({ name }) => `Resumo do ${name}. Todos os lances da noite em três minutos. #Quelmar`,
    fits: scenes.match,
    isVideo: true,
  },
  {
    hours: 2,
    network: 2,
    text: ({ name, result }) => `Final do jogo: ${name}, ${result}. Obrigado a quem esteve connosco. #DaFozParaOMundo`,
    fits: scenes.crowd,
  },
  { hours: 1, network: 3, text: ({ scorer }) => scorer && `GOLO! Marca ${scorer}! #Quelmar #ForcaQuelmar` },
  {
    hours: -1,
    network: 1,
    text: ({ name }) =>
      `Já há onze inicial para o ${name}. ${playerWith(captain).name} é o capitão e ${playerWith(9).name} joga de início. O banco está em https://quelmar.example/jogos #ForcaQuelmar`,
    fits: scenes.lineUp,
  },
  {
    hours: -26,
    network: 2,
    text: ({ isHome, opponent }) =>
      isHome
        ? `Amanhã a casa é nossa. As portas abrem duas horas antes para receber o ${opponent}. #Quelmar`
        : `Amanhã jogamos no campo do ${opponent}. Último treino feito, mala pronta. #Quelmar`,
    fits: scenes.stadium,
  },
]

const supporters: readonly Account[] = [
  { network: 3, name: 'Marta Couceiro', alias: 'martacouceiro', picture: pictureOf('scarf-on-an-empty-seat') },
  { network: 2, name: 'Farol Ultra', alias: 'farol.ultra', picture: pictureOf('board-and-crowd-with-scarves') },
  { network: 1, name: 'Núcleo de Quelmar em Lausana', alias: '', picture: pictureOf('harbour-and-lighthouse-at-dusk') },
  { network: 3, name: 'Zé da Bancada', alias: 'zedabancada', picture: pictureOf('rows-of-seats') },
  { network: 2, name: 'Leonor Paixão', alias: 'leonor.paixao', picture: pictureOf('red-shirt-on-a-hook') },
  { network: 1, name: 'Artur Salgueiro', alias: '', picture: pictureOf('old-leather-ball-in-the-museum') },
  { network: 4, name: 'Foz TV dos Adeptos', alias: 'foztvadeptos', picture: pictureOf('floodlight-mast-in-the-mist') },
  { network: 3, name: 'Dados do Quelmar', alias: 'dadosquelmar', picture: pictureOf('penalty-spot-from-above') },
  { network: 2, name: 'Casa do Quelmar no Porto', alias: 'casaquelmarporto', picture: pictureOf('ticket-and-coffee') },
]

/** People write something else about the next match. */
const inTurn = (turn: number, ...texts: readonly [string, ...string[]]) => choose(texts, turn)

const fans: readonly Draft[] = [
  {
    hours: 20,
    text: ({ turn, opponent, isWon }) =>
      isWon
        ? inTurn(
            turn,
            `Dormi três horas e ainda estou a sorrir. Que noite contra o ${opponent}. #DaFozParaOMundo`,
            `No trabalho só se fala da vitória sobre o ${opponent}. Também, fui eu que comecei. #ForcaQuelmar`,
            `O meu filho quer ir de camisola para a escola. Depois do jogo com o ${opponent}, vai. #Quelmar`,
          )
        : `Dormi mal. O jogo com o ${opponent} era para ganhar. Para a semana há mais. #NuncaCaminhasSo`,
  },
  {
    hours: 4,
    text: ({ turn, scorer, opponent }) =>
      scorer &&
      inTurn(
        turn,
        `Uma estátua para o ${scorer} depois do golo ao ${opponent}. #ForcaQuelmar`,
        `${scorer}, jantas em minha casa quando quiseres. #ForcaQuelmar`,
        `Quem disse que o ${scorer} estava em baixo de forma que se acuse. #Quelmar`,
      ),
    fits: scenes.triumph,
  },
  {
    hours: 2.5,
    text: ({ name, result, isWon }) =>
      `${name}, ${result}. ${isWon ? 'Rouco, molhado e feliz' : 'Rouco, molhado e cá estarei outra vez'}. #NuncaCaminhasSo #Quelmar`,
    fits: scenes.crowd,
  },
  {
    hours: 1.6,
    text: ({ turn, scorer, opponent }) =>
      scorer &&
      inTurn(
        turn,
        `Vejam outra vez o lance do ${scorer} contra o ${opponent}: recebe de costas, roda, e quando o defesa dá por isso já a bola está lá dentro. Isto ensina-se? #ForcaQuelmar`,
        `Contei os passes antes do golo do ${scorer}: dezassete. Dezassete! E o ${opponent} a correr atrás da bola de um lado para o outro do campo. #Quelmar`,
        `Do meu lugar não se via nada, mas pelo barulho percebi: ${scorer}. #DaFozParaOMundo`,
      ),
    fits: scenes.goal,
  },
  {
    hours: -0.5,
    text: ({ turn, isHome, opponent }) =>
      isHome
        ? inTurn(
            turn,
            `Lugar 27, fila H, há trinta anos. Venha de lá o ${opponent}. #Quelmar`,
            `Casa quase cheia para o ${opponent} e ainda falta meia hora. #DiaDeJogo`,
          )
        : `Sector visitante cheio no campo do ${opponent}. Ouvem-nos aí? #Quelmar`,
    fits: scenes.stadium,
  },
  {
    hours: -3,
    text: ({ isHome, opponent }) =>
      !isHome && `Autocarro a sair do largo do farol. Próxima paragem: três pontos ao ${opponent}. #DiaDeJogo`,
    fits: scenes.awayTrip,
  },
  {
    hours: -8,
    text: ({ turn, opponent }) =>
      inTurn(
        turn,
        `Prognóstico para o jogo com o ${opponent}? Digo dois a zero. #DiaDeJogo`,
        `Acordei às seis. Não é insónia, é ${opponent}. #DiaDeJogo`,
        `Bifanas, cachecol e ${opponent}. Não preciso de mais nada hoje. #DiaDeJogo`,
      ),
  },
  {
    hours: -30,
    text: ({ turn, isHome, opponent }) =>
      isHome &&
      inTurn(
        turn,
        `A minha filha vai ver o ${opponent} comigo e já dorme com o cachecol. #NuncaCaminhasSo`,
        `Alguém vende dois lugares juntos na Nascente para o ${opponent}? #Quelmar`,
        `Camisola de 1998 lavada e passada para receber o ${opponent}. #NuncaCaminhasSo`,
      ),
    fits: scenes.lineUp,
  },
  {
    hours: -50,
    text: ({ turn, opponent }) =>
      turn % 2 === 0 && `Antevisão do jogo com o ${opponent}, em direto do café do Hélder. #Quelmar`,
    fits: scenes.press,
    isVideo: true,
  },
]

function seenByFans(match: Match, turn: number): Game {
  const game = gameOf(match, turn)
  const { opponent, isHome, ours, theirs } = game
  const ownGoals = goals[match.id] ?? []
  return {
    turn,
    opponent,
    isHome,
    name: nameOf(game),
    result: match.score?.join('–') ?? '',
    scorer: ownGoals[turn % ownGoals.length]?.[0] ?? '',
    isWon: ours > theirs,
  }
}

const hashtagsIn = (text: string) => [...text.matchAll(/#([\p{L}\p{N}_]+)/gu)].map(([, hashtag = '']) => hashtag)

function write(match: Match, turn: number, draft: Draft, account: Account, isSourceOfficial: boolean): SocialPost[] {
  const textContent = draft.text(seenByFans(match, turn))
  const on = new Date(match.kickOff.getTime() + draft.hours * 3_600_000)
  if (!textContent || on > new Date()) return []
  const post = blank(SocialPost, {
    profilePicture: account.picture,
    socialSourceId: account.network,
    socialSourceName: networks[account.network],
    socialFeedName: account.name,
    socialFeedAlias: account.alias,
    language: 'pt-PT',
    contentType: draft.isVideo ? 'VIDEO' : 'POST',
    textContent,
    mediaContent: draft.fits ? pictureFor(draft.fits, on) : '',
    dateCreated: on,
    dateUpdated: on,
    hashtags: hashtagsIn(textContent).join(';'),
    isSourceOfficial,
  })
  return [post]
}

const written = matches
  .flatMap((match, turn) => [
    ...official.flatMap(draft =>
      write(
        match,
        turn,
        draft,
        { network: draft.network, name: 'QM Quelmar', alias: 'quelmar', picture: quelmar.crest },
        true,
      ),
    ),
    ...fans.flatMap((draft, index) => {
      const account = supporters[(index + turn * 2) % supporters.length]
      return account ? write(match, turn, draft, account, false) : []
    }),
  ])
  .sort((one, other) => other.dateCreated.getTime() - one.dateCreated.getTime())

/** As many posts as a phone shows at once, and those around them. */
const inView = 6

const isVideo = ({ contentType }: SocialPost) => contentType === 'VIDEO'

/** Whoever would post a picture that is in view already posts none. A video always has its own. */
function withoutRepeats(posts: readonly SocialPost[]): SocialPost[] {
  const last: string[] = []
  return posts.map((post, index) => {
    const next = posts.slice(index + 1, index + 1 + inView).filter(isVideo)
    const inSight = [...last.slice(-inView), ...next.map(video => video.mediaContent)]
    const mediaContent = !isVideo(post) && inSight.includes(post.mediaContent) ? '' : post.mediaContent
    last.push(mediaContent)
    return { ...post, mediaContent }
  })
}

/** Newest first; a post has the same number for as long as it is there. */
export const posts: readonly SocialPost[] = [true, false]
  .flatMap(isOfficial => withoutRepeats(written.filter(({ isSourceOfficial }) => isSourceOfficial === isOfficial)))
  .sort((one, other) => other.dateCreated.getTime() - one.dateCreated.getTime())
  .map((post, index, { length }) => ({ ...post, id: 7000 + length - index, link: `/posts/${7000 + length - index}` }))

answer(ApiV_versionSocialhubPostsGet, ({ isSourceOfficial, hashtag, count, page }) => {
  const found = posts.filter(
    post =>
      String(post.isSourceOfficial) === isSourceOfficial.toLowerCase() &&
      (hashtag === '' || post.hashtags.split(';').includes(hashtag)),
  )
  return { Response: found.slice(page * count, (page + 1) * count) }
})

const mostPopular = 6

answer(ApiV_versionContentPopularhashtagsGet, () => {
  const counts = new Map<string, number>()
  for (const hashtag of posts.filter(post => !post.isSourceOfficial).flatMap(post => post.hashtags.split(';'))) {
    counts.set(hashtag, (counts.get(hashtag) ?? 0) + 1)
  }
  const ordered = [...counts].sort(([, one], [, other]) => other - one)
  return { Response: ordered.slice(0, mostPopular).map(([hashtag]) => hashtag) }
})

/** The page of a post on its network. */
const pageOf = ({ socialSourceName, socialFeedName, textContent, mediaContent }: SocialPost) => `<!doctype html>
<html lang="pt">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${socialSourceName}</title>
<style>body { margin: 24px 20px; font: 1rem/1.5 system-ui, sans-serif } img { width: 100% }</style>
<p><b>${socialFeedName}</b> · ${socialSourceName}</p>
<p>${textContent}</p>
${mediaContent && `<img src="${mediaContent}" alt="">`}`

page('/posts/', request => {
  const name = new URL(request.url).pathname.replace('/posts/', '')
  const found = posts.find(({ id }) => String(id) === name)
  if (!found) return new Response(null, { status: 404 })
  return webPage(pageOf(found), {
    'Content-Security-Policy': "default-src 'none'; img-src 'self'; style-src 'unsafe-inline'; frame-ancestors 'self'",
  })
})
