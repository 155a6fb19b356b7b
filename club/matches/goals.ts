/** Who has scored for Quelmar. */
export type Goal = readonly [scorer: string, minute: number]

/** Quelmar's goals of this season, by the match's id; in the one that is played here they are still to fall. */
export const goals: Readonly<Record<string, readonly Goal[]>> = {
  'sr:match:4101': [
    ['Tomé Varela', 34],
    ['Ivo Lameira', 71],
  ],
  'sr:match:4102': [['Duarte Selas', 52]],
  'sr:match:4103': [
    ['Tomé Varela', 12],
    ['Duarte Selas', 40],
    ['Ivo Lameira', 66],
  ],
  'sr:match:4104': [['Rui Penedo', 81]],
  'sr:match:4106': [
    ['Tomé Varela', 9],
    ['Tomé Varela', 58],
    ['Rui Penedo', 90],
  ],
  'sr:match:4107': [
    ['Ivo Lameira', 27],
    ['Duarte Selas', 84],
  ],
  'sr:match:4108': [['Duarte Selas', 88]],
  'sr:match:4109': [
    ['Tomé Varela', 31],
    ['Tomé Varela', 77],
  ],
  'sr:match:4110': [
    ['Duarte Selas', 5],
    ['Tomé Varela', 39],
    ['Tomé Varela', 61],
    ['Ivo Lameira', 83],
  ],
  'sr:match:4112': [['Ivo Lameira', 48]],
  'sr:match:4114': [
    ['Rui Penedo', 22],
    ['Tomé Varela', 69],
  ],
  'sr:match:4115': [
    ['Tomé Varela', 45],
    ['Ivo Lameira', 67],
    ['Duarte Selas', 88],
  ],
  'sr:match:4201': [
    ['Duarte Selas', 18],
    ['Rui Penedo', 74],
  ],
  'sr:match:4202': [
    ['Tomé Varela', 15],
    ['Ivo Lameira', 53],
    ['Duarte Selas', 88],
  ],
  'sr:match:4301': [
    ['Ivo Lameira', 36],
    ['Tomé Varela', 62],
  ],
}

/** When the other team scored in the match that is played here. */
export const theirGoals: Readonly<Record<string, readonly number[]>> = { 'sr:match:4115': [22] }
