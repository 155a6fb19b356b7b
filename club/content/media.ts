/** The club's photo galleries and short videos of the last year. */
import { isDeepStrictEqual } from 'node:util'
import { ApiV_versionContentMediagalleriesByIdGet, Sync_MediaGalleries, Sync_Tags } from '../../src/content/endpoints'
import { MEDIA, type MEDIARec } from '../../src/core_service/tables'
import { blank } from '../../src/runtime/record'
import { MediaItem } from '../../src/structures/content'
import { inLanguage, type Titles } from '../common/in_language'
import { captionOf, type Photo, pictureFor, pictureOf } from '../common/pictures'
import { answer } from '../server/answers'
import { serveFiles } from '../server/kept_files'
import { pageOf } from './news'

/** The tags by which the app lists galleries and videos, in this order: in Portuguese, English and Spanish. */
const tags = {
  futebol: ['Futebol', 'Football', 'Fútbol'],
  feminino: ['Futebol feminino', 'Women’s football', 'Fútbol femenino'],
  formacao: ['Formação', 'Academy', 'Cantera'],
  adeptos: ['Adeptos', 'Fans', 'Afición'],
  clube: ['Clube', 'Club', 'Club'],
} as const

type Tag = keyof typeof tags

interface Item {
  /** How many days ago it was published. */
  readonly days: number
  readonly tag: Tag
  readonly name: Titles | string
  readonly title: Titles
  readonly text: string
  /** The match it was taken at. */
  readonly match?: string
}

interface Video extends Item {
  /** The file of ours, or the address at another service. */
  readonly video: string
}

interface Gallery extends Item {
  readonly photos: readonly Photo[]
}

const videos: readonly Video[] = [
  {
    days: 1,
    tag: 'futebol',
    name: ['O rondo da manhã', 'The morning rondo', 'El rondo de la mañana'],
    title: [
      'Seis por fora, dois atrás da bola',
      'Six outside, two chasing the ball',
      'Seis por fuera, dos detrás del balón',
    ],
    text: 'O aquecimento preferido do plantel. Quem perde a bola vai ao meio, e desta vez foi quase sempre o Rui Penedo.',
    video: 'training',
  },
  {
    days: 6,
    tag: 'futebol',
    name: ['O golo de Tomé Varela', 'Tomé Varela’s goal', 'El gol de Tomé Varela'],
    title: [
      'O segundo golo ao Castro Luzim, no quadro do mister',
      'The second against Castro Luzim, on the coach’s board',
      'El segundo gol al Castro Luzim, en la pizarra del míster',
    ],
    text: 'Saída curta, abertura de Danilo Fontinha na esquerda e Tomé Varela ao primeiro poste. <b>Quatro toques, seis segundos.</b>',
    match: 'sr:match:4114',
    video: 'goal',
  },
  {
    days: 24,
    tag: 'clube',
    name: ['Luzes novas no estádio', 'New lights at the stadium', 'Luces nuevas en el estadio'],
    title: [
      'A primeira noite com a iluminação nova',
      'The first night under the new floodlights',
      'La primera noche con la iluminación nueva',
    ],
    text: 'Gastam menos 60 % e acendem-se num instante. Vê-as já no <a href="/pt-PT/loja/bilhetes/jogos">próximo jogo em casa</a>.',
    video: 'floodlights',
  },
  {
    days: 51,
    tag: 'adeptos',
    name: ['Vento na foz', 'Wind off the sea', 'Viento en la ría'],
    title: [
      'A bandeirola que nunca está quieta',
      'The corner flag that never keeps still',
      'El banderín que nunca está quieto',
    ],
    text: 'Do lado do farol sopra quase sempre. Quem marca os cantos sabe: a bola volta para trás.',
    video: 'corner-flag',
  },
  {
    days: 82,
    tag: 'futebol',
    name: ['Resumo: Oliqueira 1–3 Quelmar', 'Highlights: Oliqueira 1–3 Quelmar', 'Resumen: Oliqueira 1–3 Quelmar'],
    title: [
      'O resumo do jogo com o Oliqueira',
      'Highlights of the match at Oliqueira',
      'El resumen del partido con el Oliqueira',
    ],
    text: 'Três golos fora de casa, vistos de todos os ângulos.',
    video: 'https://videos.desportotv.example/quelmar/oliqueira-quelmar',
  },
]

