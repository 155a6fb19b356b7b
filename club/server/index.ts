/** Everything outside the app that it talks to, played on this machine. State lives in memory. */
import '../assembly/answers'
import '../assembly/office'
import '../common/account'
import '../content/media'
import '../common/identity'
import '../content/news'
import '../content/key_messages'
import '../common/flags'
import '../common/popups'
import '../content/newsroom'
import '../content/timeline'
import '../common/newsletters'
import '../common/pictures'
import '../common/places'
import '../matches/fixtures'
import '../matches/placard'
import '../matches/sports'
import '../matches/squad'
import '../matches/widgets/loader'
import '../common/site'
import '../partners/campaigns'
import '../partners/card'
import '../partners/partners'
import '../partners/singly'
import '../profile/push'
import '../store/products'
import '../partners/town'
import '../wallet/ticketing'
import '../content/social'
import '../store/basket_changes'
import '../store/checkout'
import '../store/comments'
import { answerAction } from './answers'
import { pageAt } from './pages'

const actions = '/screenservices/'

/** Whether an address is answered here; the others are the app's own files and screens. */
export const isOurs = (path: string): boolean => path.startsWith(actions) || pageAt(path) !== undefined

export async function handle(request: Request, address: string): Promise<Response> {
  const { pathname, origin } = new URL(request.url)
  const page = pageAt(pathname)
  if (page) return page(request)
  const told = (name: string) => request.headers.get(name) ?? ''
  return answerAction(request, { address, origin, cookie: told('Cookie'), language: told('Accept-Language') })
}
