import { expect, it, vi } from 'vitest'
import { newDevice } from '../../club/server/new_device'

const open = vi.fn()
vi.stubGlobal('quelmarPhone', { inAppBrowser: { open } })
vi.stubGlobal('location', new URL('https://app.quelmar.example/QMR/GamesList'))
const { GoPlacard } = await import('./outside_services')

it('tells the betting partner where its visitors come from, and asks again for its address after a failure', async () => {
  const club = await newDevice()
  vi.stubEnv('PLACARD', 'https://placard.example')
  club.mockRejectedValueOnce(new Error('no network'))
  await GoPlacard()
  expect(open).not.toHaveBeenCalled()
  await GoPlacard()
  expect(open.mock.calls[0]?.[0]).toBe(
    'https://placard.example/page?member=QMRQuelmar&campaign=DEFAULT&channel=APPBotaoAposta&zone=1912&lp=7',
  )
})
