/** What the club and its supporters post on the social networks. */
import {
  ApiV_versionContentPopularhashtagsGet,
  ApiV_versionSocialhubPostsGet,
  SocialPost,
} from '../src/content/endpoints'
import { blank } from '../src/runtime/record'
import { answer } from './answers'
import { page } from './pages'
import { pictureOf, type Scene } from './pictures'

interface Match {
  readonly days: number
  readonly opponent: string
  readonly score: string
  readonly isHome: boolean
  readonly scorer: string
}

/** The matches that people wrote about. */
const matches: readonly Match[] = (
  [
    [1, 'Vilarém', '2–1', true, 'Tomé Varela'],
    [8, 'Cerzeda', '0–2', false, 'Duarte Selas'],
    [14, 'Portazul', '1–2', false, 'Tomé Varela'],
    [22, 'Atlético da Serra', '1–1', false, 'Ivo Lameira'],
    [29, 'Marinhas', '3–0', true, 'Duarte Selas'],
    [36, 'Académico de Torrel', '1–0', true, 'Rui Penedo'],
    [45, 'Baleal', '2–2', false, 'Ivo Lameira'],
    [52, 'Vilanova', '1–0', true, 'Duarte Selas'],
    [59, 'Moinhos', '0–1', false, 'Tomé Varela'],
    [66, 'União de Arcos', '4–1', true, 'Tomé Varela'],
    [73, 'Desportivo do Cabo', '1–0', true, 'Simão Resende'],
    [80, 'Lagoa Nova', '1–2', false, 'Rui Penedo'],
    [87, 'Oliqueira', '1–3', false, 'Ivo Lameira'],
    [94, 'Sanfins', '2–0', true, 'Duarte Selas'],
  ] as const
).map(([days, opponent, score, isHome, scorer]) => ({ days, opponent, score, isHome, scorer }))

interface Account {
  readonly network: 1 | 2 | 3 | 4
  readonly name: string
  readonly alias: string
}

interface Draft {
  /** Hours from the kick-off; before it if negative. */
  readonly hours: number
  readonly text: (match: Match) => string
  readonly photo?: Scene
  readonly isVideo?: boolean
}

interface OfficialDraft extends Draft {
  readonly network: Account['network']
}

const networks = { 1: 'Facebook', 2: 'Instagram', 3: 'Twitter', 4: 'YoutubeVideos' } as const

const game = ({ isHome, opponent }: Match) => (isHome ? `Quelmar – ${opponent}` : `${opponent} – Quelmar`)

const official: readonly OfficialDraft[] = [
  {
    hours: 22,
    network: 4,
    text: match => `Resumo do ${game(match)}. Todos os lances da noite em três minutos. #Quelmar`,
    photo: 'stadium',
    isVideo: true,
  },
  {
    hours: 2,
    network: 2,
    text: match => `Final do jogo: ${game(match)}, ${match.score}. Obrigado a quem esteve connosco. #DaFozParaOMundo`,
    photo: 'crowd',
  },
  { hours: 1, network: 3, text: ({ scorer }) => `GOLO! Marca ${scorer}! #Quelmar #ForcaQuelmar` },
  {
    hours: -1,
    network: 1,
    text: match =>
      `Já há onze inicial para o ${game(match)}. ${match.scorer} joga de início e Anselmo Brito é o capitão. O banco está em https://quelmar.example/jogos #ForcaQuelmar`,
    photo: 'player',
  },
  {
    hours: -26,
    network: 2,
    text: ({ isHome, opponent }) =>
      isHome
        ? `Amanhã a casa é nossa. Portas abertas às 19h30 para receber o ${opponent}. #Quelmar`
        : `Amanhã jogamos no campo do ${opponent}. Último treino feito, mala pronta. #Quelmar`,
    photo: 'training',
  },
]

const supporters: readonly Account[] = [
  { network: 3, name: 'Marta Couceiro', alias: 'martacouceiro' },
  { network: 2, name: 'Farol Ultra', alias: 'farol.ultra' },
  { network: 1, name: 'Núcleo de Quelmar em Lausana', alias: '' },
  { network: 3, name: 'Zé da Bancada', alias: 'zedabancada' },
  { network: 2, name: 'Leonor Paixão', alias: 'leonor.paixao' },
  { network: 1, name: 'Artur Salgueiro', alias: '' },
  { network: 4, name: 'Foz TV dos Adeptos', alias: 'foztvadeptos' },
  { network: 3, name: 'Dados do Quelmar', alias: 'dadosquelmar' },
  { network: 2, name: 'Casa do Quelmar no Porto', alias: 'casaquelmarporto' },
]

