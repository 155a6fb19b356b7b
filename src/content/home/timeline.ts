/** What the home screen tells, and how an item of it shows. */
import { select, sql } from '../../core_service/query'
import { TIMELINE, type TIMELINERec } from '../../core_service/tables'
import { t } from '../../runtime/texts'
import { accountOn } from '../FeedEntry'
import { pictureAddress } from '../picture_address'

export const newestItems = (limit: number) =>
  select(TIMELINE, sql`order by ${TIMELINE.LastUpdatedOn} desc limit ${limit}`)

export function sourceOf({ ItemType, SourceType, SourceName, AuthorName, AuthorAccount }: TIMELINERec): string {
  if (ItemType === 'InternalContent' && SourceType === 'FlashNews') return t('GENERIC-1-8', 'QMR ao minuto')
  if (ItemType !== 'Social') return SourceName
  return accountOn(SourceName, AuthorName, AuthorAccount)
}

export function pictureOf({ ItemType, SourceType, MediaURL, MediaThumbnailURL }: TIMELINERec): string {
  const address = SourceType === 'Video' || SourceType === 'Ad' ? MediaThumbnailURL : MediaURL
  return ItemType === 'InternalContent' ? address : pictureAddress(address)
}