const galleries: readonly Gallery[] = [
  {
    days: 2,
    tag: 'formacao',
    name: [
      'Sub-15 no torneio da serra',
      'Under-15s at the mountain tournament',
      'Los sub-15 en el torneo de la sierra',
    ],
    title: [
      'Os sub-15 trouxeram a taça da serra',
      'The under-15s brought the mountain cup home',
      'Los sub-15 se traen la copa de la sierra',
    ],
    text: 'Quatro jogos, quatro vitórias e uma viagem de autocarro que ninguém vai esquecer.',
    photos: [
      'cup-and-confetti',
      'corner-flag-in-the-wind',
      'small-boots-in-a-row',
      'training-in-the-morning-fog',
      'ball-on-wet-grass',
      'board-and-crowd-with-scarves',
    ],
  },
  {
    days: 4,
    tag: 'feminino',
    name: [
      'Treino aberto da equipa feminina',
      'The women’s team train in public',
      'Entrenamiento abierto del equipo femenino',
    ],
    title: [
      'Matilde Ramires e companhia de portas abertas',
      'Matilde Ramires and company open their doors',
      'Matilde Ramires y compañía, a puertas abiertas',
    ],
    text: 'Trezentos adeptos viram o treino de quarta-feira. O próximo é no último sábado do mês.',
    photos: [
      'training-in-the-morning-fog',
      'small-boots-in-a-row',
      'boots-on-the-bench',
      'gloves-by-the-post',
      'penalty-spot-from-above',
      'corner-flag-in-the-wind',
    ],
  },
  {
    days: 6,
    tag: 'futebol',
    name: 'Quelmar – Castro Luzim',
    title: [
      'As fotografias da vitória sobre o Castro Luzim',
      'The win over Castro Luzim in pictures',
      'La victoria sobre el Castro Luzim en imágenes',
    ],
    text: 'Noite cheia na foz: golos de Rui Penedo e de Tomé Varela, e a Bancada Nascente de pé até ao fim.',
    match: 'sr:match:4114',
    photos: [
      'stadium-by-night-from-the-rail',
      'board-and-crowd-with-scarves',
      'ball-on-wet-grass',
      'corner-flag-in-the-wind',
      'ball-in-the-net',
      'floodlight-mast-in-the-mist',
      'scarf-on-an-empty-seat',
      'microphones-on-the-press-table',
    ],
  },
  {
    days: 13,
    tag: 'adeptos',
    name: ['Da foz até ao Portazul', 'All the way to Portazul', 'De la ría hasta Portazul'],
    title: ['Nove autocarros, uma só voz', 'Nine buses, one voice', 'Nueve autobuses, una sola voz'],
    text: 'As fotografias da viagem ao campo do Portazul, enviadas pelos núcleos do clube.',
    photos: [
      'ticket-and-coffee',
      'harbour-and-lighthouse-at-dusk',
      'scarf-on-an-empty-seat',
      'board-and-crowd-with-scarves',
      'rows-of-seats',
      'empty-stand-at-dusk',
    ],
  },
  {
    days: 17,
    tag: 'clube',
    name: ['Camisola principal', 'Home shirt', 'Primera camiseta'],
    title: [
      'A camisola nova, ponto por ponto',
      'The new shirt, stitch by stitch',
      'La camiseta nueva, puntada a puntada',
    ],
    text: 'A gola amarela lembra o feixe do farol. Já está na <a href="/pt-PT/loja/produtos">loja do clube</a>.',
    photos: [
      'red-shirt-on-a-hook',
      'red-shirt-back-for-a-number',
      'scarf-on-an-empty-seat',
      'boots-on-the-bench',
      'tunnel-to-the-pitch',
    ],
  },
  {
    days: 20,
    tag: 'futebol',
    name: 'Atlético da Serra – Quelmar',
    title: ['Um ponto ganho na serra', 'A point won in the mountains', 'Un punto ganado en la sierra'],
    text: 'Chuva, vento e um empate a um golo. As imagens do jogo da 12.ª jornada.',
    match: 'sr:match:4112',
    photos: [
      'floodlight-mast-in-the-mist',
      'ball-on-wet-grass',
      'boots-on-the-bench',
      'ball-in-the-net',
      'corner-flag-in-the-wind',
      'penalty-spot-from-above',
      'rows-of-seats',
    ],
  },
  {
    days: 30,
    tag: 'clube',
    name: ['Assembleia geral', 'General assembly', 'Asamblea general'],
    title: ['Casa cheia na assembleia geral', 'Full house at the general assembly', 'Lleno en la asamblea general'],
    text: 'Os sócios aprovaram as contas e o plano para a nova academia.',
    photos: [
      'microphones-on-the-press-table',
      'rows-of-seats',
      'harbour-and-lighthouse-at-dusk',
      'old-leather-ball-in-the-museum',
    ],
  },
  {
    days: 37,
    tag: 'formacao',
    name: ['Captações na academia', 'Trials at the academy', 'Pruebas en la cantera'],
    title: ['Duzentos miúdos e um sonho', 'Two hundred kids and a dream', 'Doscientos niños y un sueño'],
    text: 'As captações da época juntaram crianças de onze concelhos no campo 2 da academia.',
    photos: [
      'small-boots-in-a-row',
      'training-in-the-morning-fog',
      'corner-flag-in-the-wind',
      'boots-on-the-bench',
      'red-shirt-on-a-hook',
      'ball-on-wet-grass',
    ],
  },
  {
    days: 44,
    tag: 'feminino',
    name: ['Quelmar – Cerzeda, feminino', 'Quelmar – Cerzeda, women', 'Quelmar – Cerzeda, femenino'],
    title: ['Goleada na estreia em casa', 'A big win on the home debut', 'Goleada en el estreno en casa'],
    text: 'Cinco golos, três deles de Matilde Ramires, perante 2140 adeptos.',
    photos: [
      'ball-on-wet-grass',
      'corner-flag-in-the-wind',
      'ball-in-the-net',
      'board-and-crowd-with-scarves',
      'gloves-by-the-post',
      'boots-on-the-bench',
      'empty-stand-at-dusk',
    ],
  },
  {
    days: 48,
    tag: 'futebol',
    name: 'Quelmar – Vilanova',
    title: ['O dérbi da costa em imagens', 'The coast derby in pictures', 'El derbi de la costa en imágenes'],
    text: 'Duarte Selas decidiu aos 88 minutos. Revê a noite inteira.',
    match: 'sr:match:4108',
    photos: [
      'board-and-crowd-with-scarves',
      'stadium-by-night-from-the-rail',
      'ball-in-the-net',
      'penalty-spot-from-above',
      'corner-flag-in-the-wind',
      'ball-on-wet-grass',
      'scarf-on-an-empty-seat',
      'floodlight-mast-in-the-mist',
      'microphones-on-the-press-table',
    ],
  },
  {
    days: 66,
    tag: 'clube',
    name: ['O museu por dentro', 'Inside the museum', 'El museo por dentro'],
    title: ['A sala nova do museu', 'The museum’s new room', 'La sala nueva del museo'],
    text: 'A bola de 1912, a primeira rede e a taça de 1978 têm agora uma sala só para elas.',
    photos: [
      'old-leather-ball-in-the-museum',
      'cup-and-confetti',
      'red-shirt-on-a-hook',
      'boots-on-the-bench',
      'turnstile',
    ],
  },
  {
    days: 79,
    tag: 'adeptos',
    name: ['Dia do sócio', 'Members’ day', 'Día del socio'],
    title: ['Um domingo no relvado', 'A Sunday on the pitch', 'Un domingo en el césped'],
    text: 'Famílias inteiras pisaram o relvado e bateram um penálti ao nosso guarda-redes.',
    photos: [
      'corner-flag-in-the-wind',
      'ball-in-the-net',
      'rows-of-seats',
      'boots-on-the-bench',
      'empty-stand-at-dusk',
      'cup-and-confetti',
    ],
  },
  {
    days: 83,
    tag: 'futebol',
    name: 'Oliqueira – Quelmar',
    title: ['Três golos fora de casa', 'Three goals away from home', 'Tres goles fuera de casa'],
    text: 'As fotografias da melhor exibição da época longe da foz.',
    match: 'sr:match:4103',
    photos: [
      'ball-in-the-net',
      'scarf-on-an-empty-seat',
      'ball-on-wet-grass',
      'corner-flag-in-the-wind',
      'gloves-by-the-post',
    ],
  },
  {
    days: 101,
    tag: 'futebol',
    name: ['Apresentação do plantel', 'Meet the squad', 'Presentación de la plantilla'],
    title: ['Estes são os nossos', 'These are our players', 'Estos son los nuestros'],
    text: 'Vinte e cinco jogadores, quatro caras novas e um estádio à espera.',
    photos: [
      'tunnel-to-the-pitch',
      'red-shirt-on-a-hook',
      'red-shirt-back-for-a-number',
      'boots-on-the-bench',
      'gloves-by-the-post',
      'microphones-on-the-press-table',
      'board-and-crowd-with-scarves',
    ],
  },
  {
    days: 118,
    tag: 'futebol',
    name: ['Estágio de pré-época', 'Pre-season camp', 'Concentración de pretemporada'],
    title: ['Dez dias a subir à serra', 'Ten days up the mountain', 'Diez días subiendo a la sierra'],
    text: 'Dois treinos por dia e sesta obrigatória. O álbum do estágio.',
    photos: [
      'training-in-the-morning-fog',
      'harbour-and-lighthouse-at-dusk',
      'boots-on-the-bench',
      'small-boots-in-a-row',
      'gloves-by-the-post',
      'penalty-spot-from-above',
    ],
  },
  {
    days: 140,
    tag: 'clube',
    name: ['Relvado novo', 'New turf', 'Césped nuevo'],
    title: [
      'Como se faz um relvado em nove dias',
      'How to lay a pitch in nine days',
      'Cómo se hace un césped en nueve días',
    ],
    text: 'Da areia à última risca, visto da cobertura da Bancada Poente.',
    photos: [
      'penalty-spot-from-above',
      'empty-stand-at-dusk',
      'corner-flag-in-the-wind',
      'ball-on-wet-grass',
      'floodlight-mast-in-the-mist',
    ],
  },
  {
    days: 163,
    tag: 'adeptos',
    name: ['Arraial do clube', 'The club’s street party', 'La verbena del club'],
    title: ['Sardinhas, bailarico e penáltis', 'Sardines, dancing and penalties', 'Sardinas, baile y penaltis'],
    text: 'O arraial encheu o largo do farol até de madrugada.',
    photos: [
      'harbour-and-lighthouse-at-dusk',
      'board-and-crowd-with-scarves',
      'ticket-and-coffee',
      'rows-of-seats',
      'ball-in-the-net',
    ],
  },
  {
    days: 190,
    tag: 'futebol',
    name: ['Último jogo da época', 'Last match of the season', 'Último partido de la temporada'],
    title: ['Até já, foz', 'See you soon', 'Hasta pronto'],
    text: 'A volta de honra, os abraços e a despedida do capitão Anselmo Brito.',
    photos: [
      'scarf-on-an-empty-seat',
      'red-shirt-on-a-hook',
      'cup-and-confetti',
      'stadium-by-night-from-the-rail',
      'board-and-crowd-with-scarves',
      'microphones-on-the-press-table',
    ],
  },
  {
    days: 214,
    tag: 'formacao',
    name: ['Juniores campeões', 'Junior champions', 'Juveniles campeones'],
    title: [
      'Os juniores são campeões regionais',
      'The juniors are regional champions',
      'Los juveniles son campeones regionales',
    ],
    text: 'Golo no último minuto e invasão pacífica do campo 1.',
    photos: [
      'cup-and-confetti',
      'board-and-crowd-with-scarves',
      'small-boots-in-a-row',
      'boots-on-the-bench',
      'corner-flag-in-the-wind',
      'ball-on-wet-grass',
    ],
  },
  {
    days: 239,
    tag: 'feminino',
    name: ['A primeira época', 'The first season', 'La primera temporada'],
    title: [
      'Um ano de futebol feminino na foz',
      'A year of women’s football at Quelmar',
      'Un año de fútbol femenino en Quelmar',
    ],
    text: 'Do primeiro treino ao terceiro lugar: a história contada em sete fotografias.',
    photos: [
      'small-boots-in-a-row',
      'training-in-the-morning-fog',
      'red-shirt-on-a-hook',
      'boots-on-the-bench',
      'penalty-spot-from-above',
      'ball-in-the-net',
      'board-and-crowd-with-scarves',
    ],
  },
  {
    days: 268,
    tag: 'clube',
    name: ['Aniversário do clube', 'The club’s birthday', 'Aniversario del club'],
    title: ['Parabéns, Quelmar', 'Happy birthday, Quelmar', 'Felicidades, Quelmar'],
    text: 'Bolo, banda filarmónica e 380 emblemas entregues a sócios com 25 e 50 anos de casa.',
    photos: [
      'old-leather-ball-in-the-museum',
      'cup-and-confetti',
      'microphones-on-the-press-table',
      'harbour-and-lighthouse-at-dusk',
      'board-and-crowd-with-scarves',
    ],
  },
  {
    days: 301,
    tag: 'adeptos',
    name: ['Jogo no hospital', 'A match at the hospital', 'Partido en el hospital'],
    title: ['A visita à pediatria', 'A visit to the children’s ward', 'La visita a pediatría'],
    text: 'Os capitães levaram camisolas e perderam ao matraquilho.',
    photos: ['red-shirt-on-a-hook', 'small-boots-in-a-row', 'red-shirt-back-for-a-number', 'boots-on-the-bench'],
  },
  {
    days: 338,
    tag: 'futebol',
    name: ['Taça: Quelmar – Portazul', 'Cup: Quelmar – Portazul', 'Copa: Quelmar – Portazul'],
    title: ['Até aos penáltis', 'All the way to penalties', 'Hasta los penaltis'],
    text: 'Cento e vinte minutos e onze penáltis. As imagens da noite mais longa do ano.',
    photos: [
      'penalty-spot-from-above',
      'ball-in-the-net',
      'gloves-by-the-post',
      'stadium-by-night-from-the-rail',
      'board-and-crowd-with-scarves',
      'floodlight-mast-in-the-mist',
      'cup-and-confetti',
    ],
  },
]

