import './Items.css'
import { useEffect, useRef, useState } from 'preact/hooks'
import { useViewFocus } from '../../common/use_view_focus'
import { tell } from '../../runtime/messages'
import { t } from '../../runtime/texts'
import { IconButton } from '../../widgets/buttons/IconButton'
import { Sheet } from '../../widgets/frame/Sheet'
import { Row } from '../../widgets/lists/Row'
import { Carousel, type CarouselHandle } from '../../widgets/touch/Carousel'
import { EntryCode } from '../codes/EntryCode'
import { useShownCode } from '../codes/shown_codes'
import { FullView } from './FullView'
import { type Item, OpenItem } from './OpenItem'
import { SeatCells } from './SeatCells'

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
  const place = items.findIndex(({ id }) => id === shown)
  const position = Math.max(place, 0)
  const current = items[position]
  const isGone = isQRCodeBig && place < 0
  useViewFocus(isQRCodeBig)
  useShownCode(Boolean(current?.code) && !current?.givenAway)
  // Another code must not take its place unseen: the person may be standing at the gate.
  useEffect(() => {
    if (!isGone) return
    setQRCodeBig(false)
    tell(t('WALLET-CODE-10', 'Este lugar já não está na tua carteira.'), 'error')
  }, [isGone])
  if (isQRCodeBig && !isGone && current) {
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
  const count = items.length
  return (
    <div class={current?.isLit ? 'wallet-items wallet-items-lit' : 'wallet-items'}>
      {count > 1 && (
        <div class="between wallet-items-pager">
          <IconButton
            icon="back"
            label={t('WIDGETS-PREVIOUS', 'Anterior')}
            disabled={position === 0}
            onTap={() => carousel.current?.previous()}
          />
          <button type="button" class="text-link" onClick={() => setChoosing(true)}>
            {t('CAROUSEL-1-1', '{number} de {count}', { number: position + 1, count })}
          </button>
          <IconButton
            icon="forward"
            label={t('WIDGETS-NEXT', 'Seguinte')}
            disabled={position === count - 1}
            onTap={() => carousel.current?.next()}
          />
        </div>
      )}
      {count === 1 ? (
        cards
      ) : (
        <Carousel
          ref={carousel}
          label={label}
          itemMargin={0}
          initialPosition={position}
          itemDots={false}
          onItemChange={index => setShown(items[index]?.id)}
        >
          {cards}
        </Carousel>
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
