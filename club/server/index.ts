/** Everything outside the app that it talks to, played on this machine. State lives in memory. */
import './time_zone'
import '../common/account'
import '../common/flags'
import '../common/identity'
import '../common/member_photos'
import '../common/newsletters'
import '../common/pictures'
import '../common/places'
import '../common/popups'
import '../common/site'
import '../content/key_messages'
import '../content/media'
import '../content/news'
import '../content/newsroom'
import '../content/social'
import '../content/timeline'
import '../wallet/ticketing'
import '../wallet/fees'
import '../wallet/renewal'
import '../matches/fixtures'
import '../matches/placard'
import '../matches/sports'
import '../matches/squad'
import '../matches/widgets/loader'
import '../partners/campaigns'
import '../partners/card'
import '../partners/partners'
import '../partners/singly'
import '../partners/town'
import '../store/basket_changes'
import '../store/checkout'
import '../store/comments'
import '../store/products'
import '../store/ratings'
import '../profile/consents'
import '../profile/push'
import '../assembly/answers'
import '../assembly/office'
import { answerAction } from './answers'
import { pageAt } from './pages'

const actions = '/screenservices/'

/** Whether an address is answered here; the others are the app's own files and screens. */
export const isOurs = (path: string): boolean => path.startsWith(actions) || pageAt(path) !== undefined

export async function handle(request: Request, address: string): Promise<Response> {
  const { pathname, origin } = new URL(request.url)
  const told = (name: string) => request.headers.get(name) ?? ''
  const page = pageAt(pathname)
  // Other sites may link to a page, but not fill in its form for the person: they would be in somebody else's account.
  if (page && request.method === 'POST' && told('Sec-Fetch-Site') === 'cross-site') {
    return new Response(null, { status: 403 })
  }
  if (page) return page(request)
  return answerAction(request, { address, origin, cookie: told('Cookie'), language: told('Accept-Language') })
}
