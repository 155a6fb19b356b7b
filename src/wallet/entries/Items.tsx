import './Items.css'
import { useRef, useState } from 'preact/hooks'
import { t } from '../../runtime/texts'
import { Sheet } from '../../widgets/frame/Sheet'
import { Row } from '../../widgets/lists/Row'
import { Carousel, type CarouselHandle } from '../../widgets/touch/Carousel'
import { EntryCode } from '../codes/EntryCode'
import { FullView } from './FullView'
import { type Item, OpenItem } from './OpenItem'
import { SeatCells } from './SeatCells'

/** From so many cards on, a list leads to each faster than swipes. */
const many = 4

interface ItemsProps {
  readonly label: string
  readonly items: readonly Item[]
  readonly onClose: () => void
}

/** An open entry: one card alone, or several side by side. A tap on a code leaves nothing else in view. */
export function Items({ label, items, onClose }: ItemsProps) {
  const [shown, setShown] = useState(items[0]?.id)
  const [isQRCodeBig, setQRCodeBig] = useState(false)
  const [isChoosing, setChoosing] = useState(false)
  const carousel = useRef<CarouselHandle>(null)
  const position = Math.max(
    items.findIndex(({ id }) => id === shown),
    0,
  )
  const current = items[position]
  if (isQRCodeBig && current) {
    return (
      <FullView title={current.enlargedTitle} onBack={() => setQRCodeBig(false)}>
        <EntryCode text={current.code} />
        {current.seat && <SeatCells {...current.seat} />}
      </FullView>
    )
  }
  const cards = items.map(item => (
    <OpenItem
      key={item.id}
      {...item}
      onClose={onClose}
      onEnlarge={() => {
        setShown(item.id)
        setQRCodeBig(true)
      }}
    />
  ))
  const isMany = items.length >= many
  return (
    <div class={current?.isLit ? 'wallet-items wallet-items-lit' : 'wallet-items'}>
      {cards.length === 1 ? (
        cards
      ) : (
        // The next card looks in from the right.
        <Carousel
          ref={carousel}
          label={label}
          itemMargin={0}
          padding="0 28px 0 0"
          initialPosition={position}
          itemDots={!isMany}
          onItemChange={index => setShown(items[index]?.id)}
        >
          {cards}
        </Carousel>
      )}
      {isMany && (
        <button type="button" class="text-link wallet-items-all" onClick={() => setChoosing(true)}>
          {t('WALLET-STACK-2', 'Ver os {count} por nome', { count: items.length })}
        </button>
      )}
      {isChoosing && (
        <Sheet heading={t('WALLET-STACK-3', 'Qual queres ver?')} onClose={() => setChoosing(false)}>
          <div class="list">
            {items.map(({ id, holder, place }, index) => (
              <Row
                key={id}
                title={holder}
                detail={place}
                onTap={() => {
                  setChoosing(false)
                  carousel.current?.goTo(index)
                }}
              />
            ))}
          </div>
        </Sheet>
      )}
    </div>
  )
}
