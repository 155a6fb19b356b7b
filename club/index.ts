/** Everything outside the app that it talks to, played on this machine. State lives in memory. */
import './account'
import './media'
import './identity'
import './news'
import './news_key_messages'
import './news_popups'
import './news_room'
import './news_timeline'
import './newsletters'
import './pictures'
import './places'
import './site'
import './ticketing'
import './social'
import { answerAction } from './answers'
import { pageAt } from './pages'

const actions = '/screenservices/'

/** Whether an address is answered here; the others are the app's own files and screens. */
export const isOurs = (path: string): boolean => path.startsWith(actions) || pageAt(path) !== undefined

export async function handle(request: Request, address: string): Promise<Response> {
  const { pathname, origin } = new URL(request.url)
  const page = pageAt(pathname)
  if (page) return page(request)
  return answerAction(request, { address, origin, cookie: request.headers.get('Cookie') ?? '' })
}
