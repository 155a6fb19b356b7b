import { useMemo } from 'preact/hooks'
import { isOnline } from '../common/connectivity'
import { pagesByDate } from '../common/endless'
import { type Endless, useEndless } from '../common/use_endless'
import type { KnownArticle } from '../content/news/known_article'
import type { TIMELINERec } from '../core_service/tables'
import { isNullDate } from '../runtime/dates'
import { t } from '../runtime/texts'
import { Feed } from '../widgets/lists/Feed'
import { FeedEntry } from '../widgets/lists/FeedEntry'
import { FeedStory } from '../widgets/lists/FeedStory'
import { Icon } from '../widgets/pictures/Icon'
import { SocialIcon } from '../widgets/pictures/SocialIcon'
import { follow, targetOfItem } from './routing'
import { authorPicture, newestItems, pictureOf, type Size, sizesOf, sourceOf } from './timeline_items'

/** The sign beside the source's name. */
function SourceBadge({ item }: { item: TIMELINERec }) {
  const { ItemType, SourceType, SourceName } = item
  if (ItemType === 'InternalContent') return SourceType === 'FlashNews' ? <Icon name="emblem" size={18} /> : null
  const address = authorPicture(item)
  const picture = address && <img src={address} alt="" loading="lazy" />
  if (ItemType === 'ExternalNews') return picture || <Icon name="news" size={18} />
  return (
    <>
      {picture}
      <SocialIcon sourceName={SourceName} />
    </>
  )
}

const signs: Readonly<Record<string, 'gallery' | 'play'>> = { Gallery: 'gallery', Video: 'play' }

function TimeLineItem({ item, size }: { readonly item: TIMELINERec; readonly size: Size }) {
  const target = targetOfItem(item, isOnline.value)
  const { Title, MediaURL, LastUpdatedOn, Text } = item
  const article: KnownArticle = { Title, MediaURL, LastUpdatedOn, Intro: Text }
  const sign = item.ItemType === 'InternalContent' ? signs[item.SourceType] : undefined
  const shared = {
    date: LastUpdatedOn,
    picture: pictureOf(item),
    sign,
    onTap: target ? () => follow(target, { article }) : undefined,
  }
  return size === 'row' ? (
    <FeedEntry
      {...shared}
      text={item.ShortTitle || Title || Text}
      icon={<SourceBadge item={item} />}
      source={sourceOf(item)}
      isPost={item.ItemType === 'Social'}
    />
  ) : (
    <FeedStory {...shared} text={item.ShortTitle || Title} isLead={size === 'lead'} />
  )
}

/** All that the club, the press and the club's accounts put out. */
export const useTimeLine = () =>
  useEndless(
    newestItems,
    pagesByDate(
      async OlderThan => {
        const { LocalSync_TimeLine } = await import('./sync')
        return LocalSync_TimeLine({ UseNewer: isNullDate(OlderThan), OlderThan })
      },
      ({ TimeLineNew }) => TimeLineNew,
    ),
    { remember: 'timeline' },
  )

/** The timeline, for as far back as a person scrolls. */
export function TimeLine({ items }: { readonly items: Endless<TIMELINERec> }) {
  const { rows } = items.live
  const sizes = useMemo(() => sizesOf(rows), [rows])
  return (
    <section>
      <h2>{t('HOME-1-1', 'Últimas')}</h2>
      <Feed of={items}>
        {(item, position) => <TimeLineItem key={item.Id} item={item} size={sizes[position] ?? 'row'} />}
      </Feed>
    </section>
  )
}
