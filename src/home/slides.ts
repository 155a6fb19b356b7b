/** The slides at the top of the home screen. */

import { remembered, select, sql } from '../core_service/query'
import { KEYMESSAGE, type KEYMESSAGERec } from '../core_service/tables'
import type { MediaItem } from '../structures/content'

export const keyMessages = remembered(
  'key messages',
  select(KEYMESSAGE, sql`order by ${KEYMESSAGE.OrderNumber} limit 50`),
)

export const keyMessageRow = (item: MediaItem): KEYMESSAGERec => ({
  Id: item.id,
  Title: item.title,
  ContentType: item.mediaContentType,
  MediaURL: item.mediaUrl,
  Path: item.path,
  RadarSportId: item.SportsRadarId,
  IsMatchCenterNews: item.MatchCenterNewsItem,
  Updated: item.updated,
  VideoThumbnail: item.mediaThumbnailUrl,
  isRedirect: item.isRedirect,
  OrderNumber: item.OrderNumber,
})

export const isVideo = ({ ContentType }: KEYMESSAGERec): boolean => ContentType.toLowerCase().startsWith('video')
