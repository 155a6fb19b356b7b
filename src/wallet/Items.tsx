import './Items.css'
import { useState } from 'preact/hooks'
import { Carousel } from '../widgets/touch/Carousel'
import { EntryCode } from './EntryCode'
import { FullView } from './FullView'
import { type Item, OpenItem } from './OpenItem'

interface ItemsProps {
  readonly label: string
  readonly items: readonly Item[]
  readonly onClose: () => void
}

/** An open entry: one card alone, or several side by side. A tap on a code leaves nothing else in view. */
export function Items({ label, items, onClose }: ItemsProps) {
  const [tapped, setTapped] = useState('')
  const [isQRCodeBig, setQRCodeBig] = useState(false)
  const position = items.findIndex(({ id }) => id === tapped)
  const enlarged = isQRCodeBig && items[position]
  if (enlarged) {
    return (
      <FullView title={enlarged.enlargedTitle} onBack={() => setQRCodeBig(false)}>
        <EntryCode text={enlarged.code} />
      </FullView>
    )
  }
  const enlarge = (id: string) => {
    setTapped(id)
    setQRCodeBig(true)
  }
  const cards = items.map(item => (
    <OpenItem key={item.id} {...item} onClose={onClose} onEnlarge={() => enlarge(item.id)} />
  ))
  return (
    <div class="wallet-items">
      {cards.length === 1 ? (
        cards
      ) : (
        // The next card looks in from the right.
        <Carousel label={label} itemMargin={0} padding="0 28px 0 0" initialPosition={Math.max(position, 0)}>
          {cards}
        </Carousel>
      )}
    </div>
  )
}
