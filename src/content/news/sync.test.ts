import { expect, it } from 'vitest'
import { stories } from '../../../club/content/news'
import { newDevice } from '../../../club/server/new_device'
import { find, first } from '../../core_service/database'
import { sql } from '../../core_service/query'
import { PRESSRELEASE_NEW } from '../../core_service/tables'
import { neighbourOf } from './queries'
import { LocalSync_PressReleaseById, loadNeighbours } from './sync'

it('leads from an article to those beside it, whichever others were opened before', async () => {
  await newDevice()
  const ids = stories.filter(({ isFlash }) => !isFlash).map(({ id }) => id)
  for (const place of [5, 20, 40]) await LocalSync_PressReleaseById(ids[place] ?? '')
  const article = await first(PRESSRELEASE_NEW, sql`where ${PRESSRELEASE_NEW.Id} = ${ids[20] ?? ''}`)
  await loadNeighbours(article, 'ALL')
  const beside = await Promise.all([false, true].map(isNext => find(neighbourOf(article, 'ALL', '', isNext))))
  expect(beside.flat().map(({ Id }) => Id)).toEqual([ids[19], ids[21]])
})
