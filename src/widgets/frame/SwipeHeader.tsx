import './SwipeHeader.css'
import type { ComponentChildren } from 'preact'
import { useId } from 'preact/hooks'
import { t } from '../../runtime/texts'
import { Chip } from '../buttons/Chip'
import { IconButton } from '../buttons/IconButton'
import { useSwipe } from '../touch/swipe'

interface TwoTabs {
  readonly titles: readonly [string, string]
  /** 0 or 1; the screen keeps it. */
  readonly active: number
  readonly onTabChange: (active: number) => void
}

interface SwipeHeaderProps {
  readonly title: ComponentChildren
  /** Nothing where this is the first item. */
  readonly onPrevious?: () => void
  /** Nothing where this is the last item. */
  readonly onNext?: () => void
  /** Two contents of the same item, one of which shows. */
  readonly tabs?: TwoTabs
}

/** Names one of several lists that lie side by side, and leads to its neighbours by tap or swipe. */
export function SwipeHeader({ title, onPrevious, onNext, tabs }: SwipeHeaderProps) {
  const id = useId()
  const swipes = useSwipe({ onLeft: onNext, onRight: onPrevious })
  return (
    <div class="swipe-header" {...swipes}>
      <div class="between">
        <IconButton
          icon="back"
          label={t('WIDGETS-PREVIOUS', 'Anterior')}
          about={id}
          disabled={!onPrevious}
          onTap={() => onPrevious?.()}
        />
        <h2 id={id}>{title}</h2>
        <IconButton
          icon="forward"
          label={t('WIDGETS-NEXT', 'Seguinte')}
          about={id}
          disabled={!onNext}
          onTap={() => onNext?.()}
        />
      </div>
      {tabs && (
        <div class="swipe-header-tabs">
          {tabs.titles.map((name, number) => (
            <Chip key={name} selected={number === tabs.active} onTap={() => tabs.onTabChange(number)}>
              {name}
            </Chip>
          ))}
        </div>
      )}
    </div>
  )
}
