import { diffSync } from '../../common/diff_sync'
import { findComplete } from '../../core_service/database'
import { select } from '../../core_service/query'
import { TAG_NEW, type TAG_NEWRec } from '../../core_service/tables'
import { t } from '../../runtime/texts'
import { Sync_Tags } from '../endpoints'

/** Brings the club's tags to the device, behind two of the app's own: the media of one match, and all. */
export async function LocalSync_Tags() {
  const held = await findComplete(select(TAG_NEW))
  const TagGAME = { Id: 'GAME', Value: t('MEDIA-1-2', 'Jogo'), Order: 0 }
  const TagALL = { Id: 'ALL', Value: t('MEDIA-1-1', 'Todos'), Order: 1 }
  return diffSync('Sync.LocalSync_Tags', Sync_Tags, { MediaOnly: true, TagsExternal: held }, (database, answer) =>
    database.replaceAll(TAG_NEW, [TagGAME, TagALL, ...answer.Tags]),
  )
}

interface Beside {
  readonly current?: TAG_NEWRec | undefined
  readonly previous?: TAG_NEWRec | undefined
  readonly next?: TAG_NEWRec | undefined
}

/** The tag that the media list shows, and those that a swipe leads to. There is one for a match only if it is given. */
export function tagsBeside(tags: readonly TAG_NEWRec[], TagKey: string, GameId: string): Beside {
  const listed = tags.filter(({ Id }) => Id !== 'GAME' || GameId !== '')
  const position = listed.findIndex(({ Id }) => Id === TagKey)
  if (position < 0) return {}
  return { current: listed[position], previous: listed[position - 1], next: listed[position + 1] }
}

const all = 'All'

/** The choices of the filter button: the first one is in force and stands on the button, the others in its menu. */
export const mediaFilters = [all, 'Gallery', 'Video'] as const
export type MediaChoice = (typeof mediaFilters)[number]

/** A choice changes places with the one in force. */
export const chosen = (choices: readonly MediaChoice[], choice: MediaChoice): MediaChoice[] =>
  choices.map(each => (each === choice ? (choices[0] ?? all) : each === choices[0] ? choice : each))
