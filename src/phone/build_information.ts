import { plugin } from './bridge'

export interface BuildInformation {
  readonly Version: string
  readonly Build: string
  readonly Debug: boolean
}

/** What is installed on the phone; a browser always has the newest app. */
export const buildInformation = plugin('buildInformation', {
  get: async (): Promise<BuildInformation | undefined> => undefined,
})
