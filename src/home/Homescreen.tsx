import { useSync } from '../common/use_sync'
import { ZoltenMessages } from '../partners/ZoltenMessages'
import { Layout } from '../widgets/Layout'
import { KeyMessage } from './KeyMessage'
import { TimeLine, useTimeLine } from './TimeLine'

/** What the club wants everybody to see, and then all the news for as long as a person scrolls. */
export default function Homescreen() {
  const keyMessages = useSync(async () => (await import('./sync')).LocalSync_KeyMessage())
  const timeLine = useTimeLine()
  return (
    <Layout heading="Quelmar" onPullToRefresh={() => Promise.all([keyMessages.again(), timeLine.again()])}>
      <ZoltenMessages />
      <KeyMessage isLoading={!keyMessages.isOver} />
      <TimeLine items={timeLine} />
    </Layout>
  )
}
