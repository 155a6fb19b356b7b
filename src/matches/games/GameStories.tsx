import './GameStories.css'
import { useNoted } from '../../common/use_noted'
import { type Again, useSync } from '../../common/use_sync'
import { LocalSync_Media, mediaOf } from '../../content/media/galleries'
import { openMedia } from '../../content/media/opening'
import { NewsEntry } from '../../content/news/NewsEntry'
import { askedFor, newsOf } from '../../content/news/queries'
import { LocalSync_PressRelease } from '../../content/news/sync'
import { useLive } from '../../core_service/live'
import { t } from '../../runtime/texts'
import { Chip } from '../../widgets/buttons/Chip'
import { List } from '../../widgets/lists/List'
import { MediaTile } from '../../widgets/surfaces/MediaTile'

const mostNews = 10
const mostMedia = 30

/** Answers whether the club has told both. */
async function refreshStories(GameId: string): Promise<boolean> {
  const answers = await Promise.all([
    LocalSync_PressRelease({ ...askedFor('MATCH', GameId), MaxCount: mostNews }),
    LocalSync_Media({ GameId, MaxCount: mostMedia }),
  ])
  return answers.every(({ IsSucess, NoDiff }) => IsSucess || NoDiff)
}

/** What the club tells of a match: its news, or its videos and photos. */
export function GameStories({ GameId, again }: { readonly GameId: string; readonly again: Again }) {
  const [hasMedia, showMedia] = useNoted('hasMedia', false)
  const refresh = useSync(() => refreshStories(GameId))
  again.current = refresh.again
  const news = useLive(newsOf('MATCH', GameId, mostNews))
  const media = useLive(mediaOf({ TagKey: 'GAME', GameId, TypeMedia: '' }, mostMedia))
  const told = { refresh, height: 96, empty: t('CONTENT-1-1', 'Sem conteúdo disponível') }
  return (
    <div class="stack">
      <div class="game-stories-choice">
        <Chip selected={!hasMedia} onTap={() => showMedia(false)}>
          {t('MENU-1-2', 'Notícias')}
        </Chip>
        <Chip selected={hasMedia} onTap={() => showMedia(true)}>
          {t('MENU-1-3', 'Vídeos e fotos')}
        </Chip>
      </div>
      {hasMedia ? (
        <List of={media} {...told}>
          {item => (
            <MediaTile
              key={item.Id}
              item={item}
              onTap={() => openMedia(item, { OriginPage: 'GameDetails', TagKey: 'GAME', GameId, GameName: '' })}
            />
          )}
        </List>
      ) : (
        <List of={news} {...told}>
          {article => <NewsEntry key={article.Id} article={article} CategoryExtId="" />}
        </List>
      )}
    </div>
  )
}
