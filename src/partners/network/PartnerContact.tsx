import './PartnerContact.css'
import { InAppBrowserOpen } from '../../common/browser'
import { spaced } from '../../common/formats'
import type { CONTACTRec } from '../../core_service/tables'
import { Icon, type IconName } from '../../widgets/pictures/Icon'

interface ContactLineProps {
  readonly icon: IconName
  readonly text: string
  readonly href: string
}

/** One way to reach somebody. */
export const ContactLine = ({ icon, text, href }: ContactLineProps) => (
  <a
    class="partner-contact"
    href={href}
    onClick={event => {
      if (!href.startsWith('http')) return
      event.preventDefault()
      InAppBrowserOpen({ Link: href })
    }}
  >
    <Icon name={icon} />
    {text}
  </a>
)

const webAddress = (site: string) => (/^https?:/i.test(site) ? site : `https://${site}`)

/** Each way to reach the partner that it has told. */
export const PartnerContact = ({ Site, Email, Prefix, Phone }: CONTACTRec) => (
  <>
    {Site && <ContactLine icon="globe" text={Site.replace(/^https?:\/\//i, '')} href={webAddress(Site)} />}
    {Email && <ContactLine icon="mail" text={Email} href={`mailto:${Email}`} />}
    {Phone && (
      <ContactLine
        icon="telephone"
        text={Prefix === '351' ? spaced(Phone) : `+${Prefix} ${spaced(Phone)}`}
        href={`tel:+${Prefix}${Phone}`}
      />
    )}
  </>
)
