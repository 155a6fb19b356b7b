/** Brings the movements of the member's loyalty card. */
import { saveChanged } from '../../common/diff_sync'
import { callAsMember } from '../../common/sign_in'
import { sync } from '../../common/sync'
import type { Database } from '../../core_service/database'
import { select, sql } from '../../core_service/query'
import { CATEGORY, MOVEMENT, PARTNER } from '../../core_service/tables'
import { dayText, midnight } from '../../runtime/dates'
import { blank } from '../../runtime/record'
import { ApiV_versionGetMemberZoltenMovements } from '../endpoints'
import { numbersIn } from '../network/numbered_rows'
import type { ApiV_versionGetMemberZoltenMovementsResponse } from '../records'
import type { Filter_OptMovement } from './filter'

/** A partner or a category that is not there yet is kept by its name; the rest comes with the next refresh of the network. */
async function keepMovements(database: Database, told: readonly ApiV_versionGetMemberZoltenMovementsResponse[]) {
  const partners = await numbersIn(
    database,
    PARTNER,
    'ExternalId',
    told.flatMap(({ PartnerId, Partner }) =>
      PartnerId ? [blank(PARTNER, { ExternalId: PartnerId, Name: Partner })] : [],
    ),
  )
  const categories = await numbersIn(
    database,
    CATEGORY,
    'Name',
    told.flatMap(({ Category }) => (Category ? [blank(CATEGORY, { Name: Category })] : [])),
  )
  const ids = told.map(({ Id }) => Id)
  const held = await database.find(select(MOVEMENT, sql`where ${MOVEMENT.ExternalId} in ${ids}`))
  const numbers = new Map(held.map(({ ExternalId, Id }) => [ExternalId, Id]))
  await saveChanged(
    database,
    MOVEMENT,
    told.map(({ Id, PartnerId, Partner, Category, ...movement }) =>
      blank(MOVEMENT, {
        ...movement,
        Id: numbers.get(Id) ?? 0,
        ExternalId: Id,
        PartnerId: partners.get(PartnerId) ?? 0,
        CategoryId: categories.get(Category) ?? 0,
      }),
    ),
  )
}

/** Removes what the club has taken back of a period. */
const removeOthers = (database: Database, DateFrom: Date, DateTo: Date, told: readonly string[]): Promise<void> =>
  database.removeWhere(
    MOVEMENT,
    sql`${MOVEMENT.MovimentDate} >= ${midnight(DateFrom)} and ${MOVEMENT.MovimentDate} < ${midnight(DateTo, 1)}
      and ${MOVEMENT.ExternalId} not in ${told}`,
  )

/**
 * All movements of a filter's period: whatever else it asks for, the phone finds by itself, and without a signal, too.
 * The club's days begin where the club is, so a phone in another country asks for one more on each side.
 */
export const LoadMovement = ({ DateFrom, DateTo }: Pick<Filter_OptMovement, 'DateFrom' | 'DateTo'>) =>
  sync('Partner.LoadMovement', async write => {
    const { Response } = await callAsMember('LoadMovement', ApiV_versionGetMemberZoltenMovements, {
      from: dayText(midnight(DateFrom, -1)),
      to: dayText(midnight(DateTo, 1)),
    })
    const ids = Response.map(({ Id }) => Id)
    await write(async database => {
      await removeOthers(database, DateFrom, DateTo, ids)
      await keepMovements(database, Response)
    })
    return true
  })

export const Async_LoadMovement = (DateFrom: Date, DateTo: Date) => LoadMovement({ DateFrom, DateTo })
