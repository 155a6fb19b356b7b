import './OpenItem.css'
import type { ComponentChildren } from 'preact'
import { useLayoutEffect, useRef, useState } from 'preact/hooks'
import { hasDatabase } from '../../core_service/connection'
import { goOnFrom, lastTapped } from '../../runtime/focus'
import { t } from '../../runtime/texts'
import { Button } from '../../widgets/buttons/Button'
import { Card } from '../../widgets/surfaces/Card'
import { FullLine } from '../../widgets/texts/FullLine'
import type { WalletSeatInfo } from '../card_records'
import { EntryCode } from '../codes/EntryCode'

/** What has become of a seat that the member has given away for a match. */
export interface GivenAway {
  /** One word: "Vendido". */
  readonly headline: string
  /** Who has it now, as far as the member knows. */
  readonly receiver?: ComponentChildren
}

/** What an open entry shows of the member card, a season pass or a ticket. */
export interface Item {
  readonly id: string
  readonly name: string
  readonly detail: string
  readonly isLit: boolean
  readonly code: string
  /** The code opens no gate for this match. */
  readonly givenAway?: GivenAway | undefined
  /** Names the card among many: whose it is, and where. */
  readonly holder: string
  readonly place: string
  /** What the screen is called while the code alone is in view. */
  readonly enlargedTitle: string
  readonly seat?: WalletSeatInfo
  /** Below the code, in the same white box. */
  readonly facts: ComponentChildren
  readonly actions?: ComponentChildren
}

/** The code still opens the gate for the other matches, so it is only put away. */
function PutAway({ headline, receiver, children }: GivenAway & { readonly children: ComponentChildren }) {
  const [isShown, setShown] = useState(false)
  const seat = useRef<HTMLDivElement>(null)
  // The code takes the place of the button that was tapped for it.
  useLayoutEffect(() => {
    if (isShown) goOnFrom(seat.current?.querySelector('button'))
  }, [isShown])
  return (
    <div ref={seat} class="open-item-put-away">
      <FullLine>{headline}</FullLine>
      {receiver && <p class="heading">{receiver}</p>}
      <p>{t('WALLET-CODE-5', 'O código do teu Vantix não abre a porta neste jogo.')}</p>
      {isShown ? (
        children
      ) : (
        <Button kind="quiet" onTap={() => setShown(true)}>
          {t('WALLET-CODE-6', 'Mostrar o código')}
        </Button>
      )}
    </div>
  )
}

interface OpenItemProps extends Item {
  /** The head alone closes the entry: whatever else is tapped has its own purpose. */
  readonly onClose: () => void
  readonly onEnlarge: () => void
}

export function OpenItem({ name, detail, isLit, code, givenAway, facts, actions, onClose, onEnlarge }: OpenItemProps) {
  const isAway = givenAway !== undefined
  const wasAway = useRef(isAway)
  // Who lends a seat or takes it back has tapped at the foot of the card; what is new stands at its head. By keyboard they
  // may have gone on meanwhile, and keep that in view.
  useLayoutEffect(() => {
    if (wasAway.current === isAway) return
    wasAway.current = isAway
    const focused = document.activeElement
    if (focused !== lastTapped() && focused?.matches('main *')) focused.scrollIntoView({ block: 'nearest' })
    else scrollTo(0, 0)
    goOnFrom()
  }, [isAway])
  const box = (
    <div class="entry-code-box">
      <EntryCode text={code} onEnlarge={onEnlarge} />
      <div class="open-item-facts">{facts}</div>
    </div>
  )
  return (
    <Card name={name} detail={detail} isLit={isLit} onTap={onClose}>
      <div class="open-item">
        {givenAway ? <PutAway {...givenAway}>{box}</PutAway> : box}
        {hasDatabase.value && actions}
      </div>
    </Card>
  )
}
