import { dayAndMonth } from '../../common/formats'
import { type BINARYRec, MEDIACCONTENTTYPE, type MESSAGERec, type SOCIALRec } from '../../core_service/tables'
import { boolean, integer, longInteger, type RecordOf, shape, text } from '../../runtime/record'

/** A popular hashtag to filter by. */
export const HashtagChip = shape({ title: text(), id: longInteger(), selected: boolean() })
export type HashtagChip = RecordOf<typeof HashtagChip>

export const hashtagChips = (hashtags: readonly string[]): HashtagChip[] =>
  hashtags.map((hashtag, index) => ({ title: `#${hashtag}`, id: index + 1, selected: false }))

/** The networks whose posts are shown. */
export const SocialNetworkFilter = shape({
  facebook: boolean(true),
  instagram: boolean(true),
  twitter: boolean(true),
  youtube: boolean(true),
})
export type SocialNetworkFilter = RecordOf<typeof SocialNetworkFilter>

/** A post as it is shown by itself. */
export const SocialPostView = shape({
  // One of MEDIACCONTENTTYPE.
  Media_Content_Type: integer(),
  SocialId: longInteger(),
  // The network, as the club calls its icon.
  SocialWeb: text(),
  Alias_Username: text(),
  Avatar_URL: text(),
  // "#farol #quelmar"
  Hashtag_List: text(),
  Hero_URL: text(),
  Post_Date: text(),
  TextPost: text(),
  Url: text(),
  Username: text(),
})
export type SocialPostView = RecordOf<typeof SocialPostView>

function contentTypeOf({ ContentType, MediaContent }: SOCIALRec): number {
  if (ContentType === 'POST' && MediaContent) return MEDIACCONTENTTYPE.static_Image
  return ContentType === 'VIDEO' ? MEDIACCONTENTTYPE.video : MEDIACCONTENTTYPE.none
}

/** By the number of the network; any other site is only a link. */
const icons: Readonly<Record<string, string>> = {
  1: 'Facebook-01',
  2: 'Instagram-01',
  3: 'Twitter-01',
  4: 'Youtube-01',
  5: 'Youtube-01',
  6: 'NewsWeb-01',
}

/** A post with its text and its author's picture. */
export interface Post {
  readonly SOCIAL: SOCIALRec
  readonly MESSAGE: MESSAGERec
  readonly BINARY: BINARYRec
}

export const postView = ({ SOCIAL, MESSAGE, BINARY }: Post): SocialPostView => ({
  Media_Content_Type: contentTypeOf(SOCIAL),
  SocialId: SOCIAL.Id,
  SocialWeb: icons[SOCIAL.SourceId] ?? 'External_Link-01',
  Alias_Username: SOCIAL.FeedAlias,
  Avatar_URL: BINARY.OriginURL,
  Hashtag_List: SOCIAL.Hashtag && `#${SOCIAL.Hashtag.replaceAll(';', ' #')}`,
  Hero_URL: SOCIAL.MediaContent,
  // "05 mar"
  Post_Date: dayAndMonth(SOCIAL.UpdatedOn).padStart(6, '0'),
  TextPost: MESSAGE.Message,
  Url: SOCIAL.Link,
  Username: SOCIAL.FeedAlias || SOCIAL.FeedName,
})
