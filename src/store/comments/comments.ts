/** The comments of a topic: they live at the club, and are asked for anew after every change. */
import { signal } from '@preact/signals'
import { clubChange } from '../../common/club_change'
import { CheckOnline } from '../../common/connectivity'
import type { Ending } from '../../common/ending'
import { callInLanguage } from '../../common/language'
import { CheckLogin, callAsMember, markMember } from '../../common/sign_in'
import { onLeave } from '../../common/wipe'
import { first } from '../../core_service/database'
import { MEMBER } from '../../core_service/tables'
import { kindOf } from '../../runtime/errors'
import { tell } from '../../runtime/messages'
import { blank } from '../../runtime/record'
import { t } from '../../runtime/texts'
import { judge } from '../ratings'
import { draftOn, dropDraft } from './drafts'
import {
  ApiV_versionCommentByTopic_Post,
  ApiV_versionComments_DELETE,
  ApiV_versionCommentsByTopic_Get,
  CheckShowComments,
  Comment,
  type Replies,
} from './endpoints'

export interface Topic {
  readonly TopicType: string
  readonly TopicId: string
}

export const nameOf = ({ TopicType, TopicId }: Topic): string => `${TopicType} ${TopicId}`

const inputsOf = ({ TopicType, TopicId }: Topic) => ({ topicType: TopicType, topicId: TopicId })

export interface Comments {
  /** The oldest first, each with its answers. */
  readonly CommentList: readonly Comment[]
  readonly ShowComments: boolean
  /** In stars; 0 when nobody has given any. */
  readonly Rating_Media: number
  readonly Rating_Votes: number
}

/** The ids of all that the club has told of. */
const known = new Set<string>()

/** Whether it can be answered and deleted: the club gives each comment its id. */
export const isKnown = (commentId: string): boolean => known.has(commentId)

function commentsOf(told: readonly Comment[], ShowComments: boolean): Comments {
  const { average, votes } = judge(told)
  return {
    CommentList: told.toSorted((a, b) => a.postDate.getTime() - b.postDate.getTime()),
    ShowComments,
    Rating_Media: average,
    Rating_Votes: votes,
  }
}

/** Without an answer from the club it throws. */
export async function GetComments(topic: Topic): Promise<Comments> {
  const [{ Response }, { isShowComments }] = await Promise.all([
    callInLanguage(ApiV_versionCommentsByTopic_Get, inputsOf(topic)),
    callInLanguage(CheckShowComments, {}),
  ])
  for (const { commentId } of withReplies(Response)) known.add(commentId)
  return commentsOf(Response, isShowComments)
}

let ahead: { readonly name: string; readonly comments: Promise<Comments> } | undefined

/** Asks for the comments of a topic whose page is still to come. */
export function askAhead(topic: Topic): void {
  const comments = GetComments(topic)
  // Whoever shows them hears of it.
  comments.catch(() => {})
  ahead = { name: nameOf(topic), comments }
}

/** The comments that were asked for ahead, once, or else as they are now. */
export function takeComments(topic: Topic): Promise<Comments> {
  const asked = ahead?.name === nameOf(topic) ? ahead.comments : undefined
  ahead = undefined
  const ask = () => GetComments(topic)
  return asked?.catch(ask) ?? ask()
}

const pageLength = 5

/** The comments that show once another page has been added to those that do. */
export const LimitCommentList = (FullCommentList: readonly Comment[], ParentCount: number): readonly Comment[] =>
  FullCommentList.slice(0, ParentCount + pageLength)

export interface Posted {
  readonly CommentText: string
  /** The comment that it answers, if any. */
  readonly CommentParentId: string
  readonly rating: number
}

/** What the club has done for the member; with neither of the two, what it may have done for somebody else. */
interface Change {
  readonly topic: Topic
  readonly posted?: Posted
  /** The id of the comment that has gone. */
  readonly deleted?: string
  /** Known late, the club may have told of it already. */
  readonly isLate?: boolean
}

/** The last change that the club has made: whoever shows the topic shows it at once, and reads all of it anew. */
export const lastChange = signal<Change | undefined>(undefined)

/** Finds what a member has posted among the comments. */
const isOwn =
  (member: string, { CommentText, CommentParentId }: Posted) =>
  ({ userId, text, parentId }: Replies): boolean =>
    userId === member && text === CommentText.trim() && parentId === CommentParentId

