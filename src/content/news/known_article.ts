import type { PRESSRELEASE_NEWRec } from '../../core_service/tables'

/** What a row tells of the article that it leads to: the article's screen begins with it. */
export interface KnownArticle extends Pick<PRESSRELEASE_NEWRec, 'Title' | 'MediaURL' | 'LastUpdatedOn'> {
  readonly Intro?: string
}
