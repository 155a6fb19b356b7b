import { IncrementRecords, pagesByDate } from '../../common/endless'
import { Homescreen, NewsList as route } from '../../common/routes'
import { useEndless } from '../../common/use_endless'
import type { Transition } from '../../runtime/motion'
import { back, go, type InputsOf } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Layout } from '../../widgets/frame/Layout'
import { SwipeHeader } from '../../widgets/frame/SwipeHeader'
import { Feed } from '../../widgets/lists/Feed'
import { NewsEntry } from './NewsEntry'
import { askedFor, type Category, categoriesBeside, newsOf, titleOf } from './queries'
import { LocalSync_PressRelease } from './sync'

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
    <Layout
      heading={t('MENU-1-2', 'Notícias')}
      onBack={GameId ? () => back(Homescreen) : undefined}
      onPullToRefresh={news.again}
    >
      <SwipeHeader
        title={titleOf(current, GameName)}
        onPrevious={previous && (() => show(previous, 'slideFromLeft'))}
        onNext={next && (() => show(next, 'slideFromRight'))}
      />
      <Feed of={news}>{article => <NewsEntry key={article.Id} article={article} CategoryExtId={CategoryExtId} />}</Feed>
    </Layout>
  )
}
