/** Records of the social hub that nothing uses yet. */
import { SOCIAL } from '../../core_service/tables'
import { boolean, type RecordOf, shape, text } from '../../runtime/record'

/** A chip before it has its place in the row. */
export const HashtagChipEntry = shape({ title: text(), selected: boolean() })
export type HashtagChipEntry = RecordOf<typeof HashtagChipEntry>

/** A post with its text, as the club tells it. */
export const SocialWithComment = shape({ ...SOCIAL.attributes, Comment: text() })
export type SocialWithComment = RecordOf<typeof SocialWithComment>
