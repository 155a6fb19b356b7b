/** The app: the screen on the page, and the frame that stays while screens change. */
import './App.css'
import { isOnline } from '../common/connectivity'
import { storeState } from '../core_service/connection'
import { CurrentScreen, shown } from '../runtime/router'
import { Messages } from '../widgets/Messages'
import { BottomBar } from './BottomBar'
import { ErrorPage } from './ErrorPage'
import { Menu } from './Menu'
import { OfflineBar } from './OfflineBar'
import { Splash } from './Splash'
import { StoreNotice } from './StoreNotice'
import { screens } from './screens'
import { isBroken } from './uncaught'

export function App() {
  const now = shown.value
  if (isBroken.value) return <ErrorPage kind={isOnline.value ? 'defaultMessage' : 'appOffline'} />
  if (now === 'unknown') return <ErrorPage kind="screenNotFound" />
  if (storeState.value === 'elsewhere' || storeState.value === 'failed') return <StoreNotice />
  if (!now) return <Splash />
  const isBare = screens.find(({ route }) => route === now.route)?.isBare
  return (
    <>
      <CurrentScreen />
      <Messages />
      {!isBare && (
        <>
          <OfflineBar />
          <Menu />
          <BottomBar />
        </>
      )}
    </>
  )
}
