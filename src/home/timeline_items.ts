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

/** The first story is large, and so is every seventh entry if it leads to a video or photos; the others are rows. */
export function sizeOf(item: TIMELINERec, position: number): 'lead' | 'large' | 'row' {
  if (item.ItemType !== 'InternalContent' || pictureOf(item) === '') return 'row'
  if (position === 0) return 'lead'
  return position % 7 === 6 && ['Video', 'Gallery'].includes(item.SourceType) ? 'large' : 'row'
}
