import { expect, it } from 'vitest'
import { refreshBy } from './use_sync'

it('a request during a run waits for that run; the next one runs again, after a failure too', async () => {
  let runs = 0
  let end = (_failure?: Error) => {}
  const refresh = refreshBy(() => {
    runs++
    return new Promise<void>((resolve, reject) => {
      end = failure => (failure ? reject(failure) : resolve())
    })
  })

  const asked = [refresh.again(), refresh.again()]
  expect([runs, refresh.isOver.value]).toEqual([1, false])
  end(new Error('No answer'))
  await expect(Promise.all(asked)).rejects.toThrow('No answer')
  expect([refresh.isOver.value, refresh.hasFailed.value]).toEqual([true, true])

  const again = refresh.again()
  end()
  await again
  expect([runs, refresh.hasFailed.value]).toEqual([2, false])
})
