import './EntryFace.css'
import type { ComponentChildren } from 'preact'
import { Plate } from '../../widgets/surfaces/Plate'
import { FullLine } from '../../widgets/texts/FullLine'
import { EntryCode } from '../codes/EntryCode'

interface EntryFaceProps {
  /** None for a seat that the member has given away. */
  readonly code?: string
  /** The one thing to know beside the code: "Porta 7". */
  readonly headline: string
  readonly detail: ComponentChildren
  /** What will not wait. */
  readonly plate?: string | undefined
  readonly onTap: () => void
}

/** The face of the entry in front of the fan: all that the gate asks for, without a tap. */
export const EntryFace = ({ code, headline, detail, plate, onTap }: EntryFaceProps) => (
  <button type="button" class="entry-face" onClick={onTap}>
    {code !== undefined && (
      <span class="entry-code-box">
        <EntryCode text={code} />
      </span>
    )}
    <span class="entry-face-headline">
      <FullLine>{headline}</FullLine>
    </span>
    <span class="entry-face-detail" data-headline={headline}>
      {detail}
    </span>
    {plate && (
      <span>
        <Plate>{plate}</Plate>
      </span>
    )}
  </button>
)
