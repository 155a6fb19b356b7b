import { STARPOINT } from '../core_service/tables'

/** The steps of a rating, from one star to five. */
export const starSteps: readonly string[] = [
  STARPOINT.one,
  STARPOINT.two,
  STARPOINT.three,
  STARPOINT.four,
  STARPOINT.five,
]

/** The step that is nearest to an average; nothing where nobody has rated. */
export const GetStarRatingId = (rating: number): string => starSteps[Math.round(rating) - 1] ?? ''
