/** The member's favourite players and sports. They are marks in the tables, and go to the club as one set. */
import { ApiV_versionUsersMeFavoritesPost, ApiV_versionUsersMeGet, type Favorites } from '../common/account/endpoints'
import { callInLanguage } from '../common/language'
import { ownChanges } from '../common/own_changes'
import { callAsMember } from '../common/sign_in'
import { sync } from '../common/sync'
import { type Database, find, first, transaction } from '../core_service/database'
import { select, sql } from '../core_service/query'
import { MEMBER, PLAYER, SPORT } from '../core_service/tables'
import { ApiV_versionSportsSportsGet } from '../matches/sports_endpoints'
import { PlayerLoad } from '../matches/squad/sync'
import { blank } from '../runtime/record'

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

const changes = ownChanges()

/** Marks what the club knows as the member's favourites, whatever was marked here. */
const takeMarks = () =>
  sync('Partners.TakeFavorites', async write => {
    const isNewest = changes.watch()
    const { Response } = await callAsMember('TakeFavorites', ApiV_versionUsersMeGet, {})
    await write(async database => {
      if (!isNewest()) return
      const players = await database.find(select(PLAYER))
      const sports = await database.find(select(SPORT))
      await database.saveAll(
        PLAYER,
        players.map(player => ({ ...player, IsFavorite: IsFavoritePlayer(Response.Favorites, player.ExternalId) })),
      )
      await database.saveAll(
        SPORT,
        sports.map(sport => ({ ...sport, IsFavorite: IsFavoriteSport(Response.Favorites, sport.ExternalId) })),
      )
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
    const { ExternalId: userId } = await first(MEMBER, sql`order by ${MEMBER.ExternalId}`)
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

let last: Promise<unknown> = Promise.resolve()

/** Sends the whole set after those that are still on their way, so that the newest one counts; answers whether it was taken. */
export function PostAllFavorites(): Promise<boolean> {
  const sent = last.then(send)
  last = sent.catch(() => {})
  return sent
}

const flipPlayer = (Id: number) => async (database: Database) => {
  const player = await database.first(PLAYER, sql`where ${PLAYER.Id} = ${Id}`)
  if (player.Id) await database.save(PLAYER, { ...player, IsFavorite: !player.IsFavorite })
}

const flipSport = (Id: number) => async (database: Database) => {
  const sport = await database.first(SPORT, sql`where ${SPORT.Id} = ${Id}`)
  if (sport.Id) await database.save(SPORT, { ...sport, IsFavorite: !sport.IsFavorite })
}

/** Turns a mark round at once, and back again if the club does not take it; answers whether it has. */
const update = (flip: typeof flipPlayer) => (Id: number) =>
  changes.send(async () => {
    await transaction(flip(Id))
    const isTaken = await PostAllFavorites()
    if (!isTaken) await transaction(flip(Id))
    return isTaken
  })

export const UpdatePlayerFavorite = update(flipPlayer)
export const UpdateSportFavorite = update(flipSport)
