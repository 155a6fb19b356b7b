/** Every screen that can be gone to, with what it takes. Its folder draws it, the shell knows where it is. */
import { boolean, text } from '../runtime/record'
import { route } from '../runtime/router'

export const SplashOS = route('SplashOS', {})
export const AppVersionCheck = route('AppVersionCheck', {})
export const AppLigthVersion = route('AppLigthVersion', {})
export const Login = route('Login', { ReturnTo: text() })
export const LoginReset = route('LoginReset', {})
export const InvalidPermissions = route('InvalidPermissions', {})
export const Homescreen = route('Homescreen', {})
export const NewsList = route('NewsList', { GameId: text(), CategoryId: text() })
export const NewsDetails = route('NewsDetails', { NewsId: text(), IsPush: boolean() }, { member: true })
export const Wallet = route('Wallet', {}, { member: true })
