import { find } from '../../core_service/database'
import { select } from '../../core_service/query'
import { PARTNER } from '../../core_service/tables'

const loaded = new Set<string>()

const load = (address: string) =>
  new Promise<boolean>(resolve => {
    const sign = Object.assign(new Image(), { fetchPriority: 'low', src: address })
    sign.onload = () => resolve(true)
    sign.onerror = () => resolve(false)
  })

/**
 * Has the phone load the signs of all partners, one after the other. The service worker keeps what was loaded, so that
 * nobody has to tell partners apart by a letter where there is no signal.
 */
export async function keepSigns(): Promise<void> {
  if (!navigator.serviceWorker?.controller) return
  for (const { Logo } of await find(select(PARTNER))) {
    if (Logo && !loaded.has(Logo) && (await load(Logo))) loaded.add(Logo)
  }
}
