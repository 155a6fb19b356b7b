/** The outside services of the app, and what its page may load from them or do with them. */

/** What a service needs of the page. Its address is a setting of the server under the same name. */
const services = {
  /** Draw standings, line-ups and statistics: the provider has two generations of widgets. */
  MATCH_WIDGETS_V1: ['script-src', 'style-src', 'connect-src', 'frame-src'],
  MATCH_WIDGETS_V2: ['script-src', 'style-src', 'connect-src', 'frame-src'],
  /** Tells the score while a match is played. */
  LIVE_HUB: ['connect-src'],
  /**
   * Finds out whether a person or a program is asking. The club's registration there stands in HUMAN_CHECK_KEY and
   * HUMAN_CHECK_SECRET.
   */
  HUMAN_CHECK: ['script-src', 'connect-src', 'frame-src'],
  /** Where that service keeps the rest of its script, if not at the same place. */
  HUMAN_CHECK_SCRIPTS: ['script-src'],
  /** Draws the town under the partners' shops, in pictures, which may come from everywhere. */
  MAP: [],
  /** The club's web site, whose pages open beside the app when they have a host of their own. */
  SITE: [],
  /** Counts the screens that are opened. */
  PAGE_VIEWS: ['connect-src'],
} as const

export type Service = keyof typeof services

/** Where a service is; without a setting, where this machine plays it. */
export const addressOf = (service: Service, playedAt = ''): string => process.env[service] || playedAt

/** The hosts that the settings name, for one kind of use. */
const hostsFor = (use: string): string[] =>
  Object.entries(services)
    .filter(([, uses]) => (uses as readonly string[]).includes(use))
    .map(([service]) => addressOf(service as Service))
    .flatMap(address => (URL.canParse(address) ? [new URL(address).origin] : []))

/** What the app's page may load and do. SQLite needs `wasm-unsafe-eval`; nothing may stand inline. */
export const securityPolicy = (): string =>
  [
    "default-src 'self'",
    ["script-src 'self' 'wasm-unsafe-eval'", ...hostsFor('script-src')],
    ["style-src 'self'", ...hostsFor('style-src')],
    ["connect-src 'self'", ...hostsFor('connect-src')],
    ["frame-src 'self'", ...hostsFor('frame-src')],
    "img-src 'self' https: data: blob:",
    "media-src 'self' https: blob:",
    "object-src 'none'",
    "base-uri 'none'",
    "form-action 'self'",
    "frame-ancestors 'self'",
  ]
    .map(rule => [rule].flat().join(' '))
    .join('; ')
