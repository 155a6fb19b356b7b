import './Comment_Item.css'
import { useLayoutEffect, useRef, useState } from 'preact/hooks'
import { ago } from '../../common/ago'
import { isOnline } from '../../common/connectivity'
import { giveFocus } from '../../runtime/focus'
import { t } from '../../runtime/texts'
import { IconButton } from '../../widgets/buttons/IconButton'
import { Icon } from '../../widgets/pictures/Icon'
import { Picture } from '../../widgets/pictures/Picture'
import { ProductStarPoints } from '../ProductStarPoints'
import { GetStarRatingId } from '../ratings'
import { isKnown } from './comments'
import type { Replies } from './endpoints'

/** A text that is drawn higher than this, in pixels, is folded. */
const highest = 79

interface Comment_ItemProps {
  readonly comment: Replies
  readonly isTheOwner: boolean
  /** It is being deleted. */
  readonly ShowLoading: boolean
  readonly OnDeleteComment: () => void
  readonly TriggerCommentTextArea: () => void
}

/** One comment, or one answer. What people write is shown as it is, never as markup. */
export function Comment_Item(props: Comment_ItemProps) {
  const { comment, isTheOwner, ShowLoading, OnDeleteComment, TriggerCommentTextArea } = props
  const { userDisplayName, photoUrl, postDate, text, Rating } = comment
  /** The club has to tell its id before anything can be done with it. */
  const isNew = !isKnown(comment.commentId)
  const paragraph = useRef<HTMLParagraphElement>(null)
  const [isExpandable, setExpandable] = useState(false)
  const [isCollapsed, setCollapsed] = useState(false)
  const [isMoreOptionOpen, setMoreOptionOpen] = useState(false)
  useLayoutEffect(() => {
    const isLong = (paragraph.current?.offsetHeight ?? 0) > highest
    setExpandable(isLong)
    setCollapsed(isLong)
  }, [])

  return (
    <article id={`comment-${comment.commentId}`} class="comment-item" aria-busy={ShowLoading}>
      {photoUrl ? (
        <Picture address={photoUrl} ratio={1} />
      ) : (
        <span class="comment-item-letter" aria-hidden="true">
          {userDisplayName.slice(0, 1)}
        </span>
      )}
      <div>
        <div class="comment-item-head">
          <h3>{userDisplayName}</h3>
          <time>{ago(postDate)}</time>
        </div>
        {Rating > 0 && <ProductStarPoints Points={GetStarRatingId(Rating)} />}
        <p ref={paragraph} class={isCollapsed ? 'comment-item-text collapsed' : 'comment-item-text'}>
          {text}
        </p>
        <div class="comment-item-actions">
          {isExpandable && (
            <button type="button" onClick={() => setCollapsed(!isCollapsed)}>
              {isCollapsed ? t('COMMENTS-1-5', 'Ver Mais') : t('COMMENTS-1-7', 'Ver Menos')}
              <Icon name={isCollapsed ? 'down' : 'up'} size={16} />
            </button>
          )}
          <button type="button" disabled={isNew} onClick={TriggerCommentTextArea}>
            {t('COMMENTS-2-1', 'Responder')}
          </button>
          {isTheOwner && (
            <IconButton
              icon="options"
              label={t('COMMENTS-2-2', 'Mais opções')}
              isExpanded={isMoreOptionOpen}
              disabled={ShowLoading || isNew}
              onTap={() => setMoreOptionOpen(!isMoreOptionOpen)}
            />
          )}
          {isTheOwner && isMoreOptionOpen && (
            <button
              type="button"
              disabled={ShowLoading || !isOnline.value}
              onClick={({ currentTarget }) => {
                giveFocus(currentTarget.previousElementSibling)
                setMoreOptionOpen(false)
                OnDeleteComment()
              }}
            >
              {t('COMMENTS-1-3', 'Apagar')}
            </button>
          )}
        </div>
      </div>
    </article>
  )
}
