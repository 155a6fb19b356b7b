/** What people say about the store's products. */
import { randomUUID } from 'node:crypto'
import { isVisible } from '../../src/common/formats'
import { blank } from '../../src/runtime/record'
import {
  ApiV_versionCommentByTopic_Post,
  ApiV_versionComments_DELETE,
  ApiV_versionCommentsByTopic_Get,
  CheckShowComments,
  Comment,
  Replies,
} from '../../src/store/comments/endpoints'
import { judge } from '../../src/store/ratings'
import { inLanguage, type Titles } from '../common/in_language'
import { photoAddress } from '../common/member_photos'
import { memberOf } from '../common/members'
import { answer } from '../server/answers'
import { count, mustWait } from '../server/attempts'
import { Refusal } from '../server/refusal'
import { type Product, products } from './catalogue'
import { saidAbout } from './said'

const supporters = [
  ...['Marta Seixal', 'Rui Caldeira', 'Sofia Marinho', 'Joaquim Lapa', 'Teresa Vau', 'Nuno Salgueiro', 'Dina Moreia'],
  ...['Afonso Ribeira', 'Graça Pontal', 'Hélder Areal', 'Lurdes Cais', 'Bruno Faial', 'Célia Restinga', 'Ivo Barra'],
  ...['Patrícia Enseada', 'Otávio Leme', 'Sandra Duna', 'Eduardo Ria', 'Vera Boia', 'Xavier Molhe', 'Zulmira Foz'],
] as const

const hour = 3_600_000

/** Some of what is said about such products, so that two of a kind don't have the same. */
function commentsOn({ id, pictures: [picture = ''], isHighlighted, availableOn }: Product, place: number): Comment[] {
  // Nobody has yet what is sold ahead.
  const said = availableOn ? [] : saidAbout(picture)
  const count = Math.min(said.length, isHighlighted ? 14 : 1 + ((place * 5) % 6))
  const first = place * 3
  const by = (number: number) => {
    const supporter = number % supporters.length
    return { topicType: 'product', topicId: id, userId: `s-${supporter}`, userDisplayName: supporters[supporter] ?? '' }
  }
  return Array.from({ length: count }, (_, index) => {
    const { stars, text, answers } = said[(first + index) % said.length] ?? { stars: 0, text: '', answers: [] }
    const hoursAgo = 30 + (count - index) * (40 + place * 7)
    const commentId = `${id}-${index}`
    return blank(Comment, {
      ...by(place * 4 + index),
      commentId,
      text,
      Rating: stars,
      postDate: new Date(Date.now() - hoursAgo * hour),
      replies: answers.map((text, number) =>
        blank(Replies, {
          ...by(place * 4 + index + 9 + (number % 2)),
          commentId: `${commentId}-${number}`,
          parentId: commentId,
          text,
          postDate: new Date(Date.now() - (hoursAgo - 3 * (number + 1)) * hour),
        }),
      ),
    })
  })
}

const topics = new Map(products.map((product, place) => [`product ${product.id}`, commentsOn(product, place)]))

/** What the comments on a topic give it; nothing for a topic that there isn't. */
export function starsOn({ topicType, topicId }: { readonly topicType: string; readonly topicId: string }) {
  const comments = topics.get(`${topicType} ${topicId}`)
  return comments && judge(comments)
}

/** The average of the stars that a product was given; 0 without any. */
export const ratingOf = (topicId: string): number => starsOn({ topicType: 'product', topicId })?.average ?? 0

answer(CheckShowComments, () => ({ isShowComments: true }))

const withPhoto = <T extends Replies>(comment: T): T => ({ ...comment, photoUrl: photoAddress(comment.userId) })

answer(ApiV_versionCommentsByTopic_Get, ({ topicType, topicId }) => ({
  Response: (topics.get(`${topicType} ${topicId}`) ?? []).map(comment => ({
    ...withPhoto(comment),
    replies: comment.replies.map(withPhoto),
  })),
}))

const isDeleted: Titles = [
  'O comentário a que respondes já foi apagado.',
  'The comment you’re replying to has been deleted.',
  'El comentario al que respondes ya se ha borrado.',
]
const tooMany: Titles = [
  'São muitos comentários seguidos. Espera 15 minutos e tenta de novo.',
  'That’s a lot of comments in a row. Wait 15 minutes and try again.',
  'Son muchos comentarios seguidos. Espera 15 minutos e inténtalo de nuevo.',
]

answer(ApiV_versionCommentByTopic_Post, ({ Authorization, topicType, topicId, parentId, Request }, { language }) => {
  const { id, firstName, lastName } = memberOf(Authorization)
  const comments = topics.get(`${topicType} ${topicId}`)
  const text = Request.text.trim()
  const isFit = isVisible(text) && text.length <= 1000 && Request.Rating >= 0 && Request.Rating <= 5
  const answered = comments?.find(({ commentId }) => commentId === parentId)
  if (!comments || !isFit) throw new Refusal(422)
  if (parentId && !answered) throw new Refusal(422, inLanguage(isDeleted, language))
  // Nobody drowns what others say.
  const who = `comment ${id} ${topicId}`
  if (mustWait(who)) throw new Refusal(429, inLanguage(tooMany, language))
  count(who)
  const written = {
    ...{ topicType, topicId, parentId, text, Rating: Request.Rating },
    commentId: randomUUID(),
    userId: id,
    userDisplayName: `${firstName} ${lastName}`,
    postDate: new Date(),
  }
  if (answered) answered.replies.push(blank(Replies, written))
  else comments.push(blank(Comment, written))
  return {}
})

answer(ApiV_versionComments_DELETE, ({ Authorization, topicType, topicId, commentId }) => {
  const { id } = memberOf(Authorization)
  const comments = topics.get(`${topicType} ${topicId}`) ?? []
  for (const list of [comments, ...comments.map(({ replies }) => replies)]) {
    const index = list.findIndex(comment => comment.commentId === commentId && comment.userId === id)
    if (index >= 0) {
      list.splice(index, 1)
      return {}
    }
  }
  // It is somebody else's, or gone already.
  throw new Refusal(422)
})
