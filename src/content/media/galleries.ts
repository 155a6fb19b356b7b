/** The club's galleries and videos, on this device and at the club. */

import { diffSync, saveChanged } from '../../common/diff_sync'
import { type AskPage, IncrementRecords, pagesByDate } from '../../common/endless'
import { callInLanguage } from '../../common/language'
import { compute, refersTo, select, sql } from '../../core_service/query'
import { MEDIA, TIMELINE } from '../../core_service/tables'
import { boolean, type RecordOf } from '../../runtime/record'
import type { GalleryMedia, MediaItem } from '../../structures/content'
import { ApiV_versionContentMediagalleriesByIdGet, Sync_MediaGalleries } from '../endpoints'

export interface WantedMedia {
  /** "ALL", "GAME" for those of one match, or the id of a tag. */
  readonly TagKey: string
  readonly GameId: string
  /** "Gallery" or "Video"; empty for both. */
  readonly TypeMedia: string
}

export function mediaOf({ TagKey, GameId, TypeMedia }: WantedMedia, limit: number) {
  const isTagged =
    TagKey === 'ALL' ? sql`true` : TagKey === 'GAME' ? refersTo(MEDIA.GameId, GameId) : refersTo(MEDIA.TagId, TagKey)
  return select(
    MEDIA,
    sql`where ${isTagged} and ${TypeMedia} in ('', ${MEDIA.TypeMedia})
      order by ${MEDIA.LastUpdatedOn} desc, ${MEDIA.Id} limit ${limit}`,
  )
}

/** Whether the text of a gallery or a video is the one that the club has told the phone. */
export const isTold = (id: string, text: string) =>
  compute(
    { IsTold: boolean() },
    sql`select exists (select 1 from ${MEDIA} where ${MEDIA.Id} = ${id} and ${MEDIA.Text} = ${text})
      or exists (select 1 from ${TIMELINE} where ${TIMELINE.Id} = ${id} and ${TIMELINE.Text} = ${text})`,
  )

type Page = Partial<Pick<RecordOf<(typeof Sync_MediaGalleries)['inputs']>, 'GameId' | 'Tag' | 'OlderThan' | 'MaxCount'>>

/** Brings one page of galleries and videos to the device. */
export const LocalSync_Media = (page: Page) =>
  diffSync('Sync.LocalSync_Media', Sync_MediaGalleries, page, (database, { Media }) =>
    saveChanged(database, MEDIA, Media),
  )

/** Brings the pages of a tag's list, or of a match's, one after the other. */
export const mediaPages = ({ TagKey, GameId }: Pick<WantedMedia, 'TagKey' | 'GameId'>): AskPage =>
  pagesByDate(
    OlderThan =>
      LocalSync_Media({
        GameId: TagKey === 'GAME' ? GameId : '',
        Tag: TagKey === 'ALL' || TagKey === 'GAME' ? '' : TagKey,
        OlderThan,
        MaxCount: IncrementRecords,
      }),
    ({ Media }) => Media,
  )

const galleryMedia = (item: MediaItem): GalleryMedia => ({
  ExternalId: item.id,
  Name: item.name,
  Path: item.path,
  ParentId: item.parentId,
  TemplateId: item.templateId,
  Title: item.title,
  Text: item.text,
  ShortTitle: item.shortTitle,
  SportsRadarId: item.SportsRadarId,
  IsMatchCenterNews: item.MatchCenterNewsItem,
  URL: item.mediaUrl,
  URLThumbnail: item.mediaThumbnailUrl,
  MediaType: item.mediaContentType,
  MediaItemUrl: item.MediaItemUrl,
})

/** The photos of a gallery; they come from the club each time and are not kept. */
export async function LoadGalleryMediaById(GalleryId: string): Promise<GalleryMedia[]> {
  const { Response } = await callInLanguage(ApiV_versionContentMediagalleriesByIdGet, { id: GalleryId })
  return Response.map(galleryMedia)
}
