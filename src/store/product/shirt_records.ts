import { boolean, integer, list, type RecordOf, shape, text } from '../../runtime/record'

/** What the buyer has chosen for a product: colour and size, and for a shirt what is printed on it. */
export const ShirtPersonalization = shape({
  color: text(),
  group: text(),
  // The player whose name and number are printed.
  id: text(),
  name: text(),
  number: text(),
  size: text(),
  badgesID: list(text()),
  badges: list(integer()),
  isActive: boolean(),
})
export type ShirtPersonalization = RecordOf<typeof ShirtPersonalization>

/** What the name of a picture's file tells: "main_male_back.png". */
export const ProductImageInfo = shape({ full_class: text(), gender: text(), type: text(), view: text() })
export type ProductImageInfo = RecordOf<typeof ProductImageInfo>

/** "main_male_front" for ".../main_male_front.jpg?v=2", and its three parts. */
export function GetImageInfo(full_image_path: string): ProductImageInfo {
  const [full_class = ''] = full_image_path.slice(full_image_path.lastIndexOf('/') + 1).split('.')
  const [type = '', gender = '', view = ''] = full_class.split('_')
  return { full_class, gender, type, view }
}