/** The comments with a change that they don't tell of yet. */
export function afterChange(
  { CommentList, ShowComments }: Comments,
  { posted, deleted, isLate }: Change,
  author: Pick<Comment, 'userId' | 'userDisplayName'>,
): Comments {
  const isToldOf = isLate && posted && withReplies(CommentList).some(isOwn(author.userId, posted))
  const own =
    posted && !isToldOf
      ? blank(Comment, {
          ...author,
          commentId: `own-${Date.now()}`,
          parentId: posted.CommentParentId,
          postDate: new Date(),
          text: posted.CommentText.trim(),
          Rating: posted.rating,
        })
      : undefined
  const isLeft = ({ commentId }: Replies) => commentId !== deleted
  const left = CommentList.filter(isLeft).map(comment => ({
    ...comment,
    replies: [...comment.replies.filter(isLeft), ...(own?.parentId === comment.commentId ? [own] : [])],
  }))
  return commentsOf(own && !own.parentId ? [...left, own] : left, ShowComments)
}

const withReplies = (comments: readonly Comment[]): readonly Replies[] =>
  comments.flatMap(comment => [comment, ...comment.replies])

const everythingOn = async (topic: Topic) => withReplies((await GetComments(topic)).CommentList)

/** The id of what this member has said last, be it an answer. */
export const newestOf = (comments: readonly Comment[], member: string): string =>
  withReplies(comments)
    .filter(({ userId }) => userId === member)
    .toSorted((one, next) => one.postDate.getTime() - next.postDate.getTime())
    .at(-1)?.commentId ?? ''

async function post(topic: Topic, { CommentText, CommentParentId: parentId, rating }: Posted): Promise<void> {
  await callAsMember('AddCommentsApi', ApiV_versionCommentByTopic_Post, {
    ...inputsOf(topic),
    Request: blank(Comment, { ...inputsOf(topic), text: CommentText, parentId, Rating: rating }),
    parentId,
  })
}

const isGone = async (topic: Topic, commentId: string) =>
  (await everythingOn(topic)).every(comment => comment.commentId !== commentId)

async function remove(topic: Topic, commentId: string): Promise<void> {
  try {
    await callAsMember('DeleteComments', ApiV_versionComments_DELETE, { ...inputsOf(topic), commentId })
  } catch (error) {
    // The club refuses what is gone already, too.
    if (kindOf(error) !== 'user' || !(await isGone(topic, commentId))) throw error
  }
}

/** How many comments are being deleted: whoever has that done knows that theirs was published. */
let deletions = 0
onLeave(() => {
  deletions = 0
})

/** One for both, since what was posted may be deleted. */
const change = clubChange<Change, readonly string[]>('Comments.change', {
  async send({ topic, posted, deleted }) {
    if (posted) await post(topic, posted)
    if (deleted) await remove(topic, deleted)
    return ''
  },
  // Some say the same again.
  before: () => [...known],
  async isDone({ topic, posted, deleted = '' }, before) {
    if (!posted) return isGone(topic, deleted)
    const { ExternalId } = await first(MEMBER)
    const fresh = (await everythingOn(topic)).filter(({ commentId }) => !before.includes(commentId))
    return fresh.some(isOwn(ExternalId, posted))
  },
  nameOf: ({ deleted }) => (deleted ? t('COMMENTS-2-9', 'Eliminação do comentário') : t('COMMENTS-2-5', 'Comentário')),
  onDone(done, isLate) {
    const name = nameOf(done.topic)
    // Known late, it leaves alone what was typed since.
    if (draftOn(name).text === done.posted?.CommentText) dropDraft(name)
    lastChange.value = { ...done, isLate }
    if (done.posted && deletions === 0) tell(t('COMMENTS-2-7', 'Comentário publicado.'), 'success')
  },
})

/** Answers nothing for a visitor, who has to sign in first. */
export async function AddCommentsApi(topic: Topic, posted: Posted): Promise<Ending | undefined> {
  if (!(await CheckLogin())) return undefined
  const ending = await change({ topic, posted })
  // What it answers may have been deleted meanwhile.
  if (ending.state === 'refused' && posted.CommentParentId && CheckOnline()) lastChange.value = { topic }
  return ending
}

export function DeleteComments(topic: Topic, commentId: string): Promise<Ending> {
  deletions++
  const isStillHere = markMember()
  return change({ topic, deleted: commentId }).finally(() => {
    if (isStillHere()) deletions--
  })
}
