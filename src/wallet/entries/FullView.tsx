import './FullView.css'
import type { ComponentChildren } from 'preact'
import { useLayoutEffect } from 'preact/hooks'
import { useBackKey } from '../../runtime/back_key'
import { innerView } from './inner_view'

interface FullViewProps {
  readonly title: string
  readonly onBack: () => void
  readonly children: ComponentChildren
}

/** One thing in the place of the whole card. */
export function FullView({ title, onBack, children }: FullViewProps) {
  useBackKey(onBack)
  useLayoutEffect(() => {
    scrollTo(0, 0)
    innerView.value = { title, onBack }
    return () => {
      innerView.value = undefined
    }
  }, [title])
  return <div class="full-view">{children}</div>
}
