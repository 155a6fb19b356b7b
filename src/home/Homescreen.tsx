import { useSync } from '../common/use_sync'
import { MatchCenter } from '../matches/MatchCenter'
import { ZoltenMessages } from '../partners/ZoltenMessages'
import { Layout } from '../widgets/Layout'
import { KeyMessage } from './KeyMessage'
import { TimeLine, useTimeLine } from './TimeLine'

/** What the club wants everybody to see, the match of the day, and then all the news for as long as a person scrolls. */
export default function Homescreen() {
  const matches = useSync(async () => (await import('../matches/sync')).LocalSync_Lastest())
  const keyMessages = useSync(async () => (await import('./sync')).LocalSync_KeyMessage())
  const timeLine = useTimeLine()
  const refreshes = [matches, keyMessages, timeLine]
  return (
    <Layout heading="Quelmar" onPullToRefresh={() => Promise.all(refreshes.map(refresh => refresh.again()))}>
      <ZoltenMessages isScreenThere={timeLine.live.rows.length > 0} />
      <KeyMessage isLoading={!keyMessages.isOver} />
      <MatchCenter isLoading={!matches.isOver} />
      <TimeLine items={timeLine} />
    </Layout>
  )
}
