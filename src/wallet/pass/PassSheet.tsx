import { Sheet } from '../../widgets/frame/Sheet'
import type { PassDesk } from './pass_steps'

type Props = Omit<Parameters<typeof Sheet>[0], 'onClose' | 'onLeave'> & { readonly desk: PassDesk }

/** A question about a seat: the back key goes one step back, a tap beside it leaves them all. */
export const PassSheet = ({ desk, ...sheet }: Props) => <Sheet {...sheet} onClose={desk.back} onLeave={desk.close} />
