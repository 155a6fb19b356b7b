/** The least a page can do: open the app's database and draw the home screen's rows, with no framework. */

import DatabaseWorker from '../src/core_service/database.worker?worker'
import { itself, type Reply, type Request } from '../src/core_service/database_messages'
import { timelineQuery } from './queries'

const worker = new DatabaseWorker()
worker.addEventListener('message', ({ data: [reply] }: MessageEvent<readonly Reply[]>) => {
  if (reply?.id === itself) {
    const request: Request = [{ id: 1, work: [{ sql: timelineQuery.text, values: timelineQuery.values }] }]
    worker.postMessage(request)
    return
  }
  const list = document.getElementById('rows')
  for (const row of reply?.results?.[0]?.rows ?? []) {
    const { Title, LastUpdatedOn } = timelineQuery.read(row)
    const item = document.createElement('li')
    item.className = 'row'
    item.append(Title, document.createElement('br'), LastUpdatedOn.toLocaleString())
    list?.append(item)
  }
})
