import './MediaText.css'
import { Html } from '../../widgets/texts/Html'

/** What stands below a gallery's photos or a video. It comes in the screen's address, which anybody can send. */
export const MediaText = ({ title, text }: { readonly title: string; readonly text: string }) => (
  <>
    <h2 class="media-title">{title}</h2>
    <Html text={text.trim()} isForeign />
  </>
)
