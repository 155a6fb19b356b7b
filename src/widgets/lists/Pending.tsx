import type { Refreshed } from '../../common/use_sync'
import { NotLoaded } from './NotLoaded'
import { Placeholder } from './Placeholder'

interface PendingProps {
  readonly refresh: Refreshed
  readonly rows?: number
  /** The height of what is to come, in pixels. */
  readonly height?: number
}

/**
 * The place of what is not there: it is still coming, or the club has not answered, and can be asked again.
 *
 *   {player ? <PlayerCard player={player} /> : <Pending refresh={refresh} height={180} />}
 */
export const Pending = ({ refresh, rows = 3, height }: PendingProps) =>
  refresh.isOver ? <NotLoaded onAgain={refresh.again} /> : <Placeholder rows={rows} {...(height && { height })} />
