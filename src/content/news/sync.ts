/** Brings the club's articles to the device. */
import { NEWSMESSAGE, PRESSRELEASE_NEW } from '../../core_service/tables'
import type { RecordOf } from '../../runtime/record'
import { diffSync } from '../diff_sync'
import { Sync_PressRelease, Sync_PressReleaseById } from '../endpoints'

type Page = Partial<
  Pick<RecordOf<(typeof Sync_PressRelease)['inputs']>, 'GameId' | 'OlderThan' | 'MaxCount' | 'Tag' | 'NewerThan'>
>

/** Brings one page of the list, without the texts. An answer without articles is no success. */
export async function LocalSync_PressRelease(page: Page) {
  const { IsSucess, NoDiff, PressRelease } = await diffSync(
    'Sync.LocalSync_PressRelease',
    Sync_PressRelease,
    page,
    (store, answer) => store.saveAll(PRESSRELEASE_NEW, answer.PressRelease),
  )
  const hasArticles = PressRelease.length > 0
  return { IsSucess: IsSucess && hasArticles, NoDiff: NoDiff && hasArticles, PressRelease: NoDiff ? [] : PressRelease }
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
    async (store, { PressRelease, NewsMessage }) => {
      await store.save(PRESSRELEASE_NEW, PressRelease)
      await store.save(NEWSMESSAGE, NewsMessage)
    },
  )
