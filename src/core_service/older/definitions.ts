/**
 * What else is known of tables and fixed lists. Nothing asks for it yet: new code reads by `select` of ../query, saves by
 * the database's own actions, and names an entry of a list as ../tables/lists does.
 */
import { shape, text } from '../../runtime/record'
import type { Table } from '../entity'
import { MEDIACCONTENTTYPE, STARPOINT, STATE } from '../tables/lists'

const namesOf = ({ attributes }: Table) => Object.keys(attributes)

/** The statements that read and change one row by its key. */
export const moreStatements = {
  select: (of: Table) =>
    `SELECT ${namesOf(of)
      .map((name, index) => `"${name}" o${index}`)
      .join(', ')} FROM "${of.table}" WHERE "Id" = ?`,
  update: (of: Table) =>
    `UPDATE "${of.table}" SET ${namesOf(of)
      .slice(1)
      .map(name => `"${name}" = ?`)
      .join(', ')} WHERE "Id" = ?`,
}

export const matchStates = Object.entries(STATE).map(([Label, Id], Order) => ({
  Id,
  Label,
  Order,
  Is_Active: true,
  ExternalId: Id,
}))

export const mediaContentTypes = Object.entries(MEDIACCONTENTTYPE).map(([Label, Id]) => ({ Id, Label }))

export const starPoints = Object.values(STARPOINT).map((points, index) => ({ points, Order: index + 1 }))

/** Countries, languages and regions as a file would list them. */
export const FileCountry = shape({ Code: text(), Name: text(), CountryDialCode: text() })
export const FileLanguage = shape({ Id: text(), Code: text(), Name: text() })
export const FileRegion = shape({ Id: text(), CountryCode: text(), Code: text(), Name: text() })
