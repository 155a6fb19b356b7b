/** The member's favourite players and sports. They are marks in the tables, and go to the club as one set. */
import { ApiV_versionUsersMeFavoritesPost, ApiV_versionUsersMeGet, type Favorites } from '../common/account/endpoints'
import { turns } from '../common/in_turn'
import { callInLanguage } from '../common/language'
import { callAsMember } from '../common/sign_in'
import { sync } from '../common/sync'
import { type Database, find, first, transaction } from '../core_service/database'
import { select, sql } from '../core_service/query'
import { MEMBER, PLAYER, SPORT } from '../core_service/tables'
import { ApiV_versionSportsSportsGet } from '../matches/sports_endpoints'
import { PlayerLoad } from '../matches/squad/sync'
import { blank } from '../runtime/record'
import { ownChanges } from './own_changes'

const isIn = (kind: string) => (FavoriteList: readonly Favorites[], ExternalId: string) =>
  ExternalId.includes(kind) && FavoriteList.some(({ entityId }) => entityId === ExternalId)

export const IsFavoritePlayer = isIn('player:')
export const IsFavoriteSport = isIn('sport:')

/** Brings the sports to the device; those that it has keep their rows and marks. */
const GetSports = () =>
  sync('Sport.GetSports', async write => {
    const { Response } = await callInLanguage(ApiV_versionSportsSportsGet, {})
    await write(async database => {
      const held = new Map((await database.find(select(SPORT))).map(sport => [sport.ExternalId, sport]))
      const sports = Response.map(({ id, name }) => ({ ...(held.get(id) ?? blank(SPORT)), ExternalId: id, Name: name }))
      await database.saveAll(SPORT, sports)
    })
    return true
  })

/** What has a mark. */
type Markable = typeof PLAYER | typeof SPORT

async function mark<T extends Markable>(database: Database, table: T, isFavorite: (ExternalId: string) => boolean) {
  const rows = await database.find(select<T>(table))
  await database.saveAll(
    table,
    rows.map(row => ({ ...row, IsFavorite: isFavorite(row.ExternalId) })),
  )
}

const changes = ownChanges()

/** Marks what the club knows as the member's favourites, whatever was marked here. */
const takeMarks = () =>
  sync('Partners.TakeFavorites', async write => {
    const isNewest = changes.watch()
    const { Response } = await callAsMember('TakeFavorites', ApiV_versionUsersMeGet, {})
    await write(async database => {
      if (!isNewest()) return
      await mark(database, PLAYER, id => IsFavoritePlayer(Response.Favorites, id))
      await mark(database, SPORT, id => IsFavoriteSport(Response.Favorites, id))
    })
    return true
  })

/**
 * Brings all that can be a favourite, and the member's marks. Only after a success may marks be changed: the club would
 * lose whatever is missing here.
 */
export async function LoadFavorites(): Promise<boolean> {
  const loaded = await Promise.all([PlayerLoad(), GetSports()])
  return !loaded.includes(false) && takeMarks()
}

async function send(): Promise<boolean> {
  return sync('Partners.PostAllFavorites', async () => {
    const { ExternalId: userId } = await first(MEMBER)
    const players = await find(select(PLAYER, sql`where ${PLAYER.IsFavorite} = ${true} order by ${PLAYER.Name}`))
    const sports = await find(select(SPORT, sql`where ${SPORT.IsFavorite} = ${true} order by ${SPORT.Name}`))
    await callAsMember('PostAllFavorites', ApiV_versionUsersMeFavoritesPost, {
      favorites: [...players, ...sports].map(({ ExternalId, Name }) => ({
        userId,
        entityId: ExternalId,
        entityName: Name,
      })),
      ContentType: 'application/json',
    })
    return true
  })
}

const inTurn = turns()

/** Sends the whole set after those that are still on their way; answers whether it was taken. */
export const PostAllFavorites = (): Promise<boolean> => inTurn(send)

const flip = <T extends Markable>(table: T, Id: number) =>
  transaction(async database => {
    const row = await database.first(table, sql`where ${table.Id} = ${Id}`)
    if (row.Id) await database.save(table, { ...row, IsFavorite: !row.IsFavorite })
  })

/** Turns a mark round at once, and back again if the club does not take it; answers whether it has. */
const update = (table: Markable) => (Id: number) =>
  changes.send(async () => {
    await flip(table, Id)
    const isTaken = await PostAllFavorites()
    if (!isTaken) await flip(table, Id)
    return isTaken
  })

export const UpdatePlayerFavorite = update(PLAYER)
export const UpdateSportFavorite = update(SPORT)
