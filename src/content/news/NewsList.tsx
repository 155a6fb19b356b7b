import { InAppBrowserOpen } from '../../common/browser'
import { IncrementRecords, pagesByDate } from '../../common/endless'
import { pictureAddress } from '../../common/picture_address'
import { NewsDetails, NewsList as route } from '../../common/routes'
import { useEndless } from '../../common/use_endless'
import type { PRESSRELEASE_NEWRec } from '../../core_service/tables'
import { go, type InputsOf, type Transition } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Feed } from '../../widgets/Feed'
import { FeedEntry } from '../../widgets/FeedEntry'
import { Icon } from '../../widgets/Icon'
import { Layout } from '../../widgets/Layout'
import { SocialIcon } from '../../widgets/SocialIcon'
import { SwipeHeader } from '../../widgets/SwipeHeader'
import { editorialSource } from '../sources'
import type { KnownArticle } from './known_article'
import { askedFor, type Category, categoriesBeside, isOurs, newsOf, titleOf } from './queries'
import { LocalSync_PressRelease } from './sync'

/** The club's own articles open in the app, the others on their page. */
function OnNewsClick(article: PRESSRELEASE_NEWRec, CategoryExtId: string): void {
  const { Title, MediaURL, LastUpdatedOn } = article
  const known: KnownArticle = { Title, MediaURL, LastUpdatedOn }
  if (isOurs(article)) go(NewsDetails, { NewsId: article.Id, CategoryExtId }, { knows: { article: known } })
  else InAppBrowserOpen({ Link: article.Path })
}

/** The news, one category at a time; those of a match under its name. */
export default function NewsList({ GameId, GameName, CategoryExtId }: InputsOf<typeof route>) {
  const { current, previous, next } = categoriesBeside(CategoryExtId, GameId)
  const news = useEndless(
    limit => newsOf(current, GameId, limit),
    pagesByDate(
      OlderThan => LocalSync_PressRelease({ ...askedFor(current, GameId), OlderThan, MaxCount: IncrementRecords }),
      ({ PressRelease }) => PressRelease,
    ),
    { remember: current === 'MATCH' ? undefined : `news ${current}` },
  )
  const show = (category: Category, transition: Transition) =>
    go(route, { GameId, GameName, CategoryExtId: category }, { transition })

  return (
    <Layout heading={t('MENU-1-2', 'Notícias')} onPullToRefresh={news.again}>
      <SwipeHeader
        title={titleOf(current, GameName)}
        onPrevious={previous && (() => show(previous, 'slideFromLeft'))}
        onNext={next && (() => show(next, 'slideFromRight'))}
      />
      <Feed of={news}>
        {article => (
          <FeedEntry
            key={article.Id}
            text={article.ShortTitle || article.Title}
            icon={isOurs(article) ? <Icon name="emblem" size={18} /> : <SocialIcon sourceName={article.SourceName} />}
            source={editorialSource(article)}
            date={article.LastUpdatedOn}
            picture={pictureAddress(article.MediaURL)}
            onTap={() => OnNewsClick(article, CategoryExtId)}
          />
        )}
      </Feed>
    </Layout>
  )
}
