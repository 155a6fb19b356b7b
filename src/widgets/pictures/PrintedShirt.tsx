import './PrintedShirt.css'
import { Picture } from './Picture'

/** The widths of bold capitals, as parts of their size. */
const widthOf = (letter: string) => (/[MW]/.test(letter) ? 0.95 : /[I .'-]/.test(letter) ? 0.33 : 0.77)

/** In parts of the picture's side, as all measures here. */
const nameWidth = 34

/** As large as the others, or smaller if it would not fit between the shoulders. */
const nameSize = (name: string) =>
  Math.min(6.4, nameWidth / [...name].reduce((sum, letter) => sum + widthOf(letter), 0))

interface PrintedShirtProps {
  /** The picture of a shirt's back. Its file's name tells which shirt it is, and so the colour of the print. */
  readonly address: string
  readonly name?: string
  readonly number?: string
  /** What it shows, for those who can't see it; nothing for decoration. */
  readonly description?: string
}

/** The back of a shirt with a name and a number on it. */
export function PrintedShirt({ address, name = '', number = '', description }: PrintedShirtProps) {
  const [shirt = ''] = /[^/]+(?=\.\w+$)/.exec(address) ?? []
  const capitals = name.toUpperCase()
  return (
    <span class={`printed-shirt ${shirt}`}>
      <Picture address={address} description={description} ratio={1} fit="contain" />
      <svg viewBox="0 0 100 100" aria-hidden="true">
        <text class="printed-shirt-name" x="50" y="26.2" font-size={nameSize(capitals)}>
          {capitals}
        </text>
        <text class={number.length > 1 ? 'printed-shirt-number narrow' : 'printed-shirt-number'} x="50" y="62">
          {number}
        </text>
      </svg>
    </span>
  )
}
