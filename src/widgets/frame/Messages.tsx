import './Messages.css'
import { message } from '../../runtime/messages'
import { Icon } from '../pictures/Icon'

/** A popover is the only thing that shows above an open sheet. Older iPhones have none: there it lies below. */
const raise = (shown: HTMLElement | null) => shown?.showPopover?.()

/** The short message of the moment, above the bars at the foot of the page. */
export function Messages() {
  const now = message.value
  return (
    <div role="status">
      {now && (
        <p key={now} ref={raise} popover="manual" class={`messages-message ${now.kind}`}>
          {now.kind === 'error' && <Icon name="warning" />}
          {now.kind === 'offline' && <Icon name="offline" />}
          {now.text}
        </p>
      )}
    </div>
  )
}
