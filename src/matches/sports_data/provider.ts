import { GetDefaultLang } from '../../common/language'
import { outsideServices } from '../outside_services'
import { ensureLoader } from './loader'
import type { About, Widget } from './widgets'

declare global {
  /** What the loaders of the two generations define. */
  interface Window {
    SRLive?: { addWidget(name: string, options: object): void; removeWidget(name: string): void }
    SIR?: (what: 'addWidget' | 'removeWidget', container: string, name: string, options?: object) => void
  }
}

async function load(generation: Widget['generation'], marker: string): Promise<void> {
  const { SmallLanguage } = await GetDefaultLang()
  const { WidgetsV1, WidgetsV2, WidgetsKey } = await outsideServices()
  if (generation === 'v1') {
    const place = `/ls/widgets/?/quelmar/${SmallLanguage}/Europe:Berlin/widgetloader/widgets/whitelabel1`
    await ensureLoader(WidgetsV1 + place, { 'data-matchId': marker })
  } else {
    const attributes = { n: 'SIR', 'data-sr-language': SmallLanguage, 'data-sr-theme': 'custom' }
    await ensureLoader(`${WidgetsV2}/${WidgetsKey}/widgetloader`, attributes)
  }
}

/** Loads what draws these widgets. `marker` names the screen that asks for those of the first generation. */
export async function loadProvider(widgets: readonly Widget[], marker: string): Promise<void> {
  for (const generation of new Set(widgets.map(widget => widget.generation))) await load(generation, marker)
}

/** Has the provider draw widgets into their elements. */
export function addWidgets(widgets: readonly Widget[], about: About): void {
  for (const { generation, name, container, options } of widgets) {
    const selector = `.${container}`
    const inputs = options(about)
    if (generation === 'v1') window.SRLive?.addWidget(name, { ...inputs, showTitle: false, container: selector })
    else window.SIR?.('addWidget', selector, name, inputs)
  }
}

export function removeWidgets(widgets: readonly Widget[]): void {
  for (const { generation, name, container } of widgets) {
    if (generation === 'v1') window.SRLive?.removeWidget(name)
    else window.SIR?.('removeWidget', `.${container}`, name)
  }
}
