import './Search_bar_flag.css'
import type { ComponentChildren } from 'preact'
import { Flag } from '../../widgets/pictures/Flag'
import { Icon } from '../../widgets/pictures/Icon'

interface Search_bar_flagProps {
  /** The two letters of the country that was chosen before, if any. */
  readonly Url_image_flag: string
  /** The field. */
  readonly children: ComponentChildren
}

/** The line in which a country is searched, beside the flag of the one that counts now. */
export const Search_bar_flag = ({ Url_image_flag, children }: Search_bar_flagProps) => (
  <div class="search-bar-flag">
    {Url_image_flag ? <Flag code={Url_image_flag} /> : <Icon name="search" />}
    {children}
  </div>
)
