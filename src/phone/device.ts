import { plugin } from './bridge'
import { keptOnce } from './kept_once'

export interface Device {
  /** Known to the club, which sends the device's notifications by it. */
  readonly id: string
  /** "Android", "iOS". */
  readonly system: string
  readonly systemVersion: string
  readonly model: string
}

export const device = plugin('device', {
  /** A browser tells neither its phone's number nor its model, so it gets a number of its own. */
  get: async (): Promise<Device> => ({
    id: await keptOnce('device', crypto.randomUUID()),
    system: '',
    systemVersion: '',
    model: '',
  }),
})
