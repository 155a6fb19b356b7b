/**
 * The home screen as it looked last. It is kept beside the database, and the next start shows it before the app
 * itself runs.
 */
export interface LastPicture {
  /** It goes when one of them changes. */
  readonly tables: readonly string[]
  /** The app that drew it: another version may draw it in another way. */
  readonly app: string
  readonly language: string
  /** When what it tells is no longer so: tomorrow this evening's match has been played. In milliseconds. */
  readonly until: number
  readonly html: string
}

export const pictureMark = 'remembered:picture'
/** The page may not set styles in its text, only by script: they are kept under this name. */
export const styleMark = 'data-style'
