/** Brings the club's articles to the device. */

import { diffSync, saveChanged } from '../../common/diff_sync'
import { MEDIAGALLERY, NEWSMESSAGE, PRESSRELEASE_NEW, type PRESSRELEASE_NEWRec } from '../../core_service/tables'
import type { RecordOf } from '../../runtime/record'
import { Sync_GalleryByNewsId, Sync_PressRelease, Sync_PressReleaseById } from '../endpoints'
import { askedFor, type Category } from './queries'

type Page = Partial<
  Pick<RecordOf<(typeof Sync_PressRelease)['inputs']>, 'GameId' | 'OlderThan' | 'MaxCount' | 'Tag' | 'NewerThan'>
>

/** Brings one page of the list, without the texts. An answer without articles is no success. */
export async function LocalSync_PressRelease(page: Page) {
  const { IsSucess, NoDiff, PressRelease } = await diffSync(
    'Sync.LocalSync_PressRelease',
    Sync_PressRelease,
    page,
    (database, answer) => saveChanged(database, PRESSRELEASE_NEW, answer.PressRelease),
  )
  return { IsSucess: IsSucess && PressRelease.length > 0, NoDiff, PressRelease }
}

/**
 * Brings one article with its text. It always comes whole: the list may have brought the date of a
 * newer text before, so the date is no proof that the device holds that text.
 */
export const LocalSync_PressReleaseById = (PressReleaseId: string) =>
  diffSync(
    'Sync.LocalSync_PressReleaseById',
    Sync_PressReleaseById,
    { PressReleaseId, IgnoreUpdateOn: true },
    async (database, { PressRelease, NewsMessage }) => {
      await database.save(PRESSRELEASE_NEW, PressRelease)
      await database.save(NEWSMESSAGE, NewsMessage)
    },
  )

/** Brings the photos of an article's gallery. Like the text they always come whole: to tell which ones are here takes as long. */
const LocalSync_GalleryByNewsId = (PressReleaseId: string) =>
  diffSync(
    'Sync.LocalSync_GalleryByNewsId',
    Sync_GalleryByNewsId,
    { PressReleaseId },
    (database, { GalleriesToCreateUpdate }) => saveChanged(database, MEDIAGALLERY, GalleriesToCreateUpdate),
  )

/** Brings all that an article shows; answers whether it has. */
export async function loadArticle(NewsId: string): Promise<boolean> {
  const { IsSucess, PressRelease } = await LocalSync_PressReleaseById(NewsId)
  if (!IsSucess || !PressRelease.MediaGalleryId) return IsSucess
  return (await LocalSync_GalleryByNewsId(NewsId)).IsSucess
}

const aWeek = 7 * 24 * 3_600_000

/**
 * Brings the articles before and after another one. The device may hold some that were opened from
 * elsewhere, so that its next one is not the club's. Answers whether the club has told of both sides.
 */
export async function loadNeighbours(
  { GameId, LastUpdatedOn }: PRESSRELEASE_NEWRec,
  category: Category,
): Promise<boolean> {
  const asked = askedFor(category, GameId)
  const weekAfter = new Date(LastUpdatedOn.getTime() + aWeek)
  const sides = await Promise.all([
    LocalSync_PressRelease({ ...asked, OlderThan: LastUpdatedOn, MaxCount: 10 }),
    LocalSync_PressRelease({ ...asked, NewerThan: LastUpdatedOn, OlderThan: weekAfter, MaxCount: 100 }),
  ])
  return sides.every(({ IsSucess, NoDiff }) => IsSucess || NoDiff)
}
