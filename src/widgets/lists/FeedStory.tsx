import './FeedStory.css'
import { ago } from '../../common/ago'
import { Icon } from '../pictures/Icon'
import { Picture } from '../pictures/Picture'
import { FeedText } from './FeedText'
import { growFrom } from './story_picture'

interface FeedStoryProps {
  readonly text: string
  readonly date: Date
  readonly picture: string
  readonly sign?: 'play' | 'gallery' | undefined
  /** The first story of all is larger still. */
  readonly isLead: boolean
  readonly onTap?: (() => void) | undefined
}

/** An entry of a feed that stands out among the rows. */
export const FeedStory = ({ text, date, picture, sign, isLead, onTap }: FeedStoryProps) => (
  <button
    type="button"
    class={isLead ? 'feed-story feed-story-lead' : 'feed-story'}
    disabled={!onTap}
    onClick={event => {
      growFrom(event.currentTarget)
      onTap?.()
    }}
  >
    <Picture address={picture} ratio={350 / 219} />
    {sign && <Icon name={sign} />}
    <span class="feed-story-title">
      <FeedText text={text} />
    </span>
    <span class="feed-story-detail" data-passing>
      {ago(date)}
    </span>
  </button>
)
