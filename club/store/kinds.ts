/** What products of one kind have in common: the sizes they come in, and what is said about them. */
import type { Titles } from '../common/in_language'

const adults = ['S', 'M', 'L', 'XL', 'XXL']
export const children = ['4', '6', '8', '10', '12', '14']
const feet = ['35–38', '39–42', '43–46']

const list = (...items: readonly string[]) => `<ul>${items.map(item => `<li>${item}</li>`).join('')}</ul>`

export const kinds = {
  shirt: {
    sizes: adults,
    description: [
      `<p>A camisola que a equipa veste em campo. Leve, seca depressa e aguenta uma época inteira de bancada.</p>${list('Poliéster reciclado', 'Corte direito', 'Emblema bordado', 'Lavar a 30 °C, do avesso')}`,
      `<p>The shirt that the team wears on the pitch. Light, dries fast and lasts a whole season in the stands.</p>${list('Recycled polyester', 'Straight cut', 'Embroidered crest', 'Wash at 30 °C, inside out')}`,
      `<p>La camiseta que el equipo viste en el campo. Ligera, se seca rápido y aguanta toda una temporada en la grada.</p>${list('Poliéster reciclado', 'Corte recto', 'Escudo bordado', 'Lavar a 30 °C, del revés')}`,
    ],
  },
  clothes: {
    sizes: adults,
    description: [
      `<p>Para o treino, para a viagem e para os dias em que não há jogo.</p>${list('Algodão e poliéster reciclado', 'Emblema do Quelmar', 'Lavar a 30 °C')}`,
      `<p>For training, for travelling and for the days without a match.</p>${list('Cotton and recycled polyester', 'Quelmar crest', 'Wash at 30 °C')}`,
      `<p>Para entrenar, para viajar y para los días sin partido.</p>${list('Algodón y poliéster reciclado', 'Escudo del Quelmar', 'Lavar a 30 °C')}`,
    ],
  },
  socks: {
    sizes: feet,
    description: [
      '<p>Meias de jogo com reforço no calcanhar e na ponta.</p>',
      '<p>Match socks, reinforced at heel and toe.</p>',
      '<p>Medias de juego con refuerzo en el talón y la punta.</p>',
    ],
  },
  baby: {
    sizes: ['3 m', '6 m', '12 m', '18 m'],
    description: [
      '<p>Algodão orgânico, com molas entre as pernas. Para o sócio mais novo da família.</p>',
      '<p>Organic cotton, with poppers between the legs. For the youngest member of the family.</p>',
      '<p>Algodón orgánico, con corchetes entre las piernas. Para el socio más joven de la familia.</p>',
    ],
  },
  knitted: {
    sizes: [''],
    description: [
      '<p>Malha macia, tecida em Portugal. Para as noites em que o vento vem da foz.</p>',
      '<p>Soft knit, made in Portugal. For the nights when the wind comes from the river mouth.</p>',
      '<p>Punto suave, tejido en Portugal. Para las noches en que el viento viene de la desembocadura.</p>',
    ],
  },
  ball: {
    sizes: [''],
    description: [
      '<p>Cosida à mão e pronta para a relva, a praia e o recreio.</p>',
      '<p>Sewn by hand, and ready for grass, beach and schoolyard.</p>',
      '<p>Cosido a mano y listo para el césped, la playa y el patio.</p>',
    ],
  },
  thing: {
    sizes: [''],
    description: [
      '<p>O Quelmar no dia a dia: em casa, no trabalho e a caminho do estádio.</p>',
      '<p>Quelmar every day: at home, at work and on the way to the stadium.</p>',
      '<p>El Quelmar en el día a día: en casa, en el trabajo y camino del estadio.</p>',
    ],
  },
  gift: {
    sizes: [''],
    description: [
      '<p>Vale na loja do estádio e na aplicação, durante um ano. Chega por email no mesmo dia.</p>',
      '<p>Valid in the stadium store and in the app for one year. Arrives by email on the same day.</p>',
      '<p>Válida en la tienda del estadio y en la app durante un año. Llega por email el mismo día.</p>',
    ],
  },
} as const satisfies Record<string, { readonly sizes: readonly string[]; readonly description: Titles }>
