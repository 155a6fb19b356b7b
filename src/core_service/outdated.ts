import { entity, textKey } from './entity'

/** The tables that got a column when they had rows already, which hold nothing in it until they come anew. */
export const OUTDATED = entity('OUTDATED', { Id: textKey() })
