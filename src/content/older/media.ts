/** Loads single media and tags. Nothing calls for it yet: the screens use the syncs of `content/media`. */
import { callInLanguage } from '../../common/language'
import { sync } from '../../common/sync'
import { select } from '../../core_service/query'
import { TAG } from '../../core_service/tables'
import { API_GetMediaDetail, ApiV_versionContentTagsGet } from './endpoints'
import { type GameMedia, gameMedia } from './records'

/** One picture or video as the club has it now. */
export async function LoadMediaDetailById(MediaId: string): Promise<GameMedia[]> {
  const { Response } = await callInLanguage(API_GetMediaDetail, { id: MediaId })
  return Response.map(gameMedia)
}

/** Adds the club's tags to those that the device knows by their keys; answers how many the club has. */
export async function LoadTAG(): Promise<number> {
  let Length = 0
  await sync('News.LoadTAG', async write => {
    const { Response } = await callInLanguage(ApiV_versionContentTagsGet, {})
    const pairs = new Map(Response.map(({ key, value }) => [JSON.stringify([key, value]), { key, value }]))
    await write(async database => {
      for (const { Key, Value } of await database.find(select(TAG))) pairs.delete(JSON.stringify([Key, Value]))
      await database.saveAll(
        TAG,
        [...pairs.values()].map(({ key, value }) => ({ Id: 0, Key: key, Value: value })),
      )
    })
    Length = Response.length
    return true
  })
  return Length
}
