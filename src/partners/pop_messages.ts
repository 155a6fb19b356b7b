/** The messages that introduce the loyalty programme, on the home screen and among the partners. */

import { callInLanguage } from '../common/language'
import { unlessWiped } from '../common/wipe'
import { select, sql } from '../core_service/query'
import { BINARY, MESSAGE, POP } from '../core_service/tables'
import { blank } from '../runtime/record'
import { ApiV_versionZoltenGetIntro, ApiV_versionZoltenGetJoin } from './pop_endpoints'

/** The messages, each with its text and its picture. Who has the card already is not invited to join. */
export const popMessages = (hasCard: boolean) =>
  select(
    [POP, MESSAGE, BINARY],
    sql`left join ${MESSAGE} on ${MESSAGE.Id} = ${POP.BodyId}
      left join ${BINARY} on ${BINARY.Id} = ${POP.ImageId}
      where not ${POP.IsIntro} or ${!hasCard}
      order by ${POP.Id}`,
  )

/** Brings the messages as the club has them now. A row keeps its number, so that one being read stays in place. */
export const LoadPopMessage = (): Promise<void> =>
  unlessWiped(async write => {
    const [intro, join] = await Promise.all([
      callInLanguage(ApiV_versionZoltenGetIntro, {}),
      callInLanguage(ApiV_versionZoltenGetJoin, {}),
    ])
    const messages = [
      ...intro.Response.map(card => ({ ...card, IsIntro: false })),
      ...join.Response.map(card => ({ ...card, IsIntro: true })),
    ]
    await write(async database => {
      const held = await database.find(select(POP, sql`order by ${POP.Id}`))
      for (const [index, { Title, Body, ImageUrl, IsIntro, actionText, actionUrl }] of messages.entries()) {
        const { Id, BodyId, ImageId } = held[index] ?? blank(POP)
        await database.save(POP, {
          Id,
          Title,
          IsIntro,
          ActionText: actionText,
          ActionURL: actionUrl,
          BodyId: await database.save(MESSAGE, { Id: BodyId, Message: Body }),
          ImageId: await database.save(BINARY, blank(BINARY, { Id: ImageId, OriginURL: ImageUrl })),
        })
      }
      for (const { Id, BodyId, ImageId } of held.slice(messages.length)) {
        await database.remove(MESSAGE, BodyId)
        await database.remove(BINARY, ImageId)
        await database.remove(POP, Id)
      }
    })
  })
