/** Brings the app up, and does what happens once it is up and each time a person comes back to it. */
import { effect } from '@preact/signals'
import { CheckOnline, isOnline } from '../common/connectivity'
import { keepError } from '../common/error_log'
import { LangUpdateView, startLanguage } from '../common/language'
import { returned } from '../common/present_time'
import { AppLigthVersion, AppVersionCheck, GameDetails, Homescreen, Login, Wallet } from '../common/routes'
import { holdsMember, isSignedIn } from '../common/sign_in'
import { tellSignOut } from '../common/sign_out'
import { untilDrawn } from '../common/until_drawn'
import { CheckMinBuildApp, wasAccepted } from '../common/version'
import { untilDone, whenBack } from '../common/when_back'
import { finishWipe } from '../common/wipe'
import { SyncBootstrap } from '../core_service/bootstrap'
import { databaseState } from '../core_service/connection'
import { OpenAppLigthVersion } from '../matches/light_version'
import { privateTexts } from '../phone/private_texts'
import { push } from '../phone/push'
import { screenOrientation } from '../phone/screen_orientation'
import { followBackKey } from '../runtime/back_key'
import { guarded, keepLog, log } from '../runtime/errors'
import { inTime, pause } from '../runtime/in_time'
import { kept } from '../runtime/keep'
import { addressOf, type Place, place, type Route, shown, startRouter } from '../runtime/router'
import { startSyncQueue, TriggerOfflineDataSync } from '../runtime/sync_queue'
import { loadTexts } from '../runtime/texts'
import { refreshEntries, toldMark } from '../wallet/sync'
import { loadAhead, loadScreen } from './load_screen'
import { RedirectOnOpen } from './opened_notification'
import { screens } from './screens'
import { OfflineDataSync } from './sync_units'
import { takePictures } from './take_picture'

/** The club no longer accepts this version of the app. */
let isTooOld = false

/** A visitor who opens a member's screen signs in first, and comes back to it. */
function admit(to: Place): Place {
  // Without a connection there is no other version to be had, and nobody who opens the wallet loses the code at the gate.
  const isLeftAlone = !CheckOnline() || (to.route === Wallet && !shown.value)
  if (isTooOld && !isLeftAlone) return place(AppVersionCheck)
  const isOpen = !to.route.member || isSignedIn.value || (to.route === Wallet && holdsMember.value)
  return isOpen ? to : place(Login, { ReturnTo: addressOf(to) })
}

const OnApplicationReady = () =>
  guarded('OnApplicationReady.OnApplicationReady', undefined, async () => {
    await LangUpdateView()
    if (!CheckOnline()) return
    await (await import('../profile/notifications')).Notification_SetInicial()
    TriggerOfflineDataSync('ApplicationReady')
    TriggerOfflineDataSync('RegisterContact')
    await SyncBootstrap()
  })

/**
 * The bar shows how much the member's basket holds, also if it was filled or paid elsewhere meanwhile. The store's part of
 * the app is not needed before that.
 */
const countBasket = () =>
  effect(() => {
    if (!isSignedIn.value || !isOnline.value || !returned.value) return
    guarded('Store.countBasket', false, async () => (await import('../store/basket/basket')).refreshBasket())
  })

/**
 * Whoever has signed in on a weak signal may open the wallet next at a gate without any. Until all of it has come once, it
 * is asked for on every screen.
 */
const fillWallet = () =>
  effect(() => {
    if (!isSignedIn.value || kept(toldMark)) return
    return untilDone(async () => !(await refreshEntries()).includes(false))
  })

const OnApplicationResume = () =>
  guarded('OnApplicationResume.OnApplicationResume', undefined, () => {
    if (CheckOnline()) TriggerOfflineDataSync('ApplicationResume')
  })

/** Without its data the app still has something to say. */
const databaseFailure = new Promise<false>(resolve => {
  databaseState.subscribe(state => state === 'failed' && resolve(false))
})

const databaseFound = new Promise<void>(resolve => {
  databaseState.subscribe(state => state !== 'opening' && resolve())
})

export async function start(): Promise<void> {
  const remembered = inTime(guarded('PrivateTexts.read', undefined, privateTexts.read), undefined, 1000)
  keepLog(keepError)
  screenOrientation.lock('portrait')
  await startLanguage().catch(error => log('Language.startLanguage', error))
  isTooOld = !(await wasAccepted())
  await remembered
  // Nobody sees what a member has left behind.
  await Promise.race([inTime(guarded('Wipe.finishWipe', undefined, finishWipe), undefined), databaseFailure])
  // Who is on the way to the wallet already needs no other way there.
  const opens = (route: Route) => location.pathname === addressOf(place(route))
  const isLight = !opens(Wallet) && (await Promise.race([OpenAppLigthVersion(opens(GameDetails)), databaseFailure]))
  if (isLight) history.replaceState(null, '', addressOf(place(AppLigthVersion)))
  await startRouter({ home: Homescreen, routes: screens.map(({ route }) => route), load: loadScreen, admit })
  followBackKey()
  push.onOpened(RedirectOnOpen)
  startSyncQueue(OfflineDataSync)
  document.addEventListener('visibilitychange', () => {
    if (document.visibilityState === 'visible') OnApplicationResume()
  })
  takePictures()
  // By then the first screen has what it needs.
  setTimeout(loadAhead, 2000)
  // A phone has few ways to the club at once: the first screen goes first.
  await untilDrawn()
  await pause(50)
  // Without a connection neither works. Both are done when it is back.
  whenBack(() => guarded<unknown>('Language.loadTexts', false, loadTexts))
  // Until then nobody knows whether another window has it, and lets somebody in there.
  databaseFound.then(() => whenBack(tellSignOut))
  fillWallet()
  countBasket()
  OnApplicationReady()
  // It counts from the next change of screen.
  isTooOld = !(await CheckMinBuildApp())
}
