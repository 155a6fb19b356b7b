import './ListCard.css'
import type { lists } from './lists'

interface ListCardProps {
  readonly list: (typeof lists)[number]
  readonly isChosen: boolean
  /** Without it, the card only shows what was chosen. */
  readonly onChoose?: () => void
}

/** A list that stands for election. */
export function ListCard({ list: { letter, name, head }, isChosen, onChoose }: ListCardProps) {
  const look = isChosen ? 'list-card chosen' : 'list-card'
  const content = (
    <>
      <span class="list-card-letter">{letter}</span>
      <span class="list-card-name">
        <strong>{name}</strong>
        {head}
      </span>
    </>
  )
  return onChoose ? (
    <label class={look}>
      <input type="radio" name="list" checked={isChosen} onChange={onChoose} />
      {content}
    </label>
  ) : (
    <div class={look}>{content}</div>
  )
}
