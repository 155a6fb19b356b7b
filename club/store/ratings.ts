/** Stars without a comment. Nobody tells who they are with them, so each address has one rating of a topic. */
import { randomUUID } from 'node:crypto'
import type { RecordOf } from '../../src/runtime/record'
import type { Quelmar_Plavo_Web_Objects_Entities_Comments_Rating as Rating } from '../../src/store/comments/endpoints'
import {
  ApiV_versionCommentRatingByTopicTypeByTopicIdByRa2,
  ApiV_versionCommentRatingByTopicTypeByTopicIdByRat,
  ApiV_versionCommentRatingByTopicTypeByTopicIdGet,
  ApiV_versionCommentRatingByTopicTypeByTopicIdPost,
} from '../../src/store/older/endpoints'
import { answer } from '../server/answers'
import { Refusal } from '../server/refusal'
import { starsOn } from './comments'

const ratings = new Map<string, RecordOf<typeof Rating>>()

interface Topic {
  readonly topicType: string
  readonly topicId: string
}

const ratingsOf = ({ topicType, topicId }: Topic) =>
  [...ratings.values()].filter(rating => rating.topicType === topicType && rating.topicId === topicId)

function ratingWith(topic: Topic, ratingId: string) {
  const rating = ratingsOf(topic).find(({ id }) => id === ratingId)
  if (!rating) throw new Refusal(422)
  return rating
}

function check(topic: Topic, stars: number): void {
  if (!starsOn(topic) || stars < 1 || stars > 5) throw new Refusal(422)
}

answer(ApiV_versionCommentRatingByTopicTypeByTopicIdGet, topic => {
  const { average = 0, votes = 0 } = starsOn(topic) ?? {}
  const given = ratingsOf(topic).map(({ value }) => value)
  return { Response: given.reduce((sum, stars) => sum + stars, average * votes) / (given.length + votes || 1) }
})

answer(ApiV_versionCommentRatingByTopicTypeByTopicIdPost, ({ topicType, topicId, rating }, { address }) => {
  check({ topicType, topicId }, rating)
  const given = { id: randomUUID(), topicType, topicId, value: rating }
  ratings.set(`${address} ${topicType} ${topicId}`, given)
  return { Response: given }
})

answer(ApiV_versionCommentRatingByTopicTypeByTopicIdByRat, ({ ratingId, ...topic }) => ({
  Response: ratingWith(topic, ratingId),
}))

answer(ApiV_versionCommentRatingByTopicTypeByTopicIdByRa2, ({ ratingId, rating, ...topic }) => {
  check(topic, rating)
  Object.assign(ratingWith(topic, ratingId), { value: rating })
  return {}
})
