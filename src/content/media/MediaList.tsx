import { Homescreen, MediaList as route } from '../../common/routes'
import { useEndless } from '../../common/use_endless'
import { useSync } from '../../common/use_sync'
import { useLive } from '../../core_service/live'
import { select, sql } from '../../core_service/query'
import { type MEDIARec, TAG_NEW, type TAG_NEWRec } from '../../core_service/tables'
import type { Transition } from '../../runtime/motion'
import { back, go, type InputsOf } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Layout } from '../../widgets/frame/Layout'
import { SwipeHeader } from '../../widgets/frame/SwipeHeader'
import { Feed } from '../../widgets/lists/Feed'
import { MediaTile } from '../../widgets/surfaces/MediaTile'
import { mediaOf, mediaPages } from './galleries'
import { MediaFilter, useMediaFilter } from './MediaFilter'
import { openMedia } from './opening'
import { LocalSync_Tags, tagsBeside } from './tags'

/** The club's galleries and videos, one tag at a time; those of a match under its name. */
export default function MediaList({ TagKey, GameId, GameName }: InputsOf<typeof route>) {
  const tag = TagKey || 'ALL'
  useSync(async () => (await LocalSync_Tags()).IsSucess)
  const tags = useLive(select(TAG_NEW, sql`order by ${TAG_NEW.Order} limit 50`))
  const { current, previous, next } = tagsBeside(tags.rows, tag, GameId)

  const filter = useMediaFilter()
  const TypeMedia = filter.choice === 'All' ? '' : filter.choice
  const media = useEndless(
    limit => mediaOf({ TagKey: tag, GameId, TypeMedia }, limit),
    mediaPages({ TagKey: tag, GameId }),
  )

  const show = ({ Id }: TAG_NEWRec, transition: Transition) =>
    go(route, { TagKey: Id, GameId, GameName }, { transition })

  const open = (item: MEDIARec) => openMedia(item, { OriginPage: 'MediaList', TagKey: tag, GameId, GameName })

  return (
    <Layout
      heading={t('MENU-1-3', 'Vídeos e fotos')}
      onBack={GameId ? () => back(Homescreen) : undefined}
      onPullToRefresh={media.again}
      overlay={<MediaFilter {...filter} />}
    >
      <SwipeHeader
        title={{ GAME: GameName, ALL: t('MEDIA-2-5', 'Todos os temas') }[tag] ?? current?.Value}
        onPrevious={previous && (() => show(previous, 'slideFromLeft'))}
        onNext={next && (() => show(next, 'slideFromRight'))}
      />
      <Feed of={media}>{item => <MediaTile key={item.Id} item={item} onTap={() => open(item)} />}</Feed>
    </Layout>
  )
}
