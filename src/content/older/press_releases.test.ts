import { expect, it } from 'vitest'
import { answer } from '../../../club/server/answers'
import { newDevice } from '../../../club/server/new_device'
import { find } from '../../core_service/database'
import { select, sql } from '../../core_service/query'
import { MESSAGE, PRESSRELEASE } from '../../core_service/tables'
import { blank } from '../../runtime/record'
import { ApiV_versionContentNewsGet, TimelineItem } from './endpoints'
import { Async_PressRelease } from './press_releases'

it('an article that comes again keeps its rows, and has its new text', async () => {
  await newDevice()
  for (const body of ['Empate na foz', 'Vitória na foz']) {
    answer(ApiV_versionContentNewsGet, () => ({
      Response: [blank(TimelineItem, { id: 'n-1', intro: 'Dia 15', body })],
    }))
    await Async_PressRelease()
  }
  const articles = select([PRESSRELEASE, MESSAGE], sql`join ${MESSAGE} on ${MESSAGE.Id} = ${PRESSRELEASE.BodyId}`)
  expect((await find(articles)).map(({ MESSAGE }) => MESSAGE.Message)).toEqual(['Vitória na foz'])
  expect(await find(select(MESSAGE))).toHaveLength(2)
})
