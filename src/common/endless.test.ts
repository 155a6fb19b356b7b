import { expect, it, vi } from 'vitest'
import { isNullDate } from '../runtime/dates'
import { type Answer, endless, pagesByDate } from './endless'
import { scrollToEnd } from './test_scroll'

it('leaves no gap after an absence, however far a person scrolls while the club answers', async () => {
  const atClub = Array.from({ length: 300 }, (_, id) => ({ id, LastUpdatedOn: new Date(2026, 0, -id) }))
  const onDevice = new Set(atClub.slice(200))
  const list = endless(
    pagesByDate(
      async OlderThan => {
        const older = atClub.filter(({ LastUpdatedOn }) => isNullDate(OlderThan) || LastUpdatedOn < OlderThan)
        const rows = older.slice(0, 40)
        for (const row of rows) onDevice.add(row)
        return { IsSucess: true, NoDiff: rows.length === 0, rows }
      },
      ({ rows }) => rows,
    ),
  )
  const asked = list.ask()
  list.more()
  list.more()
  await asked
  await scrollToEnd(list)
  expect(onDevice.size).toBe(300)
})

it('asks once more for a page that did not come, and then when the person comes to the end again', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const answers: (Answer | Error)[] = ['failed', 'more', new Error('No signal'), 'failed', 'more', 'over']
  const pages: number[] = []
  const list = endless(async page => {
    pages.push(page)
    const answer = answers.shift() ?? 'over'
    if (answer instanceof Error) throw answer
    return answer
  })
  await list.ask()
  list.more()
  await list.ask()
  expect([list.state.value, pages]).toEqual(['failed', [0, 0, 1, 1]])
  await scrollToEnd(list)
  expect([list.state.value, pages]).toEqual(['over', [0, 0, 1, 1, 1, 2]])
})

it('starts as long as it was left, and looks for what is new from the first page on', async () => {
  const askPage = vi.fn(async (): Promise<Answer> => 'more')
  const list = endless(askPage, 100)
  await list.glance()
  await list.again()
  await list.again()
  expect([list.limit.value, askPage.mock.calls]).toEqual([100, [[0], [0], [1], [2], [0], [1], [2]]])
})
