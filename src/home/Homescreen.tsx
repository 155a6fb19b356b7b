import type { ComponentChildren } from 'preact'
import { useEffect, useState } from 'preact/hooks'
import { useSync } from '../common/use_sync'
import { useLive } from '../core_service/live'
import { MatchCenter } from '../matches/MatchCenter'
import { latestMatches } from '../matches/queries'
import { ZoltenMessages } from '../partners/ZoltenMessages'
import { Layout } from '../widgets/frame/Layout'
import { KeyMessage } from './KeyMessage'
import { keyMessages } from './slides'
import { TimeLine, useTimeLine } from './TimeLine'

/** The news waits no longer than this for what stands above it, in milliseconds. */
const patience = 3000

interface BelowTopProps {
  readonly hasNews: boolean
  /** The club has told what belongs above the news, or has not answered. */
  readonly isTopOver: boolean
  readonly children: ComponentChildren
}

/**
 * The news stand once what is above them has its size, so that nothing moves under the eyes of somebody who reads. A phone
 * that has it already waits for nobody.
 */
function BelowTop({ hasNews, isTopOver, children }: BelowTopProps) {
  const isHeld = [useLive(keyMessages), useLive(latestMatches)].every(({ rows }) => rows.length > 0)
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    if (!hasNews) return
    const timer = setTimeout(setLate, patience, true)
    return () => clearTimeout(timer)
  }, [hasNews])
  return isHeld || isTopOver || isLate ? children : null
}

/** What the club wants everybody to see, the match of the day, and then all the news for as long as a person scrolls. */
export default function Homescreen() {
  const matches = useSync(async () => (await import('../matches/sync')).LocalSync_Lastest())
  const messages = useSync(async () => (await (await import('./sync')).LocalSync_KeyMessage()).IsSucess)
  const timeLine = useTimeLine()
  const again = async () => {
    await Promise.all([matches, messages, timeLine].map(refresh => refresh.again()))
  }
  const hasNews = timeLine.live.rows.length > 0
  return (
    <Layout heading="Quelmar" onPullToRefresh={again}>
      <ZoltenMessages isScreenThere={hasNews} />
      <KeyMessage isLoading={!messages.isOver} />
      <MatchCenter isLoading={!matches.isOver} />
      <BelowTop hasNews={hasNews} isTopOver={matches.isOver && messages.isOver}>
        <TimeLine items={{ ...timeLine, again }} />
      </BelowTop>
    </Layout>
  )
}
