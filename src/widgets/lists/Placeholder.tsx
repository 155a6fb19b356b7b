import './Placeholder.css'
import { t } from '../../runtime/texts'

interface PlaceholderProps {
  readonly rows?: number
  /** The height of what is to come, in pixels. */
  readonly height?: number
}

/** Keeps the place of what is still loading: still blocks that show only when it takes a moment. */
export function Placeholder({ rows = 1, height = 64 }: PlaceholderProps) {
  return (
    <div class="placeholder" role="status" aria-label={t('WIDGETS-LOADING', 'A carregar')}>
      {Array.from({ length: rows }, (_, index) => (
        <div key={index} style={{ height: `${height}px` }} />
      ))}
    </div>
  )
}
