import { expect, it, vi } from 'vitest'
import { refreshBy } from './use_sync'

function played() {
  let runs = 0
  let end = (_failure?: Error) => {}
  const refresh = refreshBy(() => {
    runs++
    return new Promise<boolean>((resolve, reject) => {
      end = failure => (failure ? reject(failure) : resolve(true))
    })
  })
  return { refresh, runs: () => runs, end: (failure?: Error) => end(failure) }
}

it('a request during a run waits for that run; the next one runs again, after a failure too', async () => {
  const { refresh, runs, end } = played()
  const asked = [refresh.again(), refresh.again()]
  expect([runs(), refresh.isOver.value]).toEqual([1, false])
  end(new Error('No answer'))
  await expect(Promise.all(asked)).rejects.toThrow('No answer')
  expect([refresh.isOver.value, refresh.hasFailed.value]).toEqual([true, true])

  const again = refresh.again()
  end()
  await again
  expect([runs(), refresh.hasFailed.value]).toEqual([2, false])
})

it('who comes back during a run has another one follow it', async () => {
  const { refresh, runs, end } = played()
  refresh.again()
  refresh.afresh()
  expect(runs()).toBe(1)
  end()
  await vi.waitFor(() => expect(runs()).toBe(2))
})

it('a run that has failed is followed by a few more, unless the screen has gone', async () => {
  vi.useFakeTimers()
  const work = vi.fn(async (_isWanted: boolean) => false)
  const refresh = refreshBy(work)
  await refresh.again()
  await vi.advanceTimersByTimeAsync(300_000)
  // Who has asked for the club's own answer still wants it.
  expect(work.mock.calls).toEqual([[true], [true], [true], [true]])
  const last = refresh.again()
  refresh.end()
  await last
  await vi.advanceTimersByTimeAsync(300_000)
  vi.useRealTimers()
  expect(work).toHaveBeenCalledTimes(5)
})
