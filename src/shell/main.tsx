import '../widgets/theme.css'
import { render } from 'preact'
import { openDatabase } from '../core_service/connection'
import { ownFiles } from '../phone/own_files'
import { splashScreen } from '../phone/splash_screen'
import { AppError } from '../runtime/errors'
import { App } from './App'
import { start } from './start'
import { catchUncaught, OnException } from './uncaught'

catchUncaught()
openDatabase()
start().catch(error => OnException(new AppError('system', String(error))))
render(<App />, document.getElementById('app') as HTMLElement)
splashScreen.hide()
addEventListener('load', ownFiles.keep)
