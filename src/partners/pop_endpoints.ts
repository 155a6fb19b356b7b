/** How the loyalty programme introduces itself, as the club tells it. */
import { camelShape, list, longInteger, text } from '../runtime/record'
import { serverAction } from '../runtime/server_action'

export const ZoltenCard = camelShape({
  Index: longInteger(),
  Title: text(),
  ImageUrl: text(),
  Body: text(),
  actionText: text(),
  actionUrl: text(),
})

const asked = { version: text(), language: text() }
const cards = { Response: list(ZoltenCard) }

/** What the card is, and how to get one. */
export const ApiV_versionZoltenGetIntro = serverAction('QMR_Library', 'ApiV_versionZoltenGetIntro', asked, cards)
export const ApiV_versionZoltenGetJoin = serverAction('QMR_Library', 'ApiV_versionZoltenGetJoin', asked, cards)
