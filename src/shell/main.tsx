import '../widgets/theme.css'
import { render } from 'preact'
import { untilDone } from '../common/when_back'
import { openDatabase } from '../core_service/connection'
import { fetchLost } from '../phone/lost_files'
import { ownFiles } from '../phone/own_files'
import { splashScreen } from '../phone/splash_screen'
import { AppError, guarded } from '../runtime/errors'
import { inTime } from '../runtime/in_time'
import { shown } from '../runtime/router'
import { App } from './App'
import { start } from './start'
import { catchUncaught, OnException } from './uncaught'

catchUncaught()
// Whoever wants the part that was lost on the way finds it the next time.
addEventListener('vite:preloadError', fetchLost)
openDatabase()
start().catch(cause => OnException(new AppError('system', 'The app did not start', { cause })))
// Until the first screen is there, the last picture or the crest stays; a picture that can't be touched not for long.
const firstScreen = new Promise<void>(resolve => shown.subscribe(screen => screen && resolve()))
inTime(firstScreen, undefined, 1000).then(() => {
  render(
    <div>
      <App />
    </div>,
    document.getElementById('app') as HTMLElement,
  )
  splashScreen.hide()
  // Until then the app opens with a connection alone.
  untilDone(() => guarded('OwnFiles.keep', false, ownFiles.keep))
})
