/** Nothing uses it yet: the filter reads the rows of the tables. */
import { type RecordOf, shape, text } from '../../runtime/record'

/** A category or a discount type to choose. */
export const Str_FilterDrop = shape({ ExternalId: text(), Name: text() })
export type Str_FilterDrop = RecordOf<typeof Str_FilterDrop>
