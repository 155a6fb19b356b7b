import { InAppBrowserOpen } from '../../common/browser'
import { NewsDetails, NewsList as route } from '../../common/routes'
import { useSync } from '../../common/use_sync'
import type { PRESSRELEASE_NEWRec } from '../../core_service/tables'
import { go, type InputsOf, type Transition } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Icon } from '../../widgets/Icon'
import { Layout } from '../../widgets/Layout'
import { SocialIcon } from '../../widgets/SocialIcon'
import { SwipeHeader } from '../../widgets/SwipeHeader'
import { Feed } from '../Feed'
import { FeedEntry } from '../FeedEntry'
import { pageLength, useOlderPages } from '../older_pages'
import { pictureAddress } from '../picture_address'
import { askedFor, type Category, categoriesBeside, isOurs, newsOf, sourceOf, titleOf } from './articles'
import { LocalSync_PressRelease } from './sync'

/** The club's own articles open in the app, the others on their page. */
function OnNewsClick(article: PRESSRELEASE_NEWRec, CategoryExtId: string): void {
  if (isOurs(article)) go(NewsDetails, { NewsId: article.Id, CategoryExtId })
  else InAppBrowserOpen({ Link: article.Path })
}

/** The news, one category at a time; those of a match under its name. */
export default function NewsList({ GameId, GameName, CategoryExtId }: InputsOf<typeof route>) {
  const { current, previous, next } = categoriesBeside(CategoryExtId, GameId)
  const load = (page: { OlderThan?: Date }) =>
    LocalSync_PressRelease({ ...askedFor(current, GameId), MaxCount: pageLength, ...page })
  const refresh = useSync(() => load({}))
  const news = useOlderPages(
    limit => newsOf(current, GameId, limit),
    OlderThan => load({ OlderThan }),
    `news ${current}`,
  )
  const show = (category: Category, transition: Transition) =>
    go(route, { GameId, GameName, CategoryExtId: category }, { transition })

  return (
    <Layout heading={t('MENU-1-2', 'Notícias')} onPullToRefresh={refresh.again}>
      <SwipeHeader
        title={titleOf(current, GameName)}
        onPrevious={previous && (() => show(previous, 'slideFromLeft'))}
        onNext={next && (() => show(next, 'slideFromRight'))}
      />
      <Feed of={news} isLoading={!refresh.isOver}>
        {article => (
          <FeedEntry
            key={article.Id}
            text={article.ShortTitle || article.Title}
            icon={isOurs(article) ? <Icon name="emblem" size={18} /> : <SocialIcon sourceName={article.SourceName} />}
            source={sourceOf(article)}
            date={article.LastUpdatedOn}
            picture={pictureAddress(article.MediaURL)}
            onTap={() => OnNewsClick(article, CategoryExtId)}
          />
        )}
      </Feed>
    </Layout>
  )
}
