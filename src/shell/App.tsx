/** The app: the screen on the page, and the frame that stays while screens change. */
import './App.css'
import { useEffect } from 'preact/hooks'
import { isOnline } from '../common/connectivity'
import { Wallet } from '../common/routes'
import { holdsMember } from '../common/sign_in'
import { untilDrawn } from '../common/until_drawn'
import { databaseState, hasDatabase } from '../core_service/connection'
import { SignOut } from '../profile/SignOut'
import { closeLeftLayers } from '../runtime/back_key'
import { giveFocusBack, type Trace, tracked } from '../runtime/focus'
import { untilStanding } from '../runtime/motion'
import { CurrentScreen, markScreen, noted, shown, shownScreen } from '../runtime/router'
import { locale } from '../runtime/texts'
import { Messages } from '../widgets/frame/Messages'
import { BottomBar } from './BottomBar'
import { DatabaseNotice } from './DatabaseNotice'
import { ErrorPage } from './ErrorPage'
import { isHere, isMenuOpen } from './frame_state'
import { Menu } from './Menu'
import { OfflineBar } from './OfflineBar'
import { GoogleAnalytics } from './page_views'
import { Splash } from './Splash'
import { screens } from './screens'
import { isBroken } from './uncaught'

/** Lets the browser's tab know which screen it shows, in the language of the screen. */
function nameTab(): void {
  const heading = document.querySelector('h1')
  if (heading) document.title = [...new Set([heading.textContent, 'Quelmar'])].filter(Boolean).join(' – ')
}

/**
 * Lets a screen reader know that another screen has come, without holding up its coming. Whoever comes back to a screen, or
 * only wants another subject on it, goes on from what they tapped there.
 */
async function announce({ visit, isFocusLeft }: NonNullable<typeof shownScreen.value>): Promise<void> {
  const tapped = noted<Trace | undefined>('tapped', undefined)
  const isStillHere = markScreen()
  await untilStanding()
  // Just after that the rest of the lists is drawn, and whoever gives the focus then has all of it laid out at once.
  if (tapped || !document.querySelector('h1')) await untilDrawn()
  // A list may be asked for only once something else has come.
  for (let tries = 0; tapped && !tracked(tapped) && tries < 5; tries++) await untilDrawn()
  if (visit <= 1 || !isStillHere()) return
  // Nobody is taken from where they have gone already, nor from a message with which the screen opens.
  const isThere = document.activeElement !== document.body && !isFocusLeft()
  if (isThere || document.activeElement?.matches('input, textarea, select, main *')) return
  giveFocusBack(tapped)
}

export function App() {
  const now = shownScreen.value
  const visit = now?.visit ?? 0
  const screen = screens.find(({ route }) => route === now?.route)
  useEffect(nameTab, [visit, locale.value])
  useEffect(() => {
    closeLeftLayers()
    if (now) announce(now)
    if (screen && !screen.isBare) GoogleAnalytics(screen.route.name)
  }, [visit])
  if (isBroken.value) return <ErrorPage kind={isOnline.value ? 'defaultMessage' : 'appOffline'} />
  if (shown.value === 'unknown') return <ErrorPage kind="screenNotFound" />
  if (!now) return <Splash />
  const isElsewhere = databaseState.value === 'elsewhere'
  // The member may be standing at the gate. All else that a screen remembers is of no use without the database.
  const isEmpty = isElsewhere && !(isHere(Wallet) && holdsMember.value)
  const hasFrame = !screen?.isBare && !isElsewhere
  return (
    <>
      {!hasDatabase.value && <DatabaseNotice />}
      <div inert={hasFrame && isMenuOpen.value}>
        <CurrentScreen isEmpty={isEmpty} />
      </div>
      <Messages />
      {hasFrame && (
        <>
          <OfflineBar />
          <Menu />
          <BottomBar />
          <SignOut />
        </>
      )}
    </>
  )
}