const midnight = new Date().setHours(0, 0, 0, 0)
const publishedOn = (days: number, hour: number) => new Date(midnight - days * 86_400_000 + hour * 3_600_000)

const isOurs = (video: string) => !video.startsWith('https:')

/** Counted from the oldest, so that an item keeps its number when a newer one is added. */
const idOf = (kind: string, list: readonly Item[], index: number) => `${kind}-${list.length - index}`

const rowOf = (
  language: string,
  item: Item,
  more: Pick<MEDIARec, 'Id' | 'TypeMedia' | 'MediaThumbnailUrl'> & Partial<MEDIARec>,
) =>
  blank(MEDIA, {
    ShortTitle: inLanguage(item.name, language),
    Title: inLanguage(item.title, language),
    Text: `<p>${item.text}</p>`,
    TagId: item.tag,
    GameId: item.match ?? '',
    MediaItemUrl: `https://quelmar.example/media/${more.Id}`,
    ...more,
  })

/** The covers of the galleries: none is like those beside it, nor like what else was published in those days. */
const covers: string[] = []
for (const { photos, days } of galleries) {
  const fits = photos.filter(photo => !covers.slice(-5).includes(pictureOf(photo)))
  covers.push(pictureFor(fits, publishedOn(days, 10)))
}

/** The addresses of a gallery's photos; it begins with its cover. */
const photosById = new Map(
  galleries.map(({ photos }, index) => {
    const addresses = [covers[index] ?? '', ...photos.map(pictureOf)]
    return [idOf('galeria', galleries, index), [...new Set(addresses)]]
  }),
)

