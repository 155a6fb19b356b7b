import './Tile.css'
import { Picture } from '../pictures/Picture'

interface TileProps {
  readonly picture: string
  readonly title: string
  /** One line: section, date, price. */
  readonly detail?: string
  readonly onTap: () => void
}

/** A picture with a heading below it; 300 wide in a carousel. */
export const Tile = ({ picture, title, detail, onTap }: TileProps) => (
  <button type="button" class="tile" onClick={onTap}>
    <Picture address={picture} />
    <span class="tile-title">{title}</span>
    {detail && (
      <span class="tile-detail" data-passing>
        {detail}
      </span>
    )}
  </button>
)
