import './CommentForm.css'
import { useLayoutEffect, useRef, useState } from 'preact/hooks'
import { isOnline } from '../../common/connectivity'
import { isVisible } from '../../common/formats'
import { useSending } from '../../common/use_sending'
import { useBackKey } from '../../runtime/back_key'
import { useWayBack } from '../../runtime/focus'
import { t } from '../../runtime/texts'
import { IconButton } from '../../widgets/buttons/IconButton'
import { resting } from '../../widgets/buttons/resting'
import { FieldFrame } from '../../widgets/fields/FieldFrame'
import { Icon } from '../../widgets/pictures/Icon'
import { ProductStarPoints } from '../ProductStarPoints'
import { GetStarRatingId } from '../ratings'
import { SignInFirst } from '../SignInFirst'
import { AddCommentsApi, nameOf, type Topic } from './comments'
import { changeDraft, draftOn } from './drafts'
import type { Replies } from './endpoints'
import { useKeyboard } from './use_keyboard'

/** With less than this left above the keyboard, the stars give way to the text. */
const lowest = 420

/** A text that is too long is not cut: its author would not notice what went missing. */
const mostCharacters = 1000

function mistakeIn(text: string): string {
  const { length } = text.trim()
  if (!isVisible(text)) return t('Validation.Mandatory', 'Campo obrigatório.')
  if (length <= mostCharacters) return ''
  return t('COMMENTS-2-8', 'Um comentário tem até {most} caracteres. Este tem {length}.', {
    most: mostCharacters,
    length,
  })
}

interface CommentFormProps {
  readonly topic: Topic
  /** The comment or the answer that is answered, if any. */
  readonly answered: Replies | undefined
  readonly onClose: () => void
}

/** Rises from the foot of the page, so that the comment that is answered can be read meanwhile. */
export function CommentForm({ topic, answered, onClose }: CommentFormProps) {
  const name = nameOf(topic)
  const draft = draftOn(name)
  /** What is wrong with the text before the club sees it. */
  const [mistake, setMistake] = useState('')
  const [isSignedOut, setSignedOut] = useState(false)
  const form = useRef<HTMLFormElement>(null)
  const area = useRef<HTMLTextAreaElement>(null)
  const { left, covered } = useKeyboard()
  useBackKey(onClose)

  const SubmitComment = useSending(async () => {
    const found = mistakeIn(draft.text)
    setMistake(found)
    if (found) return undefined
    const ending = await AddCommentsApi(topic, {
      CommentText: draft.text,
      // Answers have one level: an answer to an answer stands under the same comment.
      CommentParentId: answered?.parentId || answered?.commentId || '',
      rating: draft.rating,
    })
    if (!ending) setSignedOut(true)
    return ending
  })

  useWayBack(form)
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
  }, [answered, left, draft.text, mistake, SubmitComment.refusal, isOnline.value])

  const change = (changes: Partial<typeof draft>) => {
    changeDraft(name, changes)
    setMistake('')
    SubmitComment.clear()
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
      onSubmit={SubmitComment.onSubmit}
      onKeyDown={event => event.key === 'Escape' && !isSignedOut && onClose()}
    >
      <div class="between">
        <strong>{heading}</strong>
        <IconButton icon="close" label={t('MENU-3-3', 'Fechar')} onTap={onClose} />
      </div>
      <ProductStarPoints
        Points={GetStarRatingId(draft.rating)}
        size={28}
        OnChangeStar={rating => change({ rating: rating === draft.rating ? 0 : rating })}
      />
      <div class="comment-form-line">
        <FieldFrame label={t('COMMENTS-2-5', 'Comentário')} isLabelHidden error={mistake || SubmitComment.refusal}>
          {ties => (
            <textarea
              {...ties}
              ref={area}
              rows={1}
              readOnly={SubmitComment.busy}
              value={draft.text}
              onInput={event => change({ text: event.currentTarget.value })}
            />
          )}
        </FieldFrame>
        <button
          type="submit"
          class="comment-form-send"
          aria-label={t('COMMENTS-2-6', 'Publicar')}
          aria-busy={SubmitComment.busy}
          {...resting(SubmitComment.busy)}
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
