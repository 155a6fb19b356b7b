import './SportsData.css'
import { useSignal } from '@preact/signals'
import { useEffect, useRef } from 'preact/hooks'
import { useSync } from '../../common/use_sync'
import { guarded } from '../../runtime/errors'
import { locale } from '../../runtime/texts'
import { Pending } from '../../widgets/lists/Pending'
import { addWidgets, loadProvider, removeWidgets } from './provider'
import type { About, Widget } from './widgets'

interface SportsDataProps {
  readonly widgets: readonly Widget[]
  readonly about: About
  /** Tells the screens apart that share the script of the first generation. */
  readonly marker?: string
}

/** What the provider of sports data draws, one widget below the other. Without its scripts it can be asked for again. */
export function SportsData({ widgets, about, marker = '' }: SportsDataProps) {
  const isDrawn = useSignal(false)
  const isThere = useRef(true)
  const drawing = useSync(async () => {
    isDrawn.value ||= await guarded('SportsData.loadProvider', false, async () => {
      await loadProvider(widgets, marker)
      if (isThere.current) addWidgets(widgets, about)
      return true
    })
    return isDrawn.value
  })
  useEffect(
    () => () => {
      isThere.current = false
      removeWidgets(widgets)
    },
    [],
  )
  return (
    <div class="sports-data">
      {!isDrawn.value && <Pending refresh={drawing} height={72} />}
      {widgets.map(({ name, container, isNamed, hasLanguage }) => (
        <div
          key={name}
          class={`sr-widget ${container}`}
          {...(isNamed && { 'data-sr-widget': name, 'data-sr-match-id': about.matchId })}
          {...(hasLanguage && { 'data-sr-lang': locale.value.slice(0, 2) })}
        />
      ))}
    </div>
  )
}
