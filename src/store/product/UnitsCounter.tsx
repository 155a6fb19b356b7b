import './UnitsCounter.css'
import { t } from '../../runtime/texts'
import { IconButton } from '../../widgets/buttons/IconButton'

interface UnitsCounterProps {
  readonly units: number
  readonly disabled?: boolean
  readonly onChange: (change: 1 | -1) => void
}

/** How many pieces, with a button for one less and one for one more. */
export const UnitsCounter = ({ units, disabled, onChange }: UnitsCounterProps) => (
  <div class="units-counter">
    <IconButton icon="minus" label={t('STORE-3-11', 'Menos um')} disabled={disabled} onTap={() => onChange(-1)} />
    <output class="heading">{units}</output>
    <IconButton icon="plus" label={t('STORE-3-12', 'Mais um')} disabled={disabled} onTap={() => onChange(1)} />
  </div>
)
