import './FullView.css'
import type { ComponentChildren } from 'preact'
import { useLayoutEffect } from 'preact/hooks'
import { useBackKey } from '../runtime/back_key'
import { t } from '../runtime/texts'
import { Icon } from '../widgets/Icon'

interface FullViewProps {
  readonly title: string
  readonly onBack: () => void
  readonly children: ComponentChildren
}

/** One thing in the place of the whole card; the line above it leads back. */
export function FullView({ title, onBack, children }: FullViewProps) {
  useBackKey(onBack)
  useLayoutEffect(() => scrollTo(0, 0), [])
  return (
    <div class="full-view">
      <button
        type="button"
        class="full-view-back"
        aria-label={`${t('WIDGETS-BACK', 'Voltar')}: ${title}`}
        onClick={onBack}
      >
        <Icon name="back" />
        <span class="full-view-title">{title}</span>
      </button>
      {children}
    </div>
  )
}
