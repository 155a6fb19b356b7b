import { openShop } from '../common/shop'
import { isSignedIn } from '../common/sign_in'
import { refreshEntries } from './sync'

/**
 * Opens a page of the club's shop where somebody buys or pays what the wallet shows: it does so as soon as they come back,
 * and has the codes also if they go straight to the gate.
 */
export const buyForWallet = (path: string): Promise<boolean> =>
  openShop(path, () => {
    if (isSignedIn.value) refreshEntries()
  })
