import './PullToRefresh.css'
import type { ComponentChildren } from 'preact'
import { useEffect, useRef, useState } from 'preact/hooks'
import { t } from '../../runtime/texts'

/** How far a pull must come for a refresh, in pixels, and by how much the finger is ahead of it. */
const distance = 40
const resistance = 2.5

/** Whether nothing that holds the touched element can be scrolled further up. */
function isAtTop(touched: EventTarget | null): boolean {
  for (let element = touched instanceof Element ? touched : null; element; element = element.parentElement) {
    if (element.scrollTop > 0) return false
  }
  return true
}

interface PullToRefreshProps {
  /** The notice stays until what it answers has settled; another pull asks again all the same. */
  readonly onPull: () => unknown
  readonly children: ComponentChildren
}

export function PullToRefresh({ onPull, children }: PullToRefreshProps) {
  const area = useRef<HTMLDivElement>(null)
  const notice = useRef<HTMLParagraphElement>(null)
  const [stage, setStage] = useState<'pulling' | 'far' | 'refreshing'>('pulling')
  const [running, setRunning] = useState(0)

  const refresh = useRef(async () => {})
  refresh.current = async () => {
    setStage('refreshing')
    setRunning(count => count + 1)
    try {
      await onPull()
    } finally {
      setRunning(count => count - 1)
    }
  }

  useEffect(() => {
    let start: Touch | undefined
    let pull = 0
    const follow = (to: number) => {
      pull = to
      if (pull > 0) setStage(pull < distance ? 'pulling' : 'far')
      notice.current?.classList.toggle('pulled', pull > 0)
      notice.current?.style.setProperty(
        'transform',
        pull > 0 ? `translate3d(0, ${Math.min(0, pull - distance)}px, 0)` : '',
      )
    }
    const onStart = ({ touches, target }: TouchEvent) => {
      follow(0)
      start = touches.length === 1 && isAtTop(target) ? touches[0] : undefined
    }
    const onMove = ({ touches: [finger] }: TouchEvent) => {
      if (!start || !finger) return
      const down = finger.clientY - start.clientY
      const isPull = pull > 0 || down > Math.abs(finger.clientX - start.clientX)
      if (isPull) follow(Math.max(0, down) / resistance)
      else start = undefined
    }
    const onEnd = () => {
      if (pull >= distance) refresh.current()
      follow(0)
    }
    const leaves = new AbortController()
    // Passive: the page never waits for these before it scrolls.
    const options = { passive: true, signal: leaves.signal }
    area.current?.addEventListener('touchstart', onStart, options)
    area.current?.addEventListener('touchmove', onMove, options)
    area.current?.addEventListener('touchend', onEnd, options)
    area.current?.addEventListener('touchcancel', () => follow(0), options)
    return () => leaves.abort()
  }, [])

  const texts = {
    pulling: t('PULL-1-1', 'Puxa para atualizar'),
    far: t('PULL-1-2', 'Larga para atualizar'),
    refreshing: t('PULL-1-3', 'A atualizar'),
  }
  return (
    <div class="pull-to-refresh" ref={area}>
      <div class="pull-to-refresh-notice">
        <p ref={notice} role="status" data-open={running > 0}>
          {texts[stage]}
        </p>
      </div>
      {children}
    </div>
  )
}
