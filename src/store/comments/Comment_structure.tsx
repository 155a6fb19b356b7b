import './Comment_structure.css'
import { useEffect, useLayoutEffect, useRef, useState } from 'preact/hooks'
import { member as memberRow } from '../../common/account/member_row'
import { tellWhy } from '../../common/ending'
import { isSignedIn } from '../../common/sign_in'
import { useFirst } from '../../core_service/live'
import { goOnFrom } from '../../runtime/focus'
import { t } from '../../runtime/texts'
import { Button } from '../../widgets/buttons/Button'
import { Incomplete } from '../../widgets/lists/NotLoaded'
import { Pending } from '../../widgets/lists/Pending'
import { ProductStarPoints } from '../ProductStarPoints'
import { GetStarRatingId } from '../ratings'
import { Comment_Item } from './Comment_Item'
import { CommentForm } from './CommentForm'
import { DeleteComments, LimitCommentList, nameOf, newestOf, type Posted, type Topic } from './comments'
import { draftOn } from './drafts'
import type { Comment, Replies } from './endpoints'
import { ShareAndComment_Widget } from './ShareAndComment_Widget'
import { useComments } from './use_comments'

interface Comment_structureProps extends Topic {
  readonly ShareTitle: string
  readonly SharePath: string
  /** Told the average and the number of ratings each time they have come, if there are any. */
  readonly Share_Rating: (value: number, votes: number) => void
}

/** What people say about a topic. Another topic begins anew, at its first page. */
export const Comment_structure = (props: Comment_structureProps) => <TopicComments key={nameOf(props)} {...props} />

function TopicComments({ TopicType, TopicId, ShareTitle, SharePath, Share_Rating }: Comment_structureProps) {
  const topic = { TopicType, TopicId }
  const [ParentCount, setParentCount] = useState(0)
  const [deleted, setDeleted] = useState('')
  /** What was just posted: its author wants to see it, also far behind the others. */
  const [posted, setPosted] = useState<Posted>()
  /** What the form is open for: an answer to a comment, or a comment on the topic itself. */
  const [subject, setSubject] = useState<Replies | 'topic'>()
  const heading = useRef<HTMLHeadingElement>(null)
  const member = useFirst(memberRow)
  const author = {
    userId: member?.ExternalId ?? '',
    userDisplayName: `${member?.FirstName ?? ''} ${member?.LastName ?? ''}`,
  }
  const { comments, isIncomplete, change, refresh } = useComments(topic, author)
  useEffect(() => {
    if (comments?.Rating_Media) Share_Rating(comments.Rating_Media, comments.Rating_Votes)
  }, [comments])

  useEffect(() => {
    if (!change) return
    if (change.deleted) setParentCount(0)
    setPosted(change.posted)
    if (change.posted && !draftOn(nameOf(topic)).text) setSubject(undefined)
  }, [change])

  async function DeleteComment(CommentId: string): Promise<void> {
    setDeleted(CommentId)
    const ending = await DeleteComments(topic, CommentId)
    if (ending.state !== 'done') setDeleted('')
    tellWhy(ending)
  }
  useLayoutEffect(() => {
    if (deleted) goOnFrom(heading.current)
  }, [comments])

  const { CommentList = [], ShowComments = true, Rating_Media = 0, Rating_Votes = 0 } = comments ?? {}
  const CommentsListSeen = LimitCommentList(CommentList, ParentCount)
  const own = posted && newestOf(CommentList, author.userId)
  useLayoutEffect(() => {
    document.getElementById(`comment-${own}`)?.scrollIntoView({ block: 'center', behavior: 'smooth' })
  }, [posted])
  const item = (comment: Replies) => (
    <Comment_Item
      key={comment.commentId}
      comment={comment}
      isTheOwner={isSignedIn.value && comment.userId === author.userId}
      ShowLoading={comment.commentId === deleted}
      OnDeleteComment={() => DeleteComment(comment.commentId)}
      TriggerCommentTextArea={() => setSubject(comment)}
    />
  )

  const thread = (comment: Comment) => (
    <div key={comment.commentId} class="comment-structure-thread">
      {item(comment)}
      {comment.replies.map(item)}
    </div>
  )
  const threadOfOwn = CommentList.find(comment =>
    [comment, ...comment.replies].some(({ commentId }) => commentId === own),
  )

  return (
    <>
      {ShowComments && (
        <section class="comment-structure">
          <button type="button" class="comment-structure-rating" onClick={() => setSubject('topic')}>
            <strong class="heading">{t('SHOP-2-7-1', 'Dá-nos a tua opinião')}</strong>
            {comments && (
              <>
                <span class="comment-structure-average">{Rating_Media.toFixed(1)}</span>
                <ProductStarPoints Points={GetStarRatingId(Rating_Media)} size={20} />
                <span class="small soft">
                  {Rating_Votes === 0
                    ? t('SHOP-2-1-1', 'Sem Avaliações')
                    : `(${Rating_Votes} ${t('SHOP-2-1-2', 'avaliações')})`}
                </span>
              </>
            )}
          </button>
          <h2 ref={heading}>{t('COMMENTS-1-1', 'Comentários')}</h2>
          {!comments && <Pending refresh={refresh} height={96} />}
          {comments && CommentList.length === 0 && <p>{t('COMMENTS-1-6', 'Sem Comentários')}</p>}
          {CommentsListSeen.map(thread)}
          {CommentsListSeen.length < CommentList.length && (
            <Button kind="quiet" onTap={() => setParentCount(CommentsListSeen.length)}>
              {t('COMMENTS-1-4', 'Ver mais comentários')}
            </Button>
          )}
          {threadOfOwn && !CommentsListSeen.includes(threadOfOwn) && thread(threadOfOwn)}
          {comments && isIncomplete && <Incomplete onAgain={refresh.again} />}
        </section>
      )}
      {subject ? (
        <CommentForm
          topic={topic}
          answered={subject === 'topic' ? undefined : subject}
          onClose={() => setSubject(undefined)}
        />
      ) : (
        <ShareAndComment_Widget
          ShareAction_Title={ShareTitle}
          ShareAction_Path={SharePath}
          ShowComments={ShowComments}
          ShowPopUp={() => setSubject('topic')}
        />
      )}
    </>
  )
}
