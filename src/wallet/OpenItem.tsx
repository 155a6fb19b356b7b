import './OpenItem.css'
import type { ComponentChildren } from 'preact'
import { useState } from 'preact/hooks'
import { t } from '../runtime/texts'
import { Card } from '../widgets/Card'
import { EntryCode } from './EntryCode'
import { FullView } from './FullView'

interface OpenItemProps {
  readonly name: string
  readonly detail: string
  /** The head alone closes the entry: whatever else is tapped has its own purpose. */
  readonly onClose: () => void
  readonly code: string
  /** What the way back from the enlarged code says. */
  readonly enlargedTitle: string
  /** Below the code, in the same white box. */
  readonly facts: ComponentChildren
  readonly children?: ComponentChildren
}

/** A card of an open entry. A tap on its code leaves nothing else in view. */
export function OpenItem({ name, detail, onClose, code, enlargedTitle, facts, children }: OpenItemProps) {
  const [isQRCodeBig, setQRCodeBig] = useState(false)
  if (isQRCodeBig) {
    return (
      <FullView title={enlargedTitle} onBack={() => setQRCodeBig(false)}>
        <EntryCode text={code} />
      </FullView>
    )
  }
  return (
    <Card name={name} detail={detail} isLit onTap={onClose}>
      <div class="open-item">
        <div class="code-box">
          <button type="button" aria-label={t('WALLET-CODE-3', 'Ampliar o código')} onClick={() => setQRCodeBig(true)}>
            <EntryCode text={code} />
          </button>
          {facts}
        </div>
        {children}
      </div>
    </Card>
  )
}
