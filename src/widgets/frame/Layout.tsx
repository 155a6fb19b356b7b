import './Layout.css'
import type { ComponentChildren } from 'preact'
import { useLayoutEffect } from 'preact/hooks'
import { CheckOnline } from '../../common/connectivity'
import { hasDatabase } from '../../core_service/connection'
import { giveFocus } from '../../runtime/focus'
import { markScreen } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { IconButton } from '../buttons/IconButton'
import { Crest } from '../pictures/Crest'
import { PullToRefresh } from '../touch/PullToRefresh'
import { ReturnBar } from './ReturnBar'

interface LayoutProps {
  /** The name of the screen; empty while it is unknown, or where it stands in the content. */
  readonly heading: ComponentChildren
  /** Names to choose from; they stand in the place of the heading, which is then only heard. */
  readonly names?: ComponentChildren
  /** Inner screens show a back arrow; the main areas, which have none, the crest. */
  readonly onBack?: () => void
  /** Up to two `IconButton`s at the right of the header. */
  readonly actions?: ComponentChildren
  readonly children: ComponentChildren
  /** The one main button of a screen with one task; it stays above the bottom bar. */
  readonly footer?: ComponentChildren
  /** What lies over the screen: a `Sheet`. */
  readonly overlay?: ComponentChildren
  /** Runs when the person has pulled the content down, and there is a connection. */
  readonly onPullToRefresh?: () => Promise<unknown>
}

/** What each screen has, and where somebody can be before the rest has come. */
const lasting = ['h1', '.layout-header .left-action button']

/** Gives the focus back to whichever of them had it in the frame that was there before. */
let keepFocus = () => {}

/** A screen that was loaded may be another component, with a frame of its own: whoever was there still is. */
function useKeptFocus(): void {
  useLayoutEffect(() => {
    keepFocus()
    const isStillHere = markScreen()
    return () => {
      const place = lasting.find(each => document.activeElement?.matches(each))
      keepFocus = () => {
        if (place && isStillHere()) giveFocus(document.querySelector(place))
      }
    }
  }, [])
}

/** What every screen returns. Text and lists keep the page's margin; `class="edge-to-edge"` reaches the edges. */
export function Layout({ heading, names, onBack, actions, children, footer, overlay, onPullToRefresh }: LayoutProps) {
  useKeptFocus()
  const content = <main class="layout-content">{children}</main>
  return (
    <div class="layout">
      <header class="layout-header">
        <ReturnBar
          left={onBack ? <IconButton icon="back" label={t('WIDGETS-BACK', 'Voltar')} onTap={onBack} /> : <Crest />}
          title={
            <>
              {heading && <h1 class={names ? 'heard' : undefined}>{heading}</h1>}
              {names}
            </>
          }
          right={actions}
          borderBottom={false}
        />
      </header>
      {onPullToRefresh ? (
        <PullToRefresh onPull={() => CheckOnline() && hasDatabase.value && onPullToRefresh()}>{content}</PullToRefresh>
      ) : (
        content
      )}
      {footer && <footer class="layout-footer">{footer}</footer>}
      {overlay}
    </div>
  )
}
