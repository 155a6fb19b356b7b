import { type ReadonlySignal, signal } from '@preact/signals'
import { network } from '../phone/network'
import { tell } from '../runtime/messages'
import { t } from '../runtime/texts'

/** Whether the device has a connection, without asking anybody; whoever wants something from the server asks this first. */
export const CheckOnline = (): boolean => network.type() !== 'none'

const online = signal(CheckOnline())
network.onChange(() => {
  online.value = CheckOnline()
})

/** The same, for what is drawn. */
export const isOnline: ReadonlySignal<boolean> = online

/** For what a person asks for and can't have without a connection. */
export const tellOffline = () =>
  tell(t('LOADING-1-3', 'Ligação à Internet Indisponível. Aplicação em modo offline.'), 'offline')
