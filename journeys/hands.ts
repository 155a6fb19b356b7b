/** What a person does with the phone. */
import type { BrowserContext, Locator, Page, Route } from 'playwright-core'

export const tap = (page: Page, name: string): Promise<void> => page.getByRole('button', { name }).first().click()

/** The club's sign-in pages, in their window above the app. */
export const provider = (page: Page) => page.frameLocator('iframe')

/**
 * Signs a member in, where the app asks for it, in any language: "ines", "tomas" or "rita". A route has to be set before
 * it, or once the next screen is there: while the window closes, Chromium now and then forgets it.
 */
export async function signIn(page: Page, name = 'ines', password = 'Farol-1912'): Promise<void> {
  await provider(page).getByLabel('Email').fill(`${name}@quelmar.example`)
  await provider(page).locator('[type=password]').fill(password)
  await provider(page).getByRole('button').click()
}

/** For a route: the club hears what it is asked, and the phone does not hear the answer. */
export async function loseAnswer(route: Route): Promise<void> {
  await route.fetch()
  await route.abort()
}

/**
 * The club hears what it is asked next, and then nothing gets through until the signal is back, for which the answer
 * stands. The phone believes itself online.
 */
export async function loseSignalAfter(action: string, phone: BrowserContext): Promise<() => Promise<void>> {
  const lose = (route: Route) => route.abort()
  const loseAll = async (route: Route) => {
    await phone.route('**/screenservices/**', lose)
    await loseAnswer(route)
  }
  await phone.route(`**/Action${action}`, loseAll, { times: 1 })
  return () => phone.unroute('**/screenservices/**', lose)
}

/** Moves a finger from the middle of what it touches, by so many pixels. */
async function drag(on: Locator, right: number, down: number): Promise<void> {
  const box = await on.boundingBox()
  if (!box) throw new Error('There is nothing to touch')
  const touch = await on.page().context().newCDPSession(on.page())
  const x = box.x + box.width / 2
  const y = box.y + Math.min(box.height / 2, 100)
  for (const [type, touchPoints] of [
    ['touchStart', [{ x, y }]],
    ['touchMove', [{ x: x + right, y: y + down }]],
    ['touchEnd', []],
  ] as const) {
    await touch.send('Input.dispatchTouchEvent', { type, touchPoints: [...touchPoints] })
  }
  // A session that stays open believes itself online, and makes the page believe it after a reload.
  await touch.detach()
}

export const swipe = (on: Locator, way: 'left' | 'right'): Promise<void> => drag(on, way === 'left' ? -150 : 150, 0)

/** Pulls the screen down, which asks the club for news. */
export const pull = (page: Page): Promise<void> => drag(page.locator('.layout-content'), 0, 200)
