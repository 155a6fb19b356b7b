/**
 * The phone's back key closes what lies over a screen before it leaves the screen. For that, each open
 * layer has a history entry of its own, at the same address.
 *
 * A component that is on the page only while its layer is open calls `useBackKey`. One that stays, and opens and closes a
 * layer or takes steps, draws a `BackStep` as long as there is something to go back from.
 */
import { computed, signal } from '@preact/signals'
import { useEffect, useRef } from 'preact/hooks'
import { arrivals, isSteppingBack, shownScreen } from './router'

interface Layer {
  /** The visit of the screen below it, and that screen's place in the history. */
  readonly visit: number
  readonly depth: number
  close(): void
}

const layers: Layer[] = []
const drawn = signal(0)
/** Whether something lies open over the screen: nothing else opens over that by itself. */
export const isCovered = computed(() => drawn.value > 0)

/** How many layers the history entry on the page was made for, and over which screen. */
let entry = { arrivals, depth: 0, layers: 0 }

const currentVisit = (): number => shownScreen.peek()?.visit ?? 0

const layersOfEntry = (): number => history.state?.layers ?? 0
const depthOfEntry = (): number => history.state?.depth ?? 0

function follow(): void {
  if (isSteppingBack) {
    entry.layers = 0
    return
  }
  const depth = depthOfEntry()
  // Whoever has gone on since, or steps back over several screens at once, has left no layer of this one.
  const left = entry.arrivals === arrivals && entry.depth === depth ? entry.layers : 0
  const reached = layersOfEntry()
  // What still lies over the screen that is left says nothing about this one.
  const open = layers.filter(layer => layer.depth === depth).length
  entry = { arrivals, depth, layers: Math.min(reached, Math.max(left, open)) }
  // The entry of a layer that was closed by a tap is still there, but means nothing to the person. It isn't
  // taken away at the tap, because the same tap may be opening another screen.
  if (Math.max(left, reached) > open) history.back()
  else for (const layer of layers.splice(reached).reverse()) layer.close()
}

/** Passes what closed layers have left in the history, also those of the page before it was loaded anew. */
export const followBackKey = (): void => addEventListener('popstate', follow)

/** Closes what lay over a screen that is no longer there: an opened notification leads on from anywhere. */
export function closeLeftLayers(): void {
  for (const layer of layers.filter(({ visit }) => visit !== currentVisit()).reverse()) layer.close()
}

/** Calls `close` when the back key is pressed while the component is on the page. */
export function useBackKey(close: () => void): void {
  const latest = useRef(close)
  latest.current = close
  useEffect(() => {
    const layer = { visit: currentVisit(), depth: depthOfEntry(), close: () => latest.current() }
    layers.push(layer)
    drawn.value++
    followBackKey()
    if (layersOfEntry() < layers.length) history.pushState({ ...history.state, layers: layers.length }, '')
    // The entry may be one that layers closed by a tap have left, and count those, too.
    entry = { arrivals, depth: depthOfEntry(), layers: layersOfEntry() }
    return () => {
      drawn.value--
      const index = layers.indexOf(layer)
      if (index >= 0) layers.splice(index, 1)
    }
  }, [])
}

/** Gives the back key one more step while it is drawn. */
export function BackStep({ onBack }: { readonly onBack: () => void }): null {
  useBackKey(onBack)
  return null
}