const fans: readonly Draft[] = [
  {
    hours: 20,
    text: ({ opponent }) => `Dormi três horas e ainda estou a sorrir. Que noite contra o ${opponent}. #DaFozParaOMundo`,
  },
  { hours: 4, text: ({ scorer }) => `Alguém que faça uma estátua ao ${scorer}. #ForcaQuelmar`, photo: 'trophy' },
  {
    hours: 2.5,
    text: match => `${game(match)}, ${match.score}. Rouco, molhado e feliz. #NuncaCaminhasSo #Quelmar`,
    photo: 'crowd',
  },
  {
    hours: 1.6,
    text: ({ scorer, opponent }) =>
      `Vejam outra vez o lance do ${scorer} contra o ${opponent}: recebe de costas, roda, e quando o defesa dá por isso já a bola está lá dentro. Isto ensina-se? #ForcaQuelmar`,
    photo: 'net',
  },
  {
    hours: -0.5,
    text: ({ isHome }) =>
      isHome ? 'Lugar 27, fila H. Há trinta anos que é meu. #Quelmar' : 'Setor visitante cheio. Ouvem-nos aí? #Quelmar',
    photo: 'stadium',
  },
  {
    hours: -3,
    text: ({ opponent }) =>
      `Autocarro a sair do largo do farol. Próxima paragem: três pontos ao ${opponent}. #DiaDeJogo`,
    photo: 'city',
  },
  { hours: -8, text: ({ opponent }) => `Prognóstico para o jogo com o ${opponent}? Digo 2–0. #DiaDeJogo` },
  {
    hours: -30,
    text: () => 'A minha filha vai pela primeira vez ao estádio. Já dorme com o cachecol. #NuncaCaminhasSo',
    photo: 'shirt',
  },
  {
    hours: -50,
    text: ({ opponent }) => `Antevisão do jogo com o ${opponent}, em direto do café do Hélder. #Quelmar`,
    photo: 'microphones',
    isVideo: true,
  },
]

const midnight = new Date().setHours(0, 0, 0, 0)
const kickOff = ({ days }: Match) => midnight - days * 86_400_000 + 20 * 3_600_000

const hashtagsIn = (text: string) => [...text.matchAll(/#(\w+)/g)].map(([, hashtag = '']) => hashtag)

function post(match: Match, draft: Draft, account: Account, number: number, isSourceOfficial: boolean): SocialPost {
  const text = draft.text(match)
  const on = new Date(kickOff(match) + draft.hours * 3_600_000)
  const source = networks[account.network]
  return blank(SocialPost, {
    profilePicture: isSourceOfficial ? '/posts/quelmar.svg' : pictureOf('player', supporters.indexOf(account)),
    socialSourceId: account.network,
    socialSourceName: source,
    socialFeedName: account.name,
    socialFeedAlias: account.alias,
    language: 'pt-PT',
    contentType: draft.isVideo ? 'VIDEO' : 'POST',
    textContent: text,
    mediaContent: draft.photo ? pictureOf(draft.photo, 1000 + number) : '',
    dateCreated: on,
    dateUpdated: on,
    hashtags: hashtagsIn(text).join(';'),
    isSourceOfficial,
  })
}

const written = matches.flatMap((match, round) => [
  ...official.map((draft, index) =>
    post(match, draft, { network: draft.network, name: 'Quelmar', alias: 'quelmar' }, round * 10 + index, true),
  ),
  ...fans.flatMap((draft, index) => {
    const account = supporters[(index + round * 2) % supporters.length]
    return account ? [post(match, draft, account, 500 + round * 10 + index, false)] : []
  }),
])

/** Newest first; a post has the same number for as long as it is there. */
const posts: readonly SocialPost[] = written
  .filter(({ dateCreated }) => dateCreated < new Date())
  // Nobody posts the same text twice.
  .filter(({ textContent }, index, all) => all.findIndex(other => other.textContent === textContent) === index)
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

const crest = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-21 -16 100 100" width="100" height="100">
<path fill="#f4f4f4" d="M-21-16h100v100h-100z"/><path fill="#c30000" d="M0 0h58v34c0 17-12 28-29 34C12 62 0 51 0 34z"/>
<circle cx="29" cy="29" r="15" fill="none" stroke="#fff" stroke-width="10"/><path fill="#ddd01c" d="M29 29l27 13-10 16z"/></svg>`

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
  if (name === 'quelmar.svg') return new Response(crest, { headers: { 'Content-Type': 'image/svg+xml' } })
  const found = posts.find(({ id }) => String(id) === name)
  return new Response(found ? pageOf(found) : null, {
    status: found ? 200 : 404,
    headers: {
      'Content-Type': 'text/html; charset=utf-8',
      'Content-Security-Policy':
        "default-src 'none'; img-src 'self'; style-src 'unsafe-inline'; frame-ancestors 'self'",
    },
  })
})
