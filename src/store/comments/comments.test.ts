import { beforeEach, expect, it } from 'vitest'
import { type Club, loseNextAnswer, newDevice, signInAs } from '../../../club/server/new_device'
import { callAsMember } from '../../common/sign_in'
import { first, save } from '../../core_service/database'
import { MEMBER } from '../../core_service/tables'
import { blank } from '../../runtime/record'
import { call } from '../../runtime/server_action'
import {
  ApiV_versionCommentRatingByTopicTypeByTopicIdGet,
  ApiV_versionCommentRatingByTopicTypeByTopicIdPost,
} from '../older/endpoints'
import { AddCommentsApi, DeleteComments, GetComments, LimitCommentList, newestOf } from './comments'
import { ApiV_versionCommentByTopic_Post, Comment } from './endpoints'

const topic = { TopicType: 'product', TopicId: 'caneca' }
const comment = { CommentText: ' Boa pega. ', CommentParentId: '', rating: 2 }
const read = async () => (await GetComments(topic)).CommentList

let club: Club
beforeEach(async () => {
  club = await newDevice('18442')
})

it('shows a comment and its answer under the names of those who are signed in, and only they can delete them', async () => {
  const before = await GetComments(topic)
  await AddCommentsApi(topic, comment)
  const own = (await read()).at(-1)
  expect(own).toMatchObject({ userDisplayName: 'Inês Barrocas', text: 'Boa pega.', Rating: 2 })

  await signInAs('20917')
  // Whoever speaks to the club directly can claim to be somebody else.
  await callAsMember('test', ApiV_versionCommentByTopic_Post, {
    topicType: 'product',
    topicId: 'caneca',
    parentId: own?.commentId ?? '',
    Request: blank(Comment, { text: 'Também acho.', userId: 'u-18442', userDisplayName: 'Inês Barrocas', Rating: 4 }),
  })
  const answered = await GetComments(topic)
  const answer = answered.CommentList.at(-1)?.replies[0]
  expect(answer).toMatchObject({ userId: 'u-20917', userDisplayName: 'Tomás Quintela', text: 'Também acho.' })

  expect((await DeleteComments(topic, own?.commentId ?? '')).state).toBe('refused')
  await DeleteComments(topic, answer?.commentId ?? '')
  await signInAs('18442')
  await DeleteComments(topic, own?.commentId ?? '')
  expect(await GetComments(topic)).toEqual(before)
  const late = await AddCommentsApi(topic, { ...comment, CommentParentId: own?.commentId ?? '' })
  expect(late?.why).toBe('O comentário a que respondes já foi apagado.')
})

it('counts the latest stars of each person, once', async () => {
  const before = await GetComments(topic)
  for (const rating of [1, 5, 0]) await AddCommentsApi(topic, { ...comment, CommentText: `${rating}`, rating })
  const { Rating_Media, Rating_Votes } = await GetComments(topic)
  expect(Rating_Votes).toBe(before.Rating_Votes + 1)
  expect(Rating_Media).toBeCloseTo((before.Rating_Media * before.Rating_Votes + 5) / Rating_Votes)
})

it('keeps one rating without a comment for each address', async () => {
  const { Rating_Media, Rating_Votes } = await GetComments(topic)
  const rated = { topicType: 'product', topicId: 'caneca' }
  const average = async () => (await call(ApiV_versionCommentRatingByTopicTypeByTopicIdGet, rated)).Response
  expect(await average()).toBeCloseTo(Rating_Media)
  for (const rating of [1, 5]) await call(ApiV_versionCommentRatingByTopicTypeByTopicIdPost, { ...rated, rating })
  expect(await average()).toBeCloseTo((Rating_Media * Rating_Votes + 5) / (Rating_Votes + 1))
})

it('posts once and deletes, though the answers are lost', async () => {
  await save(MEMBER, { ...(await first(MEMBER)), ExternalId: 'u-18442' })
  const length = (await read()).length
  loseNextAnswer(club)
  expect((await AddCommentsApi(topic, comment))?.state).toBe('done')
  expect(await read()).toHaveLength(length + 1)
  const posted = newestOf(await read(), 'u-18442')
  club.mockRejectedValueOnce(new Error('no signal'))
  expect((await AddCommentsApi(topic, comment))?.state).toBe('refused')
  loseNextAnswer(club)
  expect((await DeleteComments(topic, posted)).state).toBe('done')
  expect(await read()).toHaveLength(length)
})

it('asks a visitor to sign in instead of posting, and takes no failure for a success', async () => {
  club.mockRejectedValueOnce(new Error('no signal'))
  expect((await AddCommentsApi(topic, comment))?.state).toBe('refused')
  await newDevice()
  expect(await AddCommentsApi(topic, comment)).toBeUndefined()
})

it.each([
  ['the first page', 12, 0, 5],
  ['one page more', 12, 5, 10],
  ['what is left', 12, 10, 12],
])('shows %s', (_, all, shown, expected) => {
  const list = Array.from({ length: all }, () => blank(Comment))
  expect(LimitCommentList(list, shown)).toHaveLength(expected)
})
