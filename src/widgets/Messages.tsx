import './Messages.css'
import { message } from '../runtime/messages'
import { Icon } from './Icon'

/** The short message of the moment, above the bars at the foot of the page. */
export function Messages() {
  const now = message.value
  return (
    <div class="messages" role="status">
      {now && (
        <p key={now.text} class="message">
          {now.kind === 'error' && <Icon name="warning" />}
          {now.text}
        </p>
      )}
    </div>
  )
}
