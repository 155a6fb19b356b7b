/**
 * The club's photographs, below "/pictures/".
 *
 *   pictureOf('turnstile')              // "/pictures/turnstile.webp"
 *   pictureFor(scenes.goal, kickOff)    // one that fits, and was not seen just before or after
 */
import { serveFiles } from '../server/kept_files'
import type { Titles } from './in_language'

/** What each shows. */
const photos = {
  'ball-in-the-net': ['A bola na rede', 'The ball in the net', 'El balón en la red'],
  'ball-on-wet-grass': ['A bola na relva molhada', 'The ball on wet grass', 'El balón en el césped mojado'],
  'basketball-on-the-court': ['Uma bola de basquetebol', 'A basketball', 'Un balón de baloncesto'],
  'board-and-crowd-with-scarves': [
    'A bancada cheia de cachecóis',
    'A stand full of scarves',
    'La grada llena de bufandas',
  ],
  'boots-on-the-bench': ['Botas no banco do balneário', 'Boots on the bench', 'Botas en el banco del vestuario'],
  'corner-flag-in-the-wind': ['A bandeirola de canto ao vento', 'The corner flag in the wind', 'El banderín al viento'],
  'cup-and-confetti': ['A taça entre papelinhos', 'The cup in falling confetti', 'La copa entre confeti'],
  'empty-stand-at-dusk': ['A bancada vazia ao fim do dia', 'The empty stand at dusk', 'La grada vacía al anochecer'],
  'floodlight-mast-in-the-mist': [
    'Uma torre de luz na neblina',
    'A floodlight in the mist',
    'Una torre de luz en la niebla',
  ],
  'gloves-by-the-post': ['Luvas junto ao poste', 'Gloves by the post', 'Guantes junto al poste'],
  'handball-at-the-goal-line': ['Uma bola de andebol', 'A handball', 'Un balón de balonmano'],
  'harbour-and-lighthouse-at-dusk': ['O porto e o farol', 'The harbour and the lighthouse', 'El puerto y el faro'],
  'microphones-on-the-press-table': ['Microfones à espera', 'Microphones waiting', 'Micrófonos a la espera'],
  'old-leather-ball-in-the-museum': [
    'Uma bola de couro no museu',
    'A leather ball in the museum',
    'Un balón de cuero en el museo',
  ],
  'penalty-spot-from-above': ['A marca de penálti', 'The penalty spot', 'El punto de penalti'],
  'red-shirt-back-for-a-number': ['As costas da camisola', 'The back of the shirt', 'La espalda de la camiseta'],
  'red-shirt-on-a-hook': ['A camisola no balneário', 'The shirt in the dressing room', 'La camiseta en el vestuario'],
  'roller-hockey-stick-and-ball': [
    'Um stick e uma bola de hóquei',
    'A roller-hockey stick and ball',
    'Un stick y una bola de hockey',
  ],
  'rows-of-seats': ['Cadeiras ao sol', 'Seats in the sun', 'Asientos al sol'],
  'scarf-on-an-empty-seat': ['Um cachecol numa cadeira', 'A scarf on a seat', 'Una bufanda en un asiento'],
  'small-boots-in-a-row': ['Botas de criança alinhadas', 'Children’s boots in a row', 'Botas de niño en fila'],
  'stadium-by-night-from-the-rail': [
    'O estádio cheio à noite',
    'The full stadium by night',
    'El estadio lleno de noche',
  ],
  'ticket-and-coffee': ['Um bilhete e um café', 'A ticket and a coffee', 'Una entrada y un café'],
  'training-in-the-morning-fog': ['O treino no nevoeiro', 'Training in the fog', 'El entrenamiento en la niebla'],
  'tunnel-to-the-pitch': ['O túnel para o relvado', 'The tunnel to the pitch', 'El túnel al césped'],
  turnstile: ['Um torniquete da porta', 'A turnstile at the gate', 'Un torno de la puerta'],
} as const satisfies Readonly<Record<string, Titles>>

export type Photo = keyof typeof photos

/** What fits stories of the same kind. */
export const scenes = {
  academy: [
    'small-boots-in-a-row',
    'training-in-the-morning-fog',
    'corner-flag-in-the-wind',
    'boots-on-the-bench',
    'penalty-spot-from-above',
  ],
  awayTrip: ['ticket-and-coffee', 'harbour-and-lighthouse-at-dusk', 'scarf-on-an-empty-seat'],
  crowd: ['board-and-crowd-with-scarves', 'stadium-by-night-from-the-rail', 'scarf-on-an-empty-seat', 'rows-of-seats'],
  goal: [
    'ball-in-the-net',
    'ball-on-wet-grass',
    'penalty-spot-from-above',
    'corner-flag-in-the-wind',
    'gloves-by-the-post',
  ],
  halls: ['basketball-on-the-court', 'handball-at-the-goal-line', 'roller-hockey-stick-and-ball'],
  lineUp: ['red-shirt-on-a-hook', 'tunnel-to-the-pitch', 'boots-on-the-bench', 'red-shirt-back-for-a-number'],
  match: [
    'ball-on-wet-grass',
    'stadium-by-night-from-the-rail',
    'corner-flag-in-the-wind',
    'floodlight-mast-in-the-mist',
    'board-and-crowd-with-scarves',
    'penalty-spot-from-above',
  ],
  press: ['microphones-on-the-press-table', 'tunnel-to-the-pitch', 'training-in-the-morning-fog'],
  stadium: ['empty-stand-at-dusk', 'floodlight-mast-in-the-mist', 'turnstile', 'rows-of-seats', 'tunnel-to-the-pitch'],
  training: [
    'training-in-the-morning-fog',
    'boots-on-the-bench',
    'gloves-by-the-post',
    'small-boots-in-a-row',
    'penalty-spot-from-above',
    'corner-flag-in-the-wind',
  ],
  triumph: ['cup-and-confetti', 'board-and-crowd-with-scarves', 'old-leather-ball-in-the-museum'],
} as const satisfies Readonly<Record<string, readonly Photo[]>>

export const pictureOf = (photo: Photo): string => `/pictures/${photo}.webp`

/** What the picture at an address shows. */
export function captionOf(address: string): Titles {
  const [, name = ''] = /(\w[\w-]*)\.webp$/.exec(address) ?? []
  return Object.hasOwn(photos, name) ? photos[name as Photo] : ['', '', '']
}

/** When each was published. */
const seen = new Map<Photo, number[]>()

/** Of the photographs that fit, the one that is furthest from where it was seen: none comes twice in one view. */
export function pictureFor(fits: readonly Photo[], on: Date): string {
  const distances = fits.map(photo => {
    const times = seen.get(photo) ?? []
    return Math.min(...times.map(time => Math.abs(time - on.getTime())))
  })
  const photo = fits[distances.indexOf(Math.max(...distances))]
  if (!photo) return ''
  seen.set(photo, [...(seen.get(photo) ?? []), on.getTime()])
  return pictureOf(photo)
}

serveFiles(
  '/pictures/',
  import.meta.glob<string>('./photos/*.webp', { query: '?inline', import: 'default', eager: true }),
)
