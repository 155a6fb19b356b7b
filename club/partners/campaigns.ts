/** What the club and its partners grant together, for some weeks. */
import * as endpoints from '../../src/partners/endpoints'
import * as records from '../../src/partners/records'
import { blank } from '../../src/runtime/record'
import { inLanguage, type Titles } from '../common/in_language'
import { memberOf } from '../common/members'
import { type Photo, pictureOf } from '../common/pictures'
import { answer } from '../server/answers'
import { type Offer, offers } from './kinds'
import { partners } from './network'
import { discountTypeOf, recordOf } from './partners'

interface Campaign {
  readonly id: string
  readonly name: Titles
  readonly title: Titles
  readonly photo: Photo
  /** In days from the one on which the server was started. */
  readonly begins: number
  readonly ends: number
  readonly terms: Titles
  /** How a partner's name begins, and a place in the list of offers. */
  readonly grants: readonly (readonly [partner: string, offer: number])[]
}

const campaigns: readonly Campaign[] = [
  {
    id: 'farol-aceso',
    name: ['Farol aceso', 'Lights on', 'Faro encendido'],
    title: [
      'Em semana de jogo, o cartão vale mais.',
      'Your card is worth more in match weeks.',
      'En semana de partido, la tarjeta vale más.',
    ],
    photo: 'empty-stand-at-dusk',
    begins: -6,
    ends: 15,
    terms: [
      '<p>Válido para sócios com as quotas em dia, com o cartão na aplicação.</p><p>Não acumula com outras campanhas. Em caso de dúvida, <a href="/pt-PT/loja/socios">fala com o clube</a>.</p>',
      '<p>For members who are up to date with their fees and have the card in the app.</p><p>Not valid with other offers. If in doubt, <a href="/en-US/loja/socios">ask the club</a>.</p>',
      '<p>Para socios al día con sus cuotas, con la tarjeta en la app.</p><p>No acumulable con otras promociones. En caso de duda, <a href="/es-ES/loja/socios">habla con el club</a>.</p>',
    ],
    grants: [
      ['Padaria', 1],
      ['Cinema', 2],
      ['Pizaria', 5],
      ['Ginásio', 3],
    ],
  },
  {
    id: 'inverno-na-foz',
    name: ['Inverno na foz', 'Winter by the sea', 'Invierno junto al mar'],
    title: [
      'Casa quente, carro pronto, óculos limpos.',
      'A warm home, a car that starts, clean glasses.',
      'Casa caliente, coche a punto, gafas limpias.',
    ],
    photo: 'harbour-and-lighthouse-at-dusk',
    begins: -20,
    ends: 40,
    terms: [
      '<p>Uma utilização por sócio e por parceiro.</p><ul><li>Na ótica, só em armações.</li><li>Na oficina, só com marcação.</li></ul>',
      '<p>Once per member and partner.</p><ul><li>At the optician’s, for frames only.</li><li>At the garage, by appointment only.</li></ul>',
      '<p>Un uso por socio y por comercio.</p><ul><li>En la óptica, solo en monturas.</li><li>En el taller, solo con cita.</li></ul>',
    ],
    grants: [
      ['Ótica', 1],
      ['Oficina', 6],
      ['Florista', 5],
    ],
  },
  {
    id: 'regresso-as-aulas',
    name: ['Regresso às aulas', 'Back to school', 'Vuelta al cole'],
    title: ['Cadernos, mochilas e explicações.', 'Notebooks, schoolbags and lessons.', 'Cuadernos, mochilas y clases.'],
    photo: 'small-boots-in-a-row',
    begins: -110,
    ends: -60,
    terms: [
      '&lt;p&gt;A campanha terminou. O saldo que deu fica no cartão durante um ano.&lt;/p&gt;',
      '&lt;p&gt;This offer has ended. The credit it gave you stays on your card for a year.&lt;/p&gt;',
      '&lt;p&gt;La promoción ha terminado. El saldo que te dio queda en la tarjeta durante un año.&lt;/p&gt;',
    ],
    grants: [
      ['Explicações', 4],
      ['Papelaria', 0],
    ],
  },
]

/** From here all days are counted, so that the last one stays where it is when the next day begins. */
const opened = new Date()

const inDays = (days: number) => new Date(opened.getFullYear(), opened.getMonth(), opened.getDate() + days)

function discountOf({ id, begins }: Campaign, partner: string, offer: number, language: string) {
  const { kind, value, condition } = offers[offer] as Offer
  const granting = partners.find(({ name }) => name.startsWith(partner))
  const told = granting && recordOf(granting, language)
  return blank(records.DiscountItem2, {
    Id: `${id}-${granting?.id}`,
    Value: inLanguage(value, language),
    Description: inLanguage(condition, language),
    DiscountType: blank(records.CategoryItem, discountTypeOf(kind, language)),
    StartDate: inDays(begins),
    ...(told && {
      Partner: blank(records.ApiV_versionGetPartners, {
        ...told,
        Locations: told.Locations.map(shop => ({
          ...shop,
          Region: blank(records.Sport, { id: shop.Region.Id, name: shop.Region.Name }),
        })),
      }),
    }),
  })
}

answer(endpoints.ApiV_versionGetCampaigns, ({ Authorization, language }) => {
  memberOf(Authorization)
  return {
    Response: campaigns.map(campaign =>
      blank(records.ApiV_versionGetCampaignsResponse, {
        Id: campaign.id,
        Name: inLanguage(campaign.name, language),
        Title: inLanguage(campaign.title, language),
        ImageMobile: pictureOf(campaign.photo),
        Conditions: inLanguage(campaign.terms, language),
        StartDate: inDays(campaign.begins),
        EndDate: inDays(campaign.ends),
        Discounts: campaign.grants.map(([partner, offer]) => discountOf(campaign, partner, offer, language)),
      }),
    ),
  }
})
