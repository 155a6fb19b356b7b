import { Sheet } from '../../widgets/frame/Sheet'
import type { PassDesk } from './pass_steps'

type PassSheetProps = Omit<Parameters<typeof Sheet>[0], 'onClose' | 'onLeave'> & { readonly desk: PassDesk }

/** A question about a seat: the back key goes one step back, a tap beside it leaves them all. */
export const PassSheet = ({ desk, ...sheet }: PassSheetProps) => (
  <Sheet {...sheet} onClose={desk.back} onLeave={desk.close} />
)
