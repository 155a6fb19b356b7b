/** What the app asks the club about comments. A topic is what is commented on: its type ("product") and its id. */
import { memberInputs } from '../../common/endpoints'
import {
  boolean,
  dateTime,
  integer,
  list,
  longInteger,
  named,
  type RecordOf,
  record,
  shape,
  text,
} from '../../runtime/record'
import { serverAction } from '../../runtime/server_action'

const written = {
  topicId: text(),
  topicType: text(),
  commentId: text(),
  // The comment that this one answers; empty for one on the topic itself.
  parentId: text(),
  userId: text(),
  photoUrl: text(),
  userDisplayName: text(),
  postDate: dateTime(),
  status: text(),
  text: text(1000),
}

const judged = {
  Title: named('title', text()),
  // 1 to 5 stars; 0 for none.
  Rating: named('rating', longInteger()),
}

export const Replies = shape({ ...written, ...judged })
export type Replies = RecordOf<typeof Replies>

export const Comment = shape({ ...written, replies: list(Replies), ...judged })
export type Comment = RecordOf<typeof Comment>

export const Quelmar_Plavo_Web_Objects_Entities_Comments_Rating = shape({
  id: text(),
  topicType: text(),
  topicId: text(),
  value: integer(),
})

export const topic = { topicType: text(), topicId: text() }
export const rating = { Response: record(Quelmar_Plavo_Web_Objects_Entities_Comments_Rating) }

export const ApiV_versionCommentsByTopic_Get = serverAction(
  'QMR_Library',
  'ApiV_versionCommentsByTopic_Get',
  { version: text(), ...topic },
  { Response: list(Comment) },
)

/** The author is the member whose authorization it is, whatever `Request` says. */
export const ApiV_versionCommentByTopic_Post = serverAction(
  'QMR_Library',
  'ApiV_versionCommentByTopic_Post',
  { ...topic, Request: record(Comment), parentId: text(), ...memberInputs },
  {},
)

export const ApiV_versionComments_DELETE = serverAction(
  'QMR_Library',
  'ApiV_versionComments_DELETE',
  { version: text(), ...topic, commentId: text(), Authorization: text() },
  {},
)

/** The club's switch for all comments. */
export const CheckShowComments = serverAction(
  'QMR_BusinessLogic',
  'CheckShowComments',
  {},
  { isShowComments: boolean() },
)
