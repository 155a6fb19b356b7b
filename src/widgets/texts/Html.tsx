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
  else if (address && !address.startsWith('#')) openSite(address)
}

interface HtmlProps {
  readonly text: string
  /** False for a text that may not be the club's own, or that is itself what a tap opens. */
  readonly hasLinks?: boolean
}

/** A formatted text from the server. */
export function Html({ text, hasLinks = true }: HtmlProps) {
  const clean = useMemo(() => cleanHtml(text, { withAttributes: hasLinks }), [text, hasLinks])
  // biome-ignore lint/a11y: the links inside are what is tapped, and they work with a keyboard too
  return <div class="html" onClick={openLink} dangerouslySetInnerHTML={{ __html: clean }} />
}
