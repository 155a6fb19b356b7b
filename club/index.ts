/** Everything outside the app that it talks to, played on this machine. State lives in memory. */
import './places'
import { answerAction } from './answers'
import { pageAt } from './pages'

/** Answers a request to the club's side; nothing for an address that is the app's own. */
export async function handle(request: Request, address: string): Promise<Response | undefined> {
  const url = new URL(request.url)
  if (url.pathname.startsWith('/screenservices/')) return answerAction(request, { address })
  return pageAt(url)?.(request, url)
}
