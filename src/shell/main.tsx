import { render } from 'preact'
import { openStore } from '../core_service/connection'
import { useLive } from '../core_service/live'
import { select } from '../core_service/query'
import { COUNTRY } from '../core_service/tables'
import { SyncBootstrap } from '../core_service/bootstrap'

openStore()
SyncBootstrap()
function App() {
  const c = useLive(select(COUNTRY), { remember: 'x' })
  return <ul>{c.rows.map(r => <li>{r.Name}</li>)}</ul>
}
render(<App />, document.getElementById('app') as HTMLElement)
