/** The club's articles on the device, and the categories in which they are listed. */
import { refersTo, select, sql } from '../../core_service/query'
import { MEDIAGALLERY, NEWSMESSAGE, PRESSRELEASE_NEW, type PRESSRELEASE_NEWRec } from '../../core_service/tables'
import { t } from '../../runtime/texts'

/** In the order in which they lie side by side. */
const categories = ['MATCH', 'ALL', 'MOSTREAD', 'QMR'] as const
export type Category = (typeof categories)[number]

/** Those that can be shown: the match's own only if one is given. An unknown category shows all. */
export function categoriesBeside(CategoryExtId: string, GameId: string) {
  const shown = categories.filter(category => category !== 'MATCH' || GameId !== '')
  const current = shown.find(category => category === CategoryExtId.toUpperCase()) ?? 'ALL'
  const position = shown.indexOf(current)
  return { current, previous: shown[position - 1], next: shown[position + 1] }
}

export const titleOf = (category: Category, GameName: string): string =>
  ({
    MATCH: GameName,
    ALL: t('NEWS-1-1', 'Todos'),
    MOSTREAD: t('NEWS-1-3', 'Mais Vistas'),
    QMR: 'QMR',
  })[category]

const belongs = (category: Category, GameId: string) =>
  ({
    MATCH: refersTo(PRESSRELEASE_NEW.GameId, GameId),
    ALL: sql`true`,
    MOSTREAD: sql`${PRESSRELEASE_NEW.IsMostRead}`,
    QMR: sql`${PRESSRELEASE_NEW.IsOfficialSource}`,
  })[category]

export const newsOf = (category: Category, GameId: string, limit: number) =>
  select(
    PRESSRELEASE_NEW,
    sql`where ${belongs(category, GameId)} order by ${PRESSRELEASE_NEW.LastUpdatedOn} desc, ${PRESSRELEASE_NEW.Id} desc limit ${limit}`,
  )

/** What to ask the club for, to get the articles of a category. */
export const askedFor = (category: Category, GameId: string) => ({
  GameId: category === 'MATCH' ? GameId : '',
  Tag: category === 'MOSTREAD' || category === 'QMR' ? category : '',
})

export const isOurs = ({ ItemType }: PRESSRELEASE_NEWRec): boolean => ItemType === 'InternalContent'

/** An article with its text, as far as the device holds it. */
export const articleOf = (NewsId: string) =>
  select(
    [PRESSRELEASE_NEW, NEWSMESSAGE],
    sql`left join ${NEWSMESSAGE} on ${NEWSMESSAGE.Id} = ${PRESSRELEASE_NEW.Id} where ${PRESSRELEASE_NEW.Id} = ${NewsId}`,
  )

/** The photos of an article's gallery. */
export const photosOf = (MediaGalleryId: string) =>
  select(
    MEDIAGALLERY,
    sql`where ${MEDIAGALLERY.MediaGalleryId} = ${MediaGalleryId} and ${MEDIAGALLERY.IsActive}
      order by ${MEDIAGALLERY.OrderNumber}`,
  )

/** The article before or after another one in its category. Those of other sites don't open here. */
export function neighbourOf(article: PRESSRELEASE_NEWRec, category: Category, GameId: string, isNext: boolean) {
  const { Id, LastUpdatedOn, ItemType, SourceType } = PRESSRELEASE_NEW
  // Those of the same minute lie in the order of their keys.
  const lies = isNext
    ? sql`(${LastUpdatedOn}, ${Id}) < (${article.LastUpdatedOn}, ${article.Id})`
    : sql`(${LastUpdatedOn}, ${Id}) > (${article.LastUpdatedOn}, ${article.Id})`
  return select(
    PRESSRELEASE_NEW,
    sql`where ${belongs(category, GameId)} and ${lies}
      and ${ItemType} = ${'InternalContent'} and ${SourceType} <> ${'FlashNews'}
      order by ${LastUpdatedOn} ${isNext ? sql`desc` : sql`asc`}, ${Id} ${isNext ? sql`desc` : sql`asc`} limit 1`,
  )
}
