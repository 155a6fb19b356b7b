/** The comments of a topic: they live at the club, and are asked for anew after every change. */
import { callInLanguage } from '../../common/language'
import { CheckLogin, callAsMember } from '../../common/sign_in'
import { blank } from '../../runtime/record'
import { judge } from '../ratings'
import {
  ApiV_versionCommentByTopic_Post,
  ApiV_versionComments_DELETE,
  ApiV_versionCommentsByTopic_Get,
  CheckShowComments,
  Comment,
} from './endpoints'

export interface Topic {
  readonly TopicType: string
  readonly TopicId: string
}

const inputsOf = ({ TopicType, TopicId }: Topic) => ({ topicType: TopicType, topicId: TopicId })

export interface Comments {
  /** The oldest first, each with its answers. */
  readonly CommentList: readonly Comment[]
  readonly ShowComments: boolean
  /** In stars; 0 when nobody has given any. */
  readonly Rating_Media: number
  readonly Rating_Votes: number
}

/** Without an answer from the club it throws. */
export async function GetComments(topic: Topic): Promise<Comments> {
  const [{ Response }, { isShowComments }] = await Promise.all([
    callInLanguage(ApiV_versionCommentsByTopic_Get, inputsOf(topic)),
    callInLanguage(CheckShowComments, {}),
  ])
  const { average, votes } = judge(Response)
  return {
    CommentList: Response.toSorted((a, b) => a.postDate.getTime() - b.postDate.getTime()),
    ShowComments: isShowComments,
    Rating_Media: average,
    Rating_Votes: votes,
  }
}

const pageLength = 5

/** The comments that show once another page has been added to those that do. */
export const LimitCommentList = (FullCommentList: readonly Comment[], ParentCount: number): readonly Comment[] =>
  FullCommentList.slice(0, ParentCount + pageLength)

interface Posted {
  readonly CommentText: string
  /** The comment that it answers, if any. */
  readonly CommentParentId: string
  readonly rating: number
}

/** Answers false for a visitor, who has to sign in first; a comment that did not reach the club is an error. */
export async function AddCommentsApi(topic: Topic, { CommentText, CommentParentId, rating }: Posted): Promise<boolean> {
  if (!(await CheckLogin())) return false
  const parentId = CommentParentId
  await callAsMember('AddCommentsApi', ApiV_versionCommentByTopic_Post, {
    ...inputsOf(topic),
    Request: blank(Comment, { ...inputsOf(topic), text: CommentText, parentId, Rating: rating }),
    parentId,
  })
  return true
}

export async function DeleteComments(topic: Topic, commentId: string): Promise<void> {
  await callAsMember('DeleteComments', ApiV_versionComments_DELETE, { ...inputsOf(topic), commentId })
}
