/** Which matches of a tournament the list shows. */
import type { GAME_NEWRec, TEAM_NEWRec } from '../../core_service/tables'
import { isOver, listedGame, standing } from '../match_state'

export interface Game {
  readonly GAME_NEW: GAME_NEWRec
  readonly Home: TEAM_NEWRec
  readonly Away: TEAM_NEWRec
}

/** What the three tabs of the list hold, in their order. */
export const choices = ['all', 'coming', 'played'] as const
export type Choice = (typeof choices)[number]

const atFirst = 4

/**
 * The matches of a tab; at first only those around today. Those to come begin with the next one. All together they stand
 * from the latest on, without the one that is shown above them.
 */
export function listed<G extends Pick<Game, 'GAME_NEW'>>(
  games: readonly G[],
  onTop: string,
  choice: Choice,
  isWhole: boolean,
  now: Date,
): G[] {
  const hasPassed = ({ GAME_NEW }: G) => isOver(standing(listedGame(GAME_NEW), now).state)
  const isListed = ({ GAME_NEW }: G) => choice !== 'all' || GAME_NEW.Id !== onTop
  const coming = games.filter(game => isListed(game) && !hasPassed(game))
  const played = games.filter(game => isListed(game) && hasPassed(game))
  const recent = isWhole ? played : played.slice(0, atFirst)
  if (choice === 'played') return recent
  if (choice === 'coming') return coming.toReversed().slice(0, isWhole ? undefined : atFirst)
  return [...(isWhole ? coming : coming.slice(-1)), ...recent]
}

interface Beside {
  readonly previous?: string | undefined
  readonly next?: string | undefined
}

/** The tournaments that a swipe leads to; none from one that is not in the list. */
export function tournamentsBeside(list: readonly { readonly Id: string }[], current: string): Beside {
  const position = list.findIndex(({ Id }) => Id === current)
  return position < 0 ? {} : { previous: list[position - 1]?.Id, next: list[position + 1]?.Id }
}