/** All galleries and videos. */
export const mediaIn = (language: string): MEDIARec[] => [
  ...galleries.map((gallery, index) => {
    const Id = idOf('galeria', galleries, index)
    const cover = covers[index] ?? ''
    const LastUpdatedOn = publishedOn(gallery.days, 10)
    return rowOf(language, gallery, {
      Id,
      TypeMedia: 'Gallery',
      MediaUrl: cover,
      MediaThumbnailUrl: cover,
      LastUpdatedOn,
    })
  }),
  ...videos.map((video, index) => {
    const Id = idOf('video', videos, index)
    const files = isOurs(video.video)
      ? { MediaUrl: `/videos/${video.video}.webm`, MediaThumbnailUrl: `/videos/${video.video}.webp` }
      : { MediaUrl: video.video, MediaThumbnailUrl: pictureOf('stadium-by-night-from-the-rail') }
    return rowOf(language, video, { Id, TypeMedia: 'Video', ...files, LastUpdatedOn: publishedOn(video.days, 18) })
  }),
]

/** The app keeps two tags of its own before these. */
const firstOrder = 2

answer(Sync_Tags, ({ language, TagsExternal }) => {
  const Tags = Object.entries(tags).map(([Id, names], index) => ({
    Id,
    Value: inLanguage(names, language),
    Order: firstOrder + index,
  }))
  const held = TagsExternal.filter(tag => tag.Order >= firstOrder).sort((one, other) => one.Order - other.Order)
  return { IsSucess: true, NoDiff: isDeepStrictEqual(held, Tags), Tags }
})

answer(Sync_MediaGalleries, ({ GameId, Tag, language, ...page }) => {
  const found = mediaIn(language).filter(
    row => (GameId === '' || row.GameId === GameId) && (Tag === '' || row.TagId === Tag),
  )
  const Media = pageOf(found, page)
  return { IsSucess: true, NoDiff: Media.length === 0, Media }
})

answer(ApiV_versionContentMediagalleriesByIdGet, ({ id, language }) => ({
  Response: (photosById.get(id) ?? []).map((address, index) =>
    blank(MediaItem, {
      id: `${id}-${index + 1}`,
      parentId: id,
      title: inLanguage(captionOf(address), language),
      mediaUrl: address,
      mediaThumbnailUrl: address,
      mediaContentType: 'Image',
      OrderNumber: index,
    }),
  ),
}))

/** The videos, in two formats, and a picture from each. */
serveFiles(
  '/videos/',
  import.meta.glob<string>('./videos/*.{webm,mp4,webp}', { query: '?inline', import: 'default', eager: true }),
)
