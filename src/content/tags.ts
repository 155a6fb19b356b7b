/** The tags under which galleries and videos are listed. */
import { GetDefaultLang } from '../common/language'
import { select, sql } from '../core_service/query'
import { find, transaction } from '../core_service/store'
import { TAG, TAG_NEW } from '../core_service/tables'
import { call } from '../runtime/server_action'
import { t } from '../runtime/texts'
import { diffSync } from './diff_sync'
import { ApiV_versionContentTagsGet, Sync_Tags } from './endpoints'

/** Brings the club's tags to the device, behind two of the app's own: the media of one match, and all. */
export async function LocalSync_Tags() {
  const held = await find(select(TAG_NEW))
  const TagGAME = { Id: 'GAME', Value: t('MEDIA-1-2', 'Jogo'), Order: 0 }
  const TagALL = { Id: 'ALL', Value: t('MEDIA-1-1', 'Todos'), Order: 1 }
  const { IsSucess, NoDiff, Tags } = await diffSync(
    'Sync.LocalSync_Tags',
    Sync_Tags,
    { MediaOnly: true, TagsExternal: held },
    async (store, answer) => {
      await store.removeAll(TAG_NEW)
      await store.saveAll(TAG_NEW, [TagGAME, TagALL, ...answer.Tags])
    },
  )
  return { IsSucess, NoDiff, Tags: IsSucess && !NoDiff ? [TagGAME, TagALL, ...Tags] : [] }
}

/** Adds the tags of the editorial system that the device lacks, and answers how many there are. */
export async function LoadTAG(): Promise<number> {
  const { Language: language } = await GetDefaultLang()
  const { Response } = await call(ApiV_versionContentTagsGet, { language, version: '1' })
  await transaction(async store => {
    for (const { key, value } of Response) {
      const [known] = await store.find(select(TAG, sql`where ${TAG.Key} = ${key} and ${TAG.Value} = ${value}`))
      if (!known) await store.save(TAG, { Id: 0, Key: key, Value: value })
    }
  })
  return Response.length
}
