/**
 * On a phone the app runs inside a native shell, which offers its plugins to the page as one object.
 * Each plugin has a file here with the same functions for a browser, so nobody else asks where it runs:
 *
 *   export const network = plugin('network', { isOnline: () => navigator.onLine })
 */
declare global {
  var quelmarPhone: Readonly<Record<string, unknown>> | undefined
}

/** The phone's own plugin of this name, or the version for a browser. */
export const plugin = <T>(name: string, browser: T): T => (globalThis.quelmarPhone?.[name] as T | undefined) ?? browser
