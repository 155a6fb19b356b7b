/** The feed of the app's home screen: all that the club, the press and the club's accounts put out. */
import { Sync_TimeLine } from '../../src/content/endpoints'
import { TIMELINE, type TIMELINERec } from '../../src/core_service/tables'
import { blank } from '../../src/runtime/record'
import { inLanguage, sitePath } from '../common/in_language'
import { pictureOf } from '../common/pictures'
import { answer } from '../server/answers'
import { mediaIn } from './media'
import { pageOf, stories, titleIn } from './news'
import { pressItems } from './news_press'
import { posts } from './social'
import { articleIn } from './story'

const fromPress = pressItems.map(item => blank(TIMELINE, { ...item, Text: item.Title }))

const fromMedia = (language: string): TIMELINERec[] =>
  mediaIn(language).map(item =>
    blank(TIMELINE, {
      Id: item.Id,
      Title: item.Title,
      ShortTitle: item.ShortTitle,
      LastUpdatedOn: item.LastUpdatedOn,
      ItemType: 'InternalContent',
      SourceType: item.TypeMedia,
      IsOfficialSource: true,
      MediaURL: item.MediaUrl,
      MediaThumbnailURL: item.MediaThumbnailUrl,
      Text: item.Text,
      MediaItemUrl: item.MediaItemUrl,
    }),
  )

const fromAccounts = posts
  .filter(post => post.isSourceOfficial)
  .map(post =>
    blank(TIMELINE, {
      Id: `post-${post.id}`,
      Title: post.textContent,
      LastUpdatedOn: post.dateUpdated,
      ItemType: 'Social',
      SourceName: post.socialSourceName,
      SourceType: 'News',
      IsOfficialSource: true,
      Hashtag: post.hashtags,
      Path: post.link,
      AuthorName: post.socialFeedName,
      AuthorAccount: post.socialFeedAlias,
      authorDisplayPicture: post.profilePicture,
      MediaURL: post.mediaContent,
      Text: post.textContent,
    }),
  )

const offers = [
  [
    3,
    ['O cachecol Farol já chegou', 'The lighthouse scarf is here', 'Ya está aquí la bufanda Faro'],
    '/loja/produtos',
    'scarf-on-an-empty-seat',
  ],
  [
    31,
    ['Faz-te sócio em cinco minutos', 'Become a member in five minutes', 'Hazte socio en cinco minutos'],
    '/loja/socios',
    'turnstile',
  ],
  [
    90,
    ['O museu de noite, às sextas-feiras', 'The museum by night, on Fridays', 'El museo de noche, los viernes'],
    '/loja/bilhetes/museu-e-estadio',
    'old-leather-ball-in-the-museum',
  ],
] as const

/** Of the day on which the server was started: what was put out stays where it is in the feed. */
const noon = new Date().setHours(12, 0, 0, 0)

const advertisements = (language: string): TIMELINERec[] =>
  offers.map(([days, titles, path, photo]) => {
    const MediaThumbnailURL = pictureOf(photo)
    const LastUpdatedOn = new Date(noon - days * 86_400_000)
    return blank(TIMELINE, {
      Id: `anuncio-${days}`,
      Title: inLanguage(titles, language),
      LastUpdatedOn,
      ItemType: 'ExternalNews',
      SourceName: inLanguage(['Publicidade', 'Advertisement', 'Publicidad'], language),
      SourceType: 'Ad',
      Path: sitePath(path, language),
      MediaThumbnailURL,
    })
  })

const fromNewsroom = (language: string): TIMELINERec[] =>
  stories.map(story =>
    blank(TIMELINE, {
      Id: story.id,
      Title: titleIn(story, language),
      ShortTitle: titleIn(story, language),
      LastUpdatedOn: story.on,
      ItemType: 'InternalContent',
      SourceType: story.isFlash ? 'FlashNews' : 'News',
      IsOfficialSource: true,
      MediaURL: story.picture,
      Text: articleIn(story, language).Intro,
    }),
  )

answer(Sync_TimeLine, ({ language, OlderThan, NewerThan, maxCount }) => {
  const items = [
    ...fromNewsroom(language),
    ...fromPress,
    ...fromMedia(language),
    ...fromAccounts,
    ...advertisements(language),
  ]
  const TimeLineList = pageOf(items, { OlderThan, NewerThan, MaxCount: maxCount })
  return { IsSucess: true, NoDiff: TimeLineList.length === 0, TimeLineList }
})
