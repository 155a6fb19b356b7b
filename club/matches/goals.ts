/** Who has scored for Quelmar. */
import { playerWith } from './squad'

export type Goal = readonly [scorer: string, minute: number]

const { name: penedo } = playerWith(5)
const { name: lameira } = playerWith(7)
const { name: selas } = playerWith(8)
const { name: varela } = playerWith(9)

/** Quelmar's goals of this season, by the match's id; in the one that is played here they are still to fall. */
export const goals: Readonly<Record<string, readonly Goal[]>> = {
  'sr:match:4101': [
    [varela, 34],
    [lameira, 71],
  ],
  'sr:match:4102': [[selas, 52]],
  'sr:match:4103': [
    [varela, 12],
    [selas, 40],
    [lameira, 66],
  ],
  'sr:match:4104': [[penedo, 81]],
  'sr:match:4106': [
    [varela, 9],
    [varela, 58],
    [penedo, 90],
  ],
  'sr:match:4107': [
    [lameira, 27],
    [selas, 84],
  ],
  'sr:match:4108': [[selas, 88]],
  'sr:match:4109': [
    [varela, 31],
    [varela, 77],
  ],
  'sr:match:4110': [
    [selas, 5],
    [varela, 39],
    [varela, 61],
    [lameira, 83],
  ],
  'sr:match:4112': [[lameira, 48]],
  'sr:match:4114': [
    [penedo, 22],
    [varela, 69],
  ],
  'sr:match:4115': [
    [varela, 45],
    [lameira, 67],
    [selas, 88],
  ],
  'sr:match:4201': [
    [selas, 18],
    [penedo, 74],
  ],
  'sr:match:4202': [
    [varela, 15],
    [lameira, 53],
    [selas, 88],
  ],
  'sr:match:4301': [
    [lameira, 36],
    [varela, 62],
  ],
}

/** When the other team scored in the match that is played here. */
export const theirGoals: Readonly<Record<string, readonly number[]>> = { 'sr:match:4115': [22] }
