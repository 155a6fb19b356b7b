/**
 * Ratings without a comment. Nothing calls for them yet; what the app asks stands in `comments/endpoints.ts`. The club
 * cuts the names of its actions at 50 letters: the action in "ByRat" reads one rating, the one in "ByRa2" changes it.
 */
import { decimal, integer, text } from '../../runtime/record'
import { serverAction } from '../../runtime/server_action'
import { rating, topic } from '../comments/endpoints'

export const ApiV_versionCommentRatingByTopicTypeByTopicIdGet = serverAction(
  'QMR_Library',
  'ApiV_versionCommentRatingByTopicTypeByTopicIdGet',
  { ...topic, version: text() },
  { Response: decimal() },
)

export const ApiV_versionCommentRatingByTopicTypeByTopicIdPost = serverAction(
  'QMR_Library',
  'ApiV_versionCommentRatingByTopicTypeByTopicIdPost',
  { ...topic, rating: integer(), version: text() },
  rating,
)

export const ApiV_versionCommentRatingByTopicTypeByTopicIdByRat = serverAction(
  'QMR_Library',
  'ApiV_versionCommentRatingByTopicTypeByTopicIdByRat',
  { ...topic, ratingId: text(), version: text() },
  rating,
)

export const ApiV_versionCommentRatingByTopicTypeByTopicIdByRa2 = serverAction(
  'QMR_Library',
  'ApiV_versionCommentRatingByTopicTypeByTopicIdByRa2',
  { ...topic, ratingId: text(), rating: integer(), version: text() },
  {},
)
