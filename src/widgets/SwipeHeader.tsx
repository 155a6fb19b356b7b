import './SwipeHeader.css'
import type { ComponentChildren } from 'preact'
import { t } from '../runtime/texts'
import { IconButton } from './IconButton'
import { useSwipe } from './swipe'

interface SwipeHeaderProps {
  readonly title: ComponentChildren
  /** Nothing where this is the first item. */
  readonly onPrevious?: () => void
  /** Nothing where this is the last item. */
  readonly onNext?: () => void
}

/** Names one of several lists that lie side by side, and leads to its neighbours by tap or swipe. */
export function SwipeHeader({ title, onPrevious, onNext }: SwipeHeaderProps) {
  const swipes = useSwipe({ onLeft: onNext, onRight: onPrevious })
  return (
    <div class="swipe-header" {...swipes}>
      <IconButton
        icon="back"
        label={t('WIDGETS-PREVIOUS', 'Anterior')}
        disabled={!onPrevious}
        onTap={() => onPrevious?.()}
      />
      <h2>{title}</h2>
      <IconButton icon="forward" label={t('WIDGETS-NEXT', 'Seguinte')} disabled={!onNext} onTap={() => onNext?.()} />
    </div>
  )
}
