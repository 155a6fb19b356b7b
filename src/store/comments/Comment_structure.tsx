import './Comment_structure.css'
import { useEffect, useRef, useState } from 'preact/hooks'
import { member as memberRow } from '../../common/account/member_row'
import { isSignedIn } from '../../common/sign_in'
import { useSync } from '../../common/use_sync'
import { useFirst } from '../../core_service/live'
import { guarded } from '../../runtime/errors'
import { tell } from '../../runtime/messages'
import { t } from '../../runtime/texts'
import { Button } from '../../widgets/buttons/Button'
import { Pending } from '../../widgets/lists/Pending'
import { ProductStarPoints } from '../ProductStarPoints'
import { GetStarRatingId } from '../ratings'
import { Comment_Item } from './Comment_Item'
import { CommentForm } from './CommentForm'
import { type Comments, DeleteComments, GetComments, LimitCommentList, type Topic } from './comments'
import type { Replies } from './endpoints'
import { ShareAndComment_Widget } from './ShareAndComment_Widget'

interface Comment_structureProps extends Topic {
  readonly ShareTitle: string
  readonly SharePath: string
  /** Told the average and the number of ratings each time they have come, if there are any. */
  readonly Share_Rating: (value: number, votes: number) => void
}

/** What people say about a topic. Another topic begins anew, at its first page. */
export const Comment_structure = (props: Comment_structureProps) => (
  <TopicComments key={`${props.TopicType} ${props.TopicId}`} {...props} />
)

function TopicComments({ TopicType, TopicId, ShareTitle, SharePath, Share_Rating }: Comment_structureProps) {
  const topic = { TopicType, TopicId }
  const [comments, setComments] = useState<Comments>()
  const [ParentCount, setParentCount] = useState(0)
  const [deleted, setDeleted] = useState('')
  /** What the form is open for: an answer to a comment, or a comment on the topic itself. */
  const [subject, setSubject] = useState<Replies | 'topic'>()
  const member = useFirst(memberRow)

  const questions = useRef(0)
  /** Only the answer to the last question counts: the one before may not know yet what was posted meanwhile. */
  const load = () =>
    guarded('Comment_structure.load', undefined, async () => {
      const question = ++questions.current
      const found = await GetComments(topic)
      if (question === questions.current) setComments(found)
    })
  const refresh = useSync(load)
  useEffect(() => {
    if (comments?.Rating_Media) Share_Rating(comments.Rating_Media, comments.Rating_Votes)
  }, [comments])

  async function OnPostComment(): Promise<void> {
    setSubject(undefined)
    tell(t('COMMENTS-2-7', 'Comentário publicado.'), 'success')
    // The newest comment is the last one, and its author wants to see it.
    if (subject === 'topic') setParentCount(Number.POSITIVE_INFINITY)
    await load()
  }

  async function DeleteComment(CommentId: string): Promise<void> {
    setDeleted(CommentId)
    const isDeleted = await guarded('Comment_structure.DeleteComment', false, async () => {
      await DeleteComments(topic, CommentId)
      return true
    })
    if (isDeleted) {
      setParentCount(0)
      await load()
    } else {
      setDeleted('')
      tell(t('ERROR-1', 'Ocorreu um erro. Por favor tente de novo mais tarde.'), 'error')
    }
  }

  const { CommentList = [], ShowComments = true, Rating_Media = 0, Rating_Votes = 0 } = comments ?? {}
  const CommentsListSeen = LimitCommentList(CommentList, ParentCount)
  const item = (comment: Replies) => (
    <Comment_Item
      key={comment.commentId}
      comment={comment}
      isTheOwner={isSignedIn.value && comment.userId === member?.ExternalId}
      ShowLoading={comment.commentId === deleted}
      OnDeleteComment={() => DeleteComment(comment.commentId)}
      TriggerCommentTextArea={() => setSubject(comment)}
    />
  )

  return (
    <>
      {ShowComments && (
        <section class="comment-structure">
          <button type="button" class="comment-structure-rating" onClick={() => setSubject('topic')}>
            <strong class="heading">{t('SHOP-2-7-1', 'Dá-nos a tua opinião')}</strong>
            <span class="comment-structure-average">{Rating_Media.toFixed(1)}</span>
            <ProductStarPoints Points={GetStarRatingId(Rating_Media)} size={20} />
            <span class="small soft">
              {Rating_Votes === 0
                ? t('SHOP-2-1-1', 'Sem Avaliações')
                : `(${Rating_Votes} ${t('SHOP-2-1-2', 'avaliações')})`}
            </span>
          </button>
          <h2>{t('COMMENTS-1-1', 'Comentários')}</h2>
          {!comments && <Pending refresh={refresh} height={96} />}
          {comments && CommentList.length === 0 && <p>{t('COMMENTS-1-6', 'Sem Comentários')}</p>}
          {CommentsListSeen.map(comment => (
            <div key={comment.commentId} class="comment-structure-thread">
              {item(comment)}
              {comment.replies.map(item)}
            </div>
          ))}
          {CommentsListSeen.length < CommentList.length && (
            <Button kind="quiet" onTap={() => setParentCount(CommentsListSeen.length)}>
              {t('COMMENTS-1-4', 'Ver mais comentários')}
            </Button>
          )}
        </section>
      )}
      {subject ? (
        <CommentForm
          topic={topic}
          answered={subject === 'topic' ? undefined : subject}
          onPosted={OnPostComment}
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
