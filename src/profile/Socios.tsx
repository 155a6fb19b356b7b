import './Socios.css'
import { Homescreen } from '../common/routes'
import { back } from '../runtime/router'
import { Layout } from '../widgets/frame/Layout'

/** The members' page: so far it has no more than its name, which is the same in every language. */
export default function Socios() {
  return (
    <Layout heading="" onBack={() => back(Homescreen)}>
      <h1 class="socios">Sócios</h1>
    </Layout>
  )
}
