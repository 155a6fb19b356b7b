import './CommentForm.css'
import { useLayoutEffect, useRef, useState } from 'preact/hooks'
import { CheckOnline, isOnline, tellOffline } from '../../common/connectivity'
import { isSignedIn } from '../../common/sign_in'
import { useBackKey } from '../../runtime/back_key'
import { guarded } from '../../runtime/errors'
import { tell } from '../../runtime/messages'
import { t } from '../../runtime/texts'
import { IconButton } from '../../widgets/buttons/IconButton'
import { FieldFrame } from '../../widgets/fields/FieldFrame'
import { Icon } from '../../widgets/pictures/Icon'
import { ProductStarPoints } from '../ProductStarPoints'
import { GetStarRatingId } from '../ratings'
import { SignInFirst } from '../SignInFirst'
import { AddCommentsApi, type Topic } from './comments'
import type { Replies } from './endpoints'
import { useKeyboard } from './use_keyboard'

/** What was typed and not sent yet, by topic: it outlives the form, and a sign-in on the way. */
const drafts = new Map<string, { readonly text: string; readonly rating: number }>()

/** With less than this left above the keyboard, the stars give way to the text. */
const lowest = 420

interface CommentFormProps {
  readonly topic: Topic
  /** The comment or the answer that is answered, if any. */
  readonly answered: Replies | undefined
  readonly onPosted: () => void
  readonly onClose: () => void
}

/** Rises from the foot of the page, so that the comment that is answered can be read meanwhile. */
export function CommentForm({ topic, answered, onPosted, onClose }: CommentFormProps) {
  const name = `${topic.TopicType} ${topic.TopicId}`
  const [draft, setDraft] = useState(drafts.get(name) ?? { text: '', rating: 0 })
  const [isMissing, setMissing] = useState(false)
  const [isSubmiting, setSubmiting] = useState(false)
  const [isSignedOut, setSignedOut] = useState(false)
  const form = useRef<HTMLFormElement>(null)
  const area = useRef<HTMLTextAreaElement>(null)
  const { left, covered } = useKeyboard()
  useBackKey(onClose)

  useLayoutEffect(() => area.current?.focus({ preventScroll: true }), [answered])
  useLayoutEffect(() => {
    if (!area.current) return
    area.current.style.height = 'auto'
    area.current.style.height = `${area.current.scrollHeight}px`
  }, [draft.text])
  useLayoutEffect(() => {
    if (!form.current) return
    const { style } = document.documentElement
    const height = form.current.offsetHeight + Number.parseFloat(getComputedStyle(form.current).bottom)
    // What floats and what is scrolled to keeps above the form.
    style.setProperty('--page-bottom', `${height}px`)
    const comment = document.getElementById(`comment-${answered?.commentId}`)
    comment?.scrollIntoView({ block: 'nearest', behavior: 'smooth' })
    return () => {
      style.removeProperty('--page-bottom')
    }
  }, [answered, left, draft.text, isMissing, isOnline.value])

  const change = (changes: Partial<typeof draft>) => {
    const next = { ...draft, ...changes }
    drafts.set(name, next)
    setDraft(next)
    setMissing(false)
  }

  async function SubmitComment(): Promise<void> {
    if (!CheckOnline()) return tellOffline()
    if (draft.text.trim() === '') return setMissing(true)
    setSubmiting(true)
    const Logged = await guarded('ShareAndComment_Widget.SubmitComment', undefined, () =>
      AddCommentsApi(topic, {
        CommentText: draft.text,
        // Who answers an answer speaks under the same comment.
        CommentParentId: answered?.parentId || answered?.commentId || '',
        rating: draft.rating,
      }),
    )
    setSubmiting(false)
    if (Logged) {
      change({ text: '' })
      onPosted()
    } else if (isSignedIn.value) {
      tell(t('ERROR-1', 'Ocorreu um erro. Por favor tente de novo mais tarde.'), 'error')
    } else {
      setSignedOut(true)
    }
  }

  const heading = answered
    ? t('COMMENTS-2-4', 'Responder a {name}', { name: answered.userDisplayName })
    : t('SHOP-2-7-1', 'Dá-nos a tua opinião')
  return (
    <form
      ref={form}
      class={left < lowest ? 'comment-form low' : 'comment-form'}
      style={covered ? { bottom: `${covered}px` } : {}}
      aria-label={heading}
      onSubmit={event => {
        event.preventDefault()
        SubmitComment()
      }}
    >
      <div class="between">
        <strong>{heading}</strong>
        <IconButton icon="close" label={t('MENU-3-3', 'Fechar')} onTap={onClose} />
      </div>
      <ProductStarPoints Points={GetStarRatingId(draft.rating)} size={28} OnChangeStar={rating => change({ rating })} />
      <div class="comment-form-line">
        <FieldFrame
          label={t('COMMENTS-2-5', 'Comentário')}
          isLabelHidden
          error={isMissing ? t('Validation.Mandatory', 'Campo obrigatório.') : undefined}
        >
          {ties => (
            <textarea
              {...ties}
              ref={area}
              rows={1}
              maxLength={1000}
              readOnly={isSubmiting}
              value={draft.text}
              onInput={event => change({ text: event.currentTarget.value })}
            />
          )}
        </FieldFrame>
        <button
          type="submit"
          class="comment-form-send"
          aria-label={t('COMMENTS-2-6', 'Publicar')}
          aria-busy={isSubmiting}
          disabled={isSubmiting}
        >
          <Icon name="check" />
        </button>
      </div>
      {isSignedOut && (
        <SignInFirst
          reason={t('COMMENTS-2-3', 'Um comentário leva o teu nome. O que escreveste fica guardado até voltares.')}
          onClose={() => setSignedOut(false)}
        />
      )}
    </form>
  )
}
