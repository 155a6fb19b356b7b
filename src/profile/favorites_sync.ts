/** The member's favourite players and sports. They are marks in the tables, and go to the club as one set. */
import { ApiV_versionUsersMeFavoritesPost, ApiV_versionUsersMeGet, type Favorites } from '../common/account/endpoints'
import { clubChange } from '../common/club_change'
import { callInLanguage } from '../common/language'
import { callAsMember, markMember } from '../common/sign_in'
import { sync } from '../common/sync'
import { type Database, transaction } from '../core_service/database'
import { select, sql } from '../core_service/query'
import { PLAYER, SPORT } from '../core_service/tables'
import { ApiV_versionSportsSportsGet } from '../matches/sports_endpoints'
import { nameParts } from '../matches/squad/names'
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

/**
 * Brings all that can be a favourite, and marks what the club knows as the member's. Only after a success is the phone
 * known to have all of it.
 */
export const LoadFavorites = () =>
  sync('Partners.TakeFavorites', async write => {
    const isNewest = changes.watch()
    const [{ Response }, ...loaded] = await Promise.all([
      callAsMember('TakeFavorites', ApiV_versionUsersMeGet, {}),
      PlayerLoad(),
      GetSports(),
    ])
    if (loaded.includes(false)) return false
    await write(async database => {
      if (!isNewest()) return
      await mark(database, PLAYER, id => IsFavoritePlayer(Response.Favorites, id))
      await mark(database, SPORT, id => IsFavoriteSport(Response.Favorites, id))
    })
    return true
  })

/** Notes a mark on the device; an id is that of a player or of a sport. */
const setMark = (entityId: string, IsFavorite: boolean) =>
  transaction(async database => {
    const set = async <T extends Markable>(table: T) => {
      const rows = await database.find(select<T>(table, sql`where ${table.ExternalId} = ${entityId}`))
      await database.saveAll(
        table,
        rows.map(row => ({ ...row, IsFavorite })),
      )
    }
    await set(PLAYER)
    await set(SPORT)
  })

/** Answers the row as it was. */
const flip = <T extends Markable>(table: T, Id: number) =>
  transaction(async database => {
    const row = await database.first(table, sql`where ${table.Id} = ${Id}`)
    if (row.Id) await database.save(table, { ...row, IsFavorite: !row.IsFavorite })
    return row
  })

interface Choice {
  readonly entityId: string
  readonly entityName: string
  readonly isFavorite: boolean
}

const fetchAccount = async () => (await callAsMember('PostAllFavorites', ApiV_versionUsersMeGet, {})).Response

/** Players before sports, each by their names. */
const inOrder = (one: Favorites, other: Favorites) =>
  Number(other.entityId.includes('player:')) - Number(one.entityId.includes('player:')) ||
  one.entityName.localeCompare(other.entityName)

/** Sends the whole set, in which only what was tapped differs from the club's: another phone may have chosen meanwhile. */
const PostAllFavorites = clubChange<Choice>('Partners.PostAllFavorites', {
  async send({ isFavorite, ...chosen }) {
    // A look at what became of an earlier tap may have turned it back.
    await setMark(chosen.entityId, isFavorite)
    const { ExternalId: userId, Favorites } = await fetchAccount()
    const others = Favorites.filter(({ entityId }) => entityId !== chosen.entityId)
    const favorites = (isFavorite ? [...others, { userId, ...chosen }] : others).sort(inOrder)
    const ContentType = 'application/json'
    await callAsMember('PostAllFavorites', ApiV_versionUsersMeFavoritesPost, { favorites, ContentType })
    return ''
  },
  async isDone({ entityId, isFavorite }) {
    const { Favorites } = await fetchAccount()
    const isMarked = Favorites.some(known => known.entityId === entityId)
    await setMark(entityId, isMarked)
    return isMarked === isFavorite
  },
  nameOf({ entityName }) {
    const { first, last } = nameParts(entityName)
    return `${first} ${last}`.trim()
  },
})

/** Turns a mark round at once, and back again as long as the club is not known to have taken it. */
const update = (table: Markable) => (Id: number) =>
  changes.send(async () => {
    const isStillHere = markMember()
    const { ExternalId: entityId, Name: entityName, IsFavorite } = await flip(table, Id)
    const ending = await PostAllFavorites({ entityId, entityName, isFavorite: !IsFavorite })
    if (ending.state !== 'done' && isStillHere()) await setMark(entityId, IsFavorite)
    return ending
  })

export const UpdatePlayerFavorite = update(PLAYER)
export const UpdateSportFavorite = update(SPORT)
