import './Posts.css'
import { useRef } from 'preact/hooks'
import { isOnline } from '../../common/connectivity'
import { IncrementRecords } from '../../common/endless'
import { pictureAddress } from '../../common/picture_address'
import { useEndless } from '../../common/use_endless'
import type { Again } from '../../common/use_sync'
import { t } from '../../runtime/texts'
import { Feed } from '../../widgets/lists/Feed'
import { FeedEntry } from '../../widgets/lists/FeedEntry'
import { SocialIcon } from '../../widgets/pictures/SocialIcon'
import { accountOn } from '../sources'
import { LoadSocial, postsOf, type WantedPosts } from './feed'
import { shortened } from './hashtags'
import { PostText } from './PostText'
import type { Post } from './post_view'

interface PostsProps {
  readonly wanted: WantedPosts
  readonly again: Again
  readonly onOpen: (post: Post) => void
}

/** What people post, for as far back as a person scrolls. */
export function Posts({ wanted, again, onOpen }: PostsProps) {
  // The texts come alone until there is a connection; pictures that have come stay when it is lost.
  const hasPictures = useRef(false)
  hasPictures.current ||= isOnline.value
  const posts = useEndless(
    limit => postsOf(wanted, limit),
    async Page => ((await LoadSocial({ ...wanted, Count: IncrementRecords, Page })) > 0 ? 'more' : 'over'),
  )
  again.current = posts.again
  return (
    <>
      <Feed of={posts}>
        {post => {
          const { Id, SourceName, FeedName, FeedAlias, UpdatedOn, ContentType, MediaContent } = post.SOCIAL
          return (
            <FeedEntry
              key={Id}
              text={<PostText text={shortened(post.MESSAGE.Message)} />}
              icon={<SocialIcon sourceName={SourceName} />}
              source={accountOn(SourceName, FeedName, FeedAlias)}
              date={UpdatedOn}
              picture={hasPictures.current ? pictureAddress(MediaContent) : ''}
              sign={ContentType === 'VIDEO' ? 'play' : undefined}
              onTap={() => onOpen(post)}
            />
          )
        }}
      </Feed>
      {posts.end === 'over' && posts.live.rows.length > 0 && (
        <p class="posts-over">{t('CONTENT-1-1', 'Sem conteúdo disponível')}</p>
      )}
    </>
  )
}
