import { useState } from 'preact/hooks'
import { CheckOnline } from '../../common/connectivity'
import { t } from '../../runtime/texts'
import { SocialIcon } from '../../widgets/SocialIcon'
import { Feed as FeedList } from '../Feed'
import { FeedEntry } from '../FeedEntry'
import { IncrementRecords, useEndless } from '../media/endless'
import { pictureAddress } from '../picture_address'
import { type Feed, LoadSocial, type Post, postsOf } from './feed'
import { PostText } from './PostText'
import { shortened } from './post_text'

const withFeedName = ['Facebook', 'Instagram', 'YoutubeVideos']

interface PostsProps {
  readonly feed: Feed
  readonly onOpen: (post: Post) => void
}

/** The posts of a feed, for as far back as a person scrolls. */
export function Posts({ feed, onOpen }: PostsProps) {
  // Without a connection the texts come alone.
  const [hasPictures] = useState(CheckOnline)
  const posts = useEndless(
    limit => postsOf(feed, limit),
    async Page => (await LoadSocial({ ...feed, Count: IncrementRecords, Page })) > 0,
  )
  return (
    <>
      <FeedList of={posts} isLoading={posts.isLoading}>
        {post => {
          const { Id, SourceName, FeedName, FeedAlias, UpdatedOn, ContentType, MediaContent } = post.SOCIAL
          return (
            <FeedEntry
              key={Id}
              text={<PostText text={shortened(post.MESSAGE.Message)} />}
              icon={<SocialIcon sourceName={SourceName} />}
              source={withFeedName.includes(SourceName) ? FeedName : FeedAlias}
              date={UpdatedOn}
              picture={hasPictures ? pictureAddress(MediaContent) : ''}
              sign={ContentType === 'VIDEO' ? 'play' : undefined}
              onTap={() => onOpen(post)}
            />
          )
        }}
      </FeedList>
      {posts.isOver && posts.live.rows.length > 0 && (
        <p class="list-over">{t('CONTENT-1-1', 'Sem conteúdo disponível')}</p>
      )}
    </>
  )
}
