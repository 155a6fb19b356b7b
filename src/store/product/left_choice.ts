import { holdBack } from '../../common/new_version'
import { onLeave } from '../../common/wipe'
import type { ShirtPersonalization } from '../../structures/store'

let left: { readonly productId: string; readonly choice: ShirtPersonalization } | undefined
holdBack(() => left !== undefined)
onLeave(() => {
  left = undefined
})

/** Keeps what a visitor has chosen for a product until they come back from the sign-in. */
export function leaveChoice(productId: string, choice: ShirtPersonalization): void {
  left = { productId, choice }
}

/** What was chosen for a product before the sign-in, once. */
export function chosenBefore(productId: string): ShirtPersonalization | undefined {
  const choice = left?.productId === productId ? left.choice : undefined
  left = undefined
  return choice
}
