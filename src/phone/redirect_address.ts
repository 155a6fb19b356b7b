/**
 * Where the pages of the sign-in hand over their answer. On a phone it is an address that no page has:
 * the in-app browser tells it to the app. A browser can only be followed to pages that there are.
 */
export const phoneRedirect = 'urn:ietf:wg:oauth:2.0:oob'
export const browserRedirectPath = '/identidade/concluido'

export const redirectAddress = (): string =>
  globalThis.quelmarPhone ? phoneRedirect : location.origin + browserRedirectPath
