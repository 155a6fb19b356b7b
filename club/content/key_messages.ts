/** What the club puts at the top of the app's home screen. */
import { Sync_KeyMessages } from '../../src/content/endpoints'
import { blank } from '../../src/runtime/record'
import { MediaItem } from '../../src/structures/content'
import { inLanguage, localeOf, sitePath } from '../common/in_language'
import { pictureOf } from '../common/pictures'
import { cup, matches } from '../matches/season'
import { answer } from '../server/answers'
import { stories, titleIn } from './news'

const written = new Date(new Date().setHours(0, 0, 0, 0))

/** One of each kind: an article, a page of the web site, a match, a video. */
function keyMessages(language: string): MediaItem[] {
  const story = (id: string) => {
    const found = stories.find(story => story.id === id)
    return found ? [{ id, title: titleIn(found, language), mediaUrl: found.picture }] : []
  }
  const next = matches.find(({ kickOff }) => kickOff > new Date())
  const cupMatch = matches.find(({ tournament, kickOff }) => tournament === cup && kickOff > new Date())
  // A phone without a connection still shows it weeks later, when a weekday would be another one.
  const kickOff = next?.kickOff.toLocaleString(localeOf(language), {
    day: 'numeric',
    month: 'long',
    hour: '2-digit',
    minute: '2-digit',
  })
  const slides: Partial<MediaItem>[] = [
    ...story('assembleia-voto'),
    {
      id: `chave-${cupMatch?.id}`,
      title: inLanguage(
        [
          `${cupMatch?.roundName[0]}: bilhetes à venda`,
          'Cup quarter-final: tickets on sale',
          'Cuartos de copa: entradas a la venta',
        ],
        language,
      ),
      mediaUrl: pictureOf('ticket-and-coffee'),
      path: sitePath('/loja/bilhetes/jogos', language),
      isRedirect: true,
    },
    {
      // Another match makes another slide, which phones ask for.
      id: `chave-jogo-${next?.id}`,
      title: `${next?.home.shortName} – ${next?.away.shortName}, ${kickOff}`,
      mediaUrl: pictureOf('stadium-by-night-from-the-rail'),
      SportsRadarId: next?.id ?? '',
      MatchCenterNewsItem: true,
    },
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
