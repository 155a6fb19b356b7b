import './PlayersItem.css'
import { PrintedShirt } from '../../widgets/pictures/PrintedShirt'
import { nameParts } from './names'
import type { Str_PlayerInPosition } from './records'

interface PlayersItemProps {
  readonly player: Str_PlayerInPosition
  readonly onTap: () => void
}

/** A player's shirt, with the name below it. */
export function PlayersItem({ player, onTap }: PlayersItemProps) {
  const { first, last } = nameParts(player.Name)
  return (
    <button type="button" class="players-item" onClick={onTap}>
      <PrintedShirt address={player.PictureURL} number={String(player.Number || '')} />
      {player.Number > 0 && <span class="heard">{player.Number}</span>}
      <span class="small soft">{first}</span>
      <span class="players-item-name">{last}</span>
    </button>
  )
}
