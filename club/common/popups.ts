/** How the loyalty programme introduces itself in the app. */
import { ApiV_versionZoltenGetIntro, ApiV_versionZoltenGetJoin, ZoltenCard } from '../../src/partners/pop_endpoints'
import { blank } from '../../src/runtime/record'
import { answer } from '../server/answers'
import { inLanguage, sitePath, type Titles } from './in_language'
import { type Photo, pictureOf } from './pictures'

interface Card {
  readonly title: Titles
  readonly body: Titles
  readonly photo: Photo
  /** Leads to a page of the club's site. */
  readonly action?: { readonly text: Titles; readonly path: string }
}

const intro: readonly Card[] = [
  {
    title: ['O teu cartão de sócio dá saldo', 'Your member card earns credit', 'Tu carné de socio da saldo'],
    body: [
      'Mostra o cartão Zolten nos 214 parceiros: uns descontam logo, outros devolvem 5\u00a0% ou 10\u00a0% em saldo.',
      'Show your Zolten card with any of 214 partners: some take money off at the till, others give you 5% or 10% back as credit.',
      'Enseña la tarjeta Zolten en las 214 tiendas asociadas: unas descuentan al momento, otras devuelven un 5\u00a0% o un 10\u00a0% en saldo.',
    ],
    photo: 'ticket-and-coffee',
  },
  {
    title: [
      'O saldo paga bilhetes e quotas',
      'Your credit pays for tickets and fees',
      'El saldo paga entradas y cuotas',
    ],
    body: [
      'Usa-o no próximo jogo, na loja do clube ou nas quotas do mês. É válido durante um ano.',
      'Use it for the next match, in the club’s store or for this month’s fees. It stays valid for a year.',
      'Úsalo en el próximo partido, en la tienda del club o en las cuotas del mes. Es válido durante un año.',
    ],
    photo: 'turnstile',
  },
]

/** The home screen shows these to everybody, members among them. */
const join: readonly Card[] = [
  {
    title: ['Sócio em cinco minutos', 'A member in five minutes', 'Socio en cinco minutos'],
    body: [
      'É o tempo que leva a inscrição. O cartão fica logo na carteira da aplicação.',
      'That’s how long it takes to sign up. The card is in the app’s wallet straight away.',
      'Es lo que se tarda en apuntarse. El carné aparece al momento en la cartera de la app.',
    ],
    photo: 'board-and-crowd-with-scarves',
    action: { text: ['Ser sócio', 'Become a member', 'Hacerse socio'], path: '/loja/socios' },
  },
]

const cardsIn = (cards: readonly Card[], language: string) =>
  cards.map(({ title, body, photo, action }, index) =>
    blank(ZoltenCard, {
      Index: index + 1,
      Title: inLanguage(title, language),
      Body: inLanguage(body, language),
      ImageUrl: pictureOf(photo),
      ...(action && { actionText: inLanguage(action.text, language), actionUrl: sitePath(action.path, language) }),
    }),
  )

answer(ApiV_versionZoltenGetIntro, ({ language }) => ({ Response: cardsIn(intro, language) }))
answer(ApiV_versionZoltenGetJoin, ({ language }) => ({ Response: cardsIn(join, language) }))
