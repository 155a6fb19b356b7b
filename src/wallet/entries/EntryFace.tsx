import './EntryFace.css'
import type { ComponentChildren } from 'preact'
import { t } from '../../runtime/texts'
import { Plate } from '../../widgets/surfaces/Plate'
import { FullLine } from '../../widgets/texts/FullLine'
import { EntryCode } from '../codes/EntryCode'
import { useShownCode } from '../codes/shown_codes'

interface EntryFaceProps {
  /** None for a seat that the member has given away. */
  readonly code?: string
  /** The one thing to know beside the code: "Porta 7". */
  readonly headline: string
  readonly detail: ComponentChildren
  /** What will not wait. */
  readonly plate?: string | undefined
  /** How many cards the entry has; this is the first one. */
  readonly count?: number
  readonly onTap: () => void
}

/** The face of the entry in front of the fan: all that the gate asks for, without a tap. */
export function EntryFace({ code, headline, detail, plate, count = 1, onTap }: EntryFaceProps) {
  useShownCode(Boolean(code))
  return (
    <button type="button" class="entry-face" onClick={onTap}>
      {code !== undefined && (
        <span class="entry-code-box">
          <EntryCode text={code} />
        </span>
      )}
      <span class="entry-face-headline">
        <FullLine>{headline}</FullLine>
      </span>
      <span class="between entry-face-detail" data-headline={headline}>
        <span>{detail}</span>
        {(plate || count > 1) && (
          <span class="entry-face-end">
            {plate && <Plate>{plate}</Plate>}{' '}
            {count > 1 && (
              <span class="entry-face-count">{t('CAROUSEL-1-1', '{number} de {count}', { number: 1, count })}</span>
            )}
          </span>
        )}
      </span>
    </button>
  )
}
