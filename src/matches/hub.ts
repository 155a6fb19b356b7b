import { ReturnURL } from '../common/addresses'
import { guarded } from '../runtime/errors'
import { call } from '../runtime/server_action'
import { SportsHubURL } from './endpoints'
import type { OpenHub } from './live_client'
import { readMessage } from './live_match'

/** Writes a line for those who look for a fault; the real app stays silent. */
async function RegisteDebugConsole(VarShow: string): Promise<void> {
  const { IsProd } = await ReturnURL()
  if (!IsProd) console.info(VarShow)
}

const messages = ['matchStatusReceived', 'scoreChanged', 'matchStatusChanged']

/** The club's hub for matches that are being played. Its client is loaded only then. */
export const openHub: OpenHub = async ({ onMessage, onClose }) => {
  const { URL } = await call(SportsHubURL, {})
  if (!URL) return undefined
  const { HttpTransportType, HubConnectionBuilder } = await import('@microsoft/signalr')
  const connection = new HubConnectionBuilder().withUrl(URL, { transport: HttpTransportType.LongPolling }).build()
  for (const name of messages) {
    connection.on(name, json => {
      const message = readMessage(json)
      if (message) onMessage(message)
    })
  }
  connection.onclose(onClose)
  guarded('Game.RegisteDebugConsole', undefined, () => RegisteDebugConsole(`[SignalR] ${URL}`))
  return {
    start: () => connection.start(),
    askStatus: matchId => connection.invoke('getMatchStatus', matchId),
    stop: () => connection.stop(),
  }
}
