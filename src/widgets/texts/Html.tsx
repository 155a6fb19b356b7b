import './Html.css'
import { useMemo } from 'preact/hooks'
import { Browser } from '../../common/browser'
import { openSite } from '../../common/shop'
import { cleanHtml } from './clean_html'

/** A link to a web page opens above the app; a telephone number or an e-mail address is the phone's own business. */
function openLink(event: MouseEvent): void {
  const link = event.target instanceof Element ? event.target.closest('a') : null
  const address = link?.getAttribute('href') ?? ''
  if (/^(mailto|tel|sms):/i.test(address)) return
  event.preventDefault()
  // An address without a host is one of the club's web site, where the text was written.
  if (/^(https?:)?\/\//i.test(address)) Browser(address)
  else if (address) openSite(address)
}

interface HtmlProps {
  readonly text: string
  /** It may not be the club's own: its links lead nowhere. */
  readonly isForeign?: boolean
}

/** A formatted text from the server. */
export function Html({ text, isForeign = false }: HtmlProps) {
  const clean = useMemo(() => cleanHtml(text, { withAttributes: !isForeign }), [text])
  // biome-ignore lint/a11y: the links inside are what is tapped, and they work with a keyboard too
  return <div class="html" onClick={openLink} dangerouslySetInnerHTML={{ __html: clean }} />
}
