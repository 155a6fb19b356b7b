import { STARPOINT } from '../core_service/tables'
import type { Comment } from './comments/endpoints'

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

/** What a topic's stars come to. Whoever has given some several times counts once, with the last ones. */
export function judge(comments: readonly Comment[]): { readonly average: number; readonly votes: number } {
  const rated = comments.flatMap(comment => [comment, ...comment.replies]).filter(({ Rating }) => Rating > 0)
  const stars = [
    ...new Map(
      rated
        .toSorted((one, next) => one.postDate.getTime() - next.postDate.getTime())
        .map(({ userId, Rating }) => [userId, Rating]),
    ).values(),
  ]
  return { average: stars.reduce((sum, given) => sum + given, 0) / (stars.length || 1), votes: stars.length }
}
