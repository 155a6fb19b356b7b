import './SeatCells.css'
import { t } from '../../runtime/texts'
import type { WalletSeatInfo } from '../card_records'

const Cell = ({ value, label }: { readonly value: string; readonly label: string }) => (
  <span class="seat-cells-cell">
    <span class="seat-cells-label">{label}</span> <span class="seat-cells-value">{value}</span>
  </span>
)

/** The way from the gate to the seat. */
export const SeatCells = ({ Door, Sector, Row, Place }: WalletSeatInfo) => (
  <span class="seat-cells">
    <Cell value={Door} label={t('VANTIX-1-7', 'Porta')} />
    <Cell value={Sector} label={t('VANTIX-1-9', 'Sector')} />
    <Cell value={Row} label={t('VANTIX-1-10', 'Fila')} />
    <Cell value={Place} label={t('VANTIX-1-11', 'Lugar')} />
  </span>
)

/** The part of the stadium that the seat is in. */
export const StandCells = ({ Stand, Floor }: WalletSeatInfo) => (
  <span class="seat-cells seat-cells-small">
    <Cell value={Stand} label={t('VANTIX-1-6', 'Bancada')} />
    <Cell value={Floor} label={t('VANTIX-1-8', 'Piso')} />
  </span>
)
