import './Search_bar_flag.css'
import type { ComponentChildren } from 'preact'
import { Icon } from '../../widgets/Icon'

/** A country's flag as phones draw it, from the country's two letters. */
export const flagOf = (code: string): string =>
  String.fromCodePoint(...Array.from(code, letter => 0x1f1a5 + letter.charCodeAt(0)))

interface Search_bar_flagProps {
  /** The two letters of the country that was chosen before, if any. */
  readonly Url_image_flag: string
  /** The field. */
  readonly children: ComponentChildren
}

/** The line in which a country is searched, beside the flag of the one that counts now. */
export const Search_bar_flag = ({ Url_image_flag, children }: Search_bar_flagProps) => (
  <div class="search-bar-flag">
    {Url_image_flag ? <span aria-hidden="true">{flagOf(Url_image_flag)}</span> : <Icon name="search" />}
    {children}
  </div>
)
