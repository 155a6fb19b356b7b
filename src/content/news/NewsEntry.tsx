import { InAppBrowserOpen } from '../../common/browser'
import { pictureAddress } from '../../common/picture_address'
import { NewsDetails } from '../../common/routes'
import type { PRESSRELEASE_NEWRec } from '../../core_service/tables'
import { go } from '../../runtime/router'
import { FeedEntry } from '../../widgets/lists/FeedEntry'
import { Icon } from '../../widgets/pictures/Icon'
import { SocialIcon } from '../../widgets/pictures/SocialIcon'
import { editorialSource } from '../sources'
import type { KnownArticle } from './known_article'
import { isOurs } from './queries'

/** The club's own articles open in the app, the others on their page. */
function OnNewsClick(article: PRESSRELEASE_NEWRec, CategoryExtId: string): void {
  const { Title, MediaURL, LastUpdatedOn } = article
  const known: KnownArticle = { Title, MediaURL, LastUpdatedOn }
  if (isOurs(article)) go(NewsDetails, { NewsId: article.Id, CategoryExtId }, { knows: { article: known } })
  else InAppBrowserOpen({ Link: article.Path })
}

interface NewsEntryProps {
  readonly article: PRESSRELEASE_NEWRec
  /** The category in which it stands, and to whose next article it leads on. */
  readonly CategoryExtId?: string
}

/** An article in a list. */
export const NewsEntry = ({ article, CategoryExtId = '' }: NewsEntryProps) => (
  <FeedEntry
    text={article.ShortTitle || article.Title}
    icon={isOurs(article) ? <Icon name="emblem" size={18} /> : <SocialIcon sourceName={article.SourceName} />}
    source={editorialSource(article)}
    isOfficial={article.IsOfficialSource}
    date={article.LastUpdatedOn}
    picture={pictureAddress(article.MediaURL)}
    onTap={() => OnNewsClick(article, CategoryExtId)}
  />
)
