import { useSync } from '../../common/use_sync'
import { useFirst } from '../../core_service/live'
import type { PRESSRELEASE_NEWRec } from '../../core_service/tables'
import { t } from '../../runtime/texts'
import { FeedText } from '../../widgets/lists/FeedText'
import { Row } from '../../widgets/lists/Row'
import { Icon } from '../../widgets/pictures/Icon'
import { categoriesBeside, neighbourOf } from './queries'
import { loadNeighbours } from './sync'

interface NewsNavigationProps {
  readonly article: PRESSRELEASE_NEWRec
  /** The list that the article was opened from. */
  readonly CategoryExtId: string
  readonly onNews: (NewsId: string, IsNext: boolean) => void
}

/** The ways to the article before and the article after this one. */
export function NewsNavigation({ article, CategoryExtId, onNews }: NewsNavigationProps) {
  const { GameId } = article
  const { current } = categoriesBeside(CategoryExtId, GameId)
  const next = useFirst(neighbourOf(article, current, GameId, true))
  const previous = useFirst(neighbourOf(article, current, GameId, false))
  useSync(() => loadNeighbours(article, current))
  return (
    <nav class="news-details-neighbours">
      {previous && (
        <Row
          title={<FeedText text={previous.Title} />}
          detail={t('NEWS-2-5', 'Notícia anterior')}
          start={<Icon name="back" />}
          onTap={() => onNews(previous.Id, false)}
        />
      )}
      {next && (
        <Row
          title={<FeedText text={next.Title} />}
          detail={t('NEWS-2-6', 'Notícia seguinte')}
          end={<Icon name="forward" />}
          onTap={() => onNews(next.Id, true)}
        />
      )}
    </nav>
  )
}
