import { useEffect, useState } from 'preact/hooks'
import { useSync } from '../common/use_sync'
import { MatchCenter } from '../matches/MatchCenter'
import { ZoltenMessages } from '../partners/ZoltenMessages'
import { Layout } from '../widgets/frame/Layout'
import { KeyMessage } from './KeyMessage'
import { TimeLine, useTimeLine } from './TimeLine'

/** The news waits no longer than this for what stands above it, in milliseconds. */
const patience = 3000

/**
 * Whether what stands above the news has taken its size, so that nothing moves under the eyes of somebody who reads. A
 * phone that has shown the home screen before knows it from the start.
 */
function useTop(hasNews: boolean, isOver: boolean): boolean {
  const [isReady, setReady] = useState(hasNews)
  useEffect(() => {
    if (!hasNews) return
    const timer = setTimeout(setReady, patience, true)
    return () => clearTimeout(timer)
  }, [hasNews])
  return isReady || isOver
}

/** What the club wants everybody to see, the match of the day, and then all the news for as long as a person scrolls. */
export default function Homescreen() {
  const matches = useSync(async () => (await import('../matches/sync')).LocalSync_Lastest())
  const keyMessages = useSync(async () => (await import('./sync')).LocalSync_KeyMessage())
  const timeLine = useTimeLine()
  const refreshes = [matches, keyMessages, timeLine]
  const isTopThere = useTop(timeLine.live.rows.length > 0, matches.isOver && keyMessages.isOver)
  return (
    <Layout heading="Quelmar" onPullToRefresh={() => Promise.all(refreshes.map(refresh => refresh.again()))}>
      <ZoltenMessages isScreenThere={timeLine.live.rows.length > 0} />
      <KeyMessage isLoading={!keyMessages.isOver} />
      <MatchCenter isLoading={!matches.isOver} />
      {isTopThere && <TimeLine items={timeLine} />}
    </Layout>
  )
}
