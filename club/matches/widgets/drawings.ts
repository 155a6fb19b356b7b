import { listDrawings } from './list_drawings'
import { type About, matchDrawings } from './match_drawings'

/** Every widget by its name; nothing for what the provider does not know. */
export const drawings: Readonly<Record<string, (about: About) => string | undefined>> = {
  ...matchDrawings,
  ...listDrawings,
}
