import { buildInformation } from '../phone/build_information'
import { guarded } from '../runtime/errors'
import { keep } from '../runtime/keep'
import { call } from '../runtime/server_action'
import { CheckOnline } from './connectivity'
import { GetMinAppBuild } from './endpoints'

/** Compares number by number: 1.10 is newer than 1.9, and 1.2 is as new as 1.2.0. */
export function isAtLeast(minimum: string, installed: string): boolean {
  const [needed, present] = [minimum, installed].map(version => version.split('.').map(part => parseInt(part, 10) || 0))
  const difference = needed?.map((part, index) => (present?.[index] ?? 0) - part).find(part => part !== 0)
  return (difference ?? 0) >= 0
}

/** Whether the installed app is still accepted; when that can't be found out, it is. */
const isAccepted = (minimum: () => string | Promise<string>): Promise<boolean> =>
  guarded('Environment.CheckMinBuildApp', true, async () => {
    const installed = await buildInformation.get()
    return !installed || !CheckOnline() || isAtLeast(await minimum(), installed.Version)
  })

const lastMinimum = 'minimum-version'

/** Goes by what the club said last, so that a start waits for nobody. */
export const wasAccepted = () => isAccepted(() => localStorage.getItem(lastMinimum) ?? '')

export const CheckMinBuildApp = () =>
  isAccepted(async () => {
    const { MinVersionApp } = await call(GetMinAppBuild, {})
    keep(lastMinimum, MinVersionApp)
    return MinVersionApp
  })

/** What the settings tell about the installed app. */
export const CheckAppVersion = async () => (await buildInformation.get()) ?? { Version: '', Build: '', Debug: false }
