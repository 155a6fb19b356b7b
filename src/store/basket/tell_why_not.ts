import { tell } from '../../runtime/messages'

/** Says why something was not done, if it wasn't. */
export async function tellWhyNot(reason: Promise<string>): Promise<void> {
  const text = await reason
  if (text) tell(text, 'error')
}
