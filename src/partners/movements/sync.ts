/** Brings the movements of the member's loyalty card. */
import { saveChanged } from '../../common/diff_sync'
import { callAsMember } from '../../common/sign_in'
import { sync } from '../../common/sync'
import type { Database } from '../../core_service/database'
import { select, sql } from '../../core_service/query'
import { CATEGORY, MOVEMENT, PARTNER } from '../../core_service/tables'
import { dayText } from '../../runtime/dates'
import { blank } from '../../runtime/record'
import { ApiV_versionGetMemberZoltenMovements } from '../endpoints'
import { numbersIn } from '../network/numbered_rows'
import type { ApiV_versionGetMemberZoltenMovementsResponse } from '../records'
import { type Filter_OptMovement, inPeriod } from './filter'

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

/** The movements that a filter lets through. What the device holds of others stays. */
export const LoadMovement = ({ Search, DateFrom, DateTo, Category, ValueFrom, ValueTo }: Filter_OptMovement) =>
  sync('Partner.LoadMovement', async write => {
    const { Response } = await callAsMember('LoadMovement', ApiV_versionGetMemberZoltenMovements, {
      searchString: Search,
      from: dayText(DateFrom),
      to: dayText(DateTo),
      category: Category,
      startValue: ValueFrom,
      endValue: ValueTo,
    })
    await write(database => keepMovements(database, Response))
    return true
  })

/** All movements of a period. */
export const Async_LoadMovement = (FromDate: Date, ToDate: Date) => LoadMovement(inPeriod(FromDate, ToDate))
