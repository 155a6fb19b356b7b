/** The club's articles, the newest first, and what the app asks about them. */
import { Sync_GalleryByNewsId, Sync_PressRelease, Sync_PressReleaseById } from '../../src/content/endpoints'
import {
  MEDIAGALLERY,
  type MEDIAGALLERYRec,
  NEWSMESSAGE,
  PRESSRELEASE_NEW,
  type PRESSRELEASE_NEWRec,
} from '../../src/core_service/tables'
import { isNullDate } from '../../src/runtime/dates'
import { blank } from '../../src/runtime/record'
import { inLanguage } from '../common/in_language'
import { type Photo, pictureOf } from '../common/pictures'
import { answer } from '../server/answers'
import { features } from './news_features'
import { matchStories } from './news_matches'
import { pressItems } from './news_press'
import { weeklyStories } from './news_weekly'
import { articleIn, type Story } from './story'

const isOut = ({ on }: { readonly on: Date }) => on.getTime() <= Date.now()
const newestFirst = (one: { readonly on: Date }, other: { readonly on: Date }) => other.on.getTime() - one.on.getTime()

export const stories: Story[] = [...matchStories, ...weeklyStories, ...features].sort(newestFirst)

export function publish(story: Story): void {
  stories.unshift(story)
}

export const titleIn = ({ title }: Story, language: string): string => inLanguage(title, language)

const rowIn = (language: string) => (story: Story) =>
  blank(PRESSRELEASE_NEW, {
    Id: story.id,
    Title: titleIn(story, language),
    ShortTitle: titleIn(story, language),
    LastUpdatedOn: story.on,
    SourceName: 'Quelmar',
    SourceType: story.isFlash ? 'FlashNews' : 'News',
    IsOfficialSource: true,
    IsMostRead: story.isMostRead ?? false,
    ItemType: 'InternalContent',
    Path: `https://quelmar.example/noticias/${story.id}`,
    MediaURL: story.picture,
    MediaGalleryId: photosOf(story).length ? story.id : '',
    GameId: story.matchId ?? '',
  })

const more: readonly Photo[] = [
  'stadium-by-night-from-the-rail',
  'ball-on-wet-grass',
  'board-and-crowd-with-scarves',
  'corner-flag-in-the-wind',
  'tunnel-to-the-pitch',
  'scarf-on-an-empty-seat',
  'boots-on-the-bench',
]

/** The long stories come with photos, which differ from the one above the text. */
const photosOf = (story: Story): MEDIAGALLERYRec[] =>
  story.text.length < 3
    ? []
    : more
        .map(pictureOf)
        .filter(MediaURL => MediaURL !== story.picture)
        .slice(0, 6)
        .map((MediaURL, OrderNumber) => {
          const Id = `${story.id}-${OrderNumber}`
          return blank(MEDIAGALLERY, { Id, MediaGalleryId: story.id, MediaContentType: 'Image', MediaURL, OrderNumber })
        })

interface Page {
  readonly OlderThan: Date
  readonly NewerThan: Date
  readonly MaxCount: number
}

/**
 * One page of a list, the newest item first. The next one is asked for by the date of the last item, so a page
 * never ends between two items of the same second.
 */
export function pageOf<T extends { readonly LastUpdatedOn: Date }>(
  items: readonly T[],
  { OlderThan, NewerThan, MaxCount }: Page,
): T[] {
  const within = items
    .filter(
      ({ LastUpdatedOn }) =>
        LastUpdatedOn <= new Date() &&
        LastUpdatedOn > NewerThan &&
        (isNullDate(OlderThan) || LastUpdatedOn < OlderThan),
    )
    .sort((one, other) => other.LastUpdatedOn.getTime() - one.LastUpdatedOn.getTime())
  const last = within[MaxCount - 1]
  return last ? within.filter(({ LastUpdatedOn }) => LastUpdatedOn >= last.LastUpdatedOn) : within
}

/** What each category of the news list shows. */
const categories = new Map<string, (row: PRESSRELEASE_NEWRec) => boolean>([
  ['MOSTREAD', row => row.IsMostRead],
  ['QMR', row => row.IsOfficialSource],
])

answer(Sync_PressRelease, ({ GameId, Tag, language, ...page }) => {
  const isAsked = categories.get(Tag) ?? (() => true)
  const rows = [...stories.map(rowIn(language)), ...pressItems].filter(
    row => isAsked(row) && (GameId === '' || row.GameId === GameId),
  )
  const PressRelease = pageOf(rows, page)
  return { IsSucess: true, NoDiff: PressRelease.length === 0, PressRelease }
})

answer(Sync_PressReleaseById, ({ PressReleaseId, language, UpdatedOn, IgnoreUpdateOn }) => {
  const story = stories.find(({ id }) => id === PressReleaseId)
  if (!story || !isOut(story)) return { IsSucess: false }
  return {
    IsSucess: true,
    NoDiff: !IgnoreUpdateOn && story.on <= UpdatedOn,
    PressRelease: rowIn(language)(story),
    NewsMessage: blank(NEWSMESSAGE, { Id: story.id, ...articleIn(story, language) }),
  }
})

answer(Sync_GalleryByNewsId, ({ PressReleaseId, Galleries }) => {
  const story = stories.find(({ id }) => id === PressReleaseId)
  const photos = story ? photosOf(story) : []
  const isHeld = ({ Id, MediaURL }: MEDIAGALLERYRec) =>
    Galleries.some(held => held.Id === Id && held.MediaURL === MediaURL)
  return {
    IsSucess: true,
    NoDiff: photos.every(isHeld),
    HasGallery: photos.length > 0,
    GalleriesToCreateUpdate: photos.filter(photo => !isHeld(photo)),
  }
})
