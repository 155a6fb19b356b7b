/** The app's page in the phone's app store. */
import { plugin } from './bridge'

const playStore = 'market://details?id=pt.quelmar.app'
const appStorePage = 'itms-apps://apps.apple.com/app/id1540019120?mt=8'

export const appStore = plugin('appStore', {
  open: () => location.assign(/android/i.test(navigator.userAgent) ? playStore : appStorePage),
})
