/** Formats that no screen uses yet. Those in use stand in `common/formats.ts`. */

/** "+35191****018" */
export const PhoneNumberMask = (PhoneNumber: string): string => `${PhoneNumber.slice(0, 6)}****${PhoneNumber.slice(10)}`

/** "#Quelmar" as the club counts it: "QUELMAR". */
export const CleanHashtag = (Hashtag: string): string => Hashtag.toUpperCase().replaceAll('#', '')

/** Cuts a text that fills `Size` characters or more, and says so with three points. */
export const FormatTextSize = (Text: string, Size: number): string =>
  // By whole signs: an emoji is several letters long.
  Text.length < Size ? Text : `${[...Text].slice(0, Math.max(Size - 3, 0)).join('')}...`
