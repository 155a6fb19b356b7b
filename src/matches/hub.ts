import { call } from '../runtime/server_action'
import { SportsHubURL } from './endpoints'
import type { OpenHub } from './live_client'

const messages = ['matchStatusReceived', 'scoreChanged', 'matchStatusChanged']

/** The club's hub for matches that are being played. Its client is loaded only then. */
export const openHub: OpenHub = async ({ onMessage, onClose }) => {
  const { URL } = await call(SportsHubURL, {})
  if (!URL) return undefined
  const { HttpTransportType, HubConnectionBuilder } = await import('@microsoft/signalr')
  const connection = new HubConnectionBuilder().withUrl(URL, { transport: HttpTransportType.LongPolling }).build()
  for (const name of messages) connection.on(name, message => message && onMessage(message))
  connection.onclose(onClose)
  return {
    start: () => connection.start(),
    askStatus: matchId => connection.invoke('getMatchStatus', matchId),
    stop: () => connection.stop(),
  }
}
