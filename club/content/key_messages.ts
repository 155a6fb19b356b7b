/** What the club puts at the top of the app's home screen. */
import { Sync_KeyMessages } from '../../src/content/endpoints'
import { blank } from '../../src/runtime/record'
import { MediaItem } from '../../src/structures/content'
import { inLanguage, localeOf, sitePath } from '../common/in_language'
import { pictureOf } from '../common/pictures'
import { cup, type Match, matchesAhead } from '../matches/season'
import { answer } from '../server/answers'
import { stories, titleIn } from './news'

const written = new Date(new Date().setHours(0, 0, 0, 0))

/** A phone without a connection still shows it weeks later, when a weekday would be another one. */
const dayOf = ({ kickOff }: Match, language: string): string =>
  kickOff.toLocaleDateString(localeOf(language), { day: 'numeric', month: 'long' })

/** One of each kind: an article, a page of the web site, a match, a video. */
function keyMessages(language: string): MediaItem[] {
  const story = (id: string) => {
    const found = stories.find(story => story.id === id)
    return found ? [{ id, title: titleIn(found, language), mediaUrl: found.picture }] : []
  }
  const ahead = matchesAhead()
  const inCup = ahead.filter(({ tournament }) => tournament === cup)
  const slides: Partial<MediaItem>[] = [
    ...story('assembleia-voto'),
    ...inCup.slice(0, 1).map(({ id, roundName: [portuguese, english, spanish] }) => ({
      id: `chave-${id}`,
      title: inLanguage(
        [`${portuguese}: bilhetes à venda`, `${english}: tickets on sale`, `${spanish}: entradas a la venta`],
        language,
      ),
      mediaUrl: pictureOf('ticket-and-coffee'),
      path: sitePath('/loja/bilhetes/jogos', language),
      isRedirect: true,
    })),
    // Another match makes another slide, which phones ask for.
    ...ahead.slice(0, 1).map(match => ({
      id: `chave-jogo-${match.id}`,
      title: `${match.home.shortName} – ${match.away.shortName}, ${dayOf(match, language)}`,
      mediaUrl: pictureOf('stadium-by-night-from-the-rail'),
      SportsRadarId: match.id,
      MatchCenterNewsItem: true,
    })),
    {
      id: 'chave-video',
      title: inLanguage(
        ['Assim se acende o estádio', 'How the stadium lights up', 'Así se enciende el estadio'],
        language,
      ),
      mediaUrl: '/videos/floodlights.webm',
      mediaThumbnailUrl: '/videos/floodlights.webp',
      mediaContentType: 'Video',
    },
    ...story('selas-2030'),
  ]
  return slides.map((slide, OrderNumber) =>
    blank(MediaItem, { mediaContentType: 'Image', updated: written, OrderNumber, ...slide }),
  )
}

answer(Sync_KeyMessages, ({ language, KeyMessageExternalId }) => {
  const KeyMessages = keyMessages(language)
  const isHeld = ({ id, updated, OrderNumber }: MediaItem) =>
    KeyMessageExternalId.some(
      held => held.Id === id && held.OrderNumber === OrderNumber && held.LastUpdate.getTime() === updated.getTime(),
    )
  const NoDiff = KeyMessages.length === KeyMessageExternalId.length && KeyMessages.every(isHeld)
  return { IsSucess: true, NoDiff, KeyMessages: NoDiff ? [] : KeyMessages }
})
