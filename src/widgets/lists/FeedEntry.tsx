import './FeedEntry.css'
import type { ComponentChildren, VNode } from 'preact'
import { ago } from '../../common/ago'
import { unbroken } from '../../common/formats'
import { t } from '../../runtime/texts'
import { Icon } from '../pictures/Icon'
import { Picture } from '../pictures/Picture'
import { FeedText } from './FeedText'
import { Row } from './Row'
import { growFrom } from './story_picture'

interface FeedEntryProps {
  /** The server's own text, or one that was prepared. */
  readonly text: string | VNode
  /** Who tells it: a sign and a name, either of which may be missing. */
  readonly icon?: ComponentChildren
  readonly source: string
  /** One of the club's own accounts. */
  readonly isOfficial?: boolean
  readonly date: Date
  readonly picture: string
  /** What the picture leads to, where that is not a text. */
  readonly sign?: 'play' | 'gallery' | undefined
  /** Somebody's own words, not a headline. */
  readonly isPost?: boolean
  readonly onTap?: (() => void) | undefined
}

/** An entry of a feed; `class="feed"` goes around the list. */
export const FeedEntry = ({ text, icon, source, isOfficial, date, picture, sign, isPost, onTap }: FeedEntryProps) => (
  <Row
    title={
      <span class={isPost ? 'feed-post' : undefined}>{typeof text === 'string' ? <FeedText text={text} /> : text}</span>
    }
    detail={
      <span class={isOfficial ? 'feed-source official' : 'feed-source'} data-passing>
        {icon}
        {[source, unbroken(ago(date))].filter(Boolean).join(' · ')}
      </span>
    }
    {...(picture && {
      end: (
        <span class="feed-picture">
          <Picture address={picture} />
          {sign && (
            <Icon name={sign} label={sign === 'play' ? t('MEDIA-2-1', 'Vídeo') : t('MEDIA-2-2', 'Fotografias')} />
          )}
        </span>
      ),
    })}
    {...(onTap && {
      onTap: ({ currentTarget }) => {
        growFrom(currentTarget)
        onTap()
      },
    })}
  />
)
