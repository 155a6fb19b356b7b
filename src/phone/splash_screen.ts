import { plugin } from './bridge'

/** The picture that a phone shows while the app's page loads. */
export const splashScreen = plugin('splashScreen', { hide() {} })
