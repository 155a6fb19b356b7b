/** Which matches of a tournament the list shows. */
import type { GAME_NEWRec, TEAM_NEWRec } from '../../core_service/tables'
import { isOver } from '../match_state'

export interface Game {
  readonly GAME_NEW: GAME_NEWRec
  readonly Home: TEAM_NEWRec
  readonly Away: TEAM_NEWRec
}

/** What the three tabs of the list hold, in their order. */
export const choices = ['all', 'coming', 'played'] as const
export type Choice = (typeof choices)[number]

const atFirst = { coming: 4, played: 4 }

/**
 * The matches of a tab, without the one on top of the screen. At first only those around today; those to come stand with
 * the next one first where they are alone, else all from the latest on.
 */
export function listed<G extends Pick<Game, 'GAME_NEW'>>(
  games: readonly G[],
  onTop: string,
  choice: Choice,
  isWhole: boolean,
): G[] {
  const others = games.filter(({ GAME_NEW }) => GAME_NEW.Id !== onTop)
  const coming = others.filter(({ GAME_NEW }) => !isOver(GAME_NEW.StateId))
  const played = others.filter(({ GAME_NEW }) => isOver(GAME_NEW.StateId))
  const near = {
    coming: isWhole ? coming : coming.slice(-atFirst.coming),
    played: isWhole ? played : played.slice(0, atFirst.played),
  }
  if (choice === 'coming') return near.coming.toReversed()
  if (choice === 'played') return near.played
  return [...(isWhole ? coming : coming.slice(-1)), ...near.played]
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
