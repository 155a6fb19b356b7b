import './MediaText.css'
import { useFirst } from '../../core_service/live'
import { Html } from '../../widgets/texts/Html'
import { isTold } from './galleries'

interface MediaTextProps {
  readonly id: string
  readonly title: string
  readonly text: string
}

/**
 * What stands below a gallery's photos or a video. It comes in the screen's address, which anybody can send: links work
 * only in a text that the phone has from the club.
 */
export function MediaText({ id, title, text }: MediaTextProps) {
  const hasLinks = useFirst(isTold(id, text))?.IsTold ?? false
  return (
    <>
      {title && <h2 class="media-text-title">{title}</h2>}
      <Html text={text.trim()} hasLinks={hasLinks} />
    </>
  )
}
