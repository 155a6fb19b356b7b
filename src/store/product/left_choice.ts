import { holdBack } from '../../common/new_version'
import { onLeave } from '../../common/wipe'
import type { ShirtPersonalization } from './shirt_records'

interface LeftChoice {
  readonly productId: string
  readonly choice: ShirtPersonalization
  readonly units: number
}

let left: LeftChoice | undefined
holdBack(() => left !== undefined)
onLeave(() => {
  left = undefined
})

/** Keeps what a visitor has chosen for a product until they come back from the sign-in. */
export function leaveChoice(choice: LeftChoice): void {
  left = choice
}

/** What was chosen for a product before the sign-in, once. */
export function leftChoice(productId: string): LeftChoice | undefined {
  const found = left?.productId === productId ? left : undefined
  left = undefined
  return found
}
