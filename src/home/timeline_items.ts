/** What the home screen tells, and how an item of it shows. */

import { pictureAddress } from '../common/picture_address'
import { accountOn, editorialSource } from '../content/sources'
import { select, sql } from '../core_service/query'
import { TIMELINE, type TIMELINERec } from '../core_service/tables'

export const newestItems = (limit: number) =>
  select(TIMELINE, sql`order by ${TIMELINE.LastUpdatedOn} desc limit ${limit}`)

export const sourceOf = (item: TIMELINERec): string =>
  item.ItemType === 'Social' ? accountOn(item.SourceName, item.AuthorName, item.AuthorAccount) : editorialSource(item)

export function pictureOf({ ItemType, SourceType, MediaURL, MediaThumbnailURL }: TIMELINERec): string {
  const address = SourceType === 'Video' || SourceType === 'Ad' ? MediaThumbnailURL : MediaURL
  return ItemType === 'InternalContent' ? address : pictureAddress(address)
}

/** Facebook tells the addresses of its pictures as if it still had an open line. */
export const authorPicture = ({ SourceName, authorDisplayPicture }: TIMELINERec): string =>
  pictureAddress(SourceName === 'Facebook' ? authorDisplayPicture.replace('http:', 'https:') : authorDisplayPicture)

export type Size = 'lead' | 'large' | 'row'

/** Whether a video or a gallery was drawn large, by its id: news that come in above it change nothing under the eyes. */
const wasLarge = new Map<string, boolean>()

/** The first story is large, and so is the first video or gallery after each six rows. */
export function sizesOf(items: readonly TIMELINERec[]): Size[] {
  let rows = 0
  return items.map((item, position) => {
    const hasPicture = item.ItemType === 'InternalContent' && pictureOf(item) !== ''
    const isMedia = hasPicture && ['Video', 'Gallery'].includes(item.SourceType)
    const isLead = hasPicture && position === 0
    const isLarge = isLead || (isMedia && (wasLarge.get(item.Id) ?? rows >= 6))
    if (isMedia && !isLead) wasLarge.set(item.Id, isLarge)
    rows = isLarge ? 0 : rows + 1
    return isLead ? 'lead' : isLarge ? 'large' : 'row'
  })
}
