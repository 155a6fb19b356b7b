import type { Database } from '../core_service/database'
import { sql } from '../core_service/query'
import { BINARY } from '../core_service/tables'
import { blank } from '../runtime/record'

/** Answers the row of the picture with this address, a new one if need be; 0 for no address. Rows share their pictures. */
export async function keepPicture(database: Database, OriginURL: string): Promise<number> {
  if (OriginURL === '') return 0
  const { Id } = await database.first(BINARY, sql`where ${BINARY.OriginURL} = ${OriginURL}`)
  return Id || database.save(BINARY, blank(BINARY, { OriginURL }))
}
