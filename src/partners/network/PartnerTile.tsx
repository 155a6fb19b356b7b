import './PartnerTile.css'
import { PartnerDetail } from '../../common/routes'
import { go } from '../../runtime/router'
import { Grid } from '../../widgets/lists/Grid'
import { PartnerSign } from './PartnerSign'
import type { PartnerRow } from './queries'

interface PartnerTileProps {
  readonly row: PartnerRow
  readonly onTap: () => void
}

/** A partner with the first thing that it grants. */
const PartnerTile = ({ row: { PARTNER, DISCOUNT, DISCOUNTTYPE }, onTap }: PartnerTileProps) => (
  <button type="button" class="partner-tile" onClick={onTap}>
    <PartnerSign partner={PARTNER} />
    <span class="partner-tile-value">{DISCOUNT.Value}</span>
    <strong>{PARTNER.Name}</strong>
    <span class="partner-tile-kind">
      {DISCOUNTTYPE.OfflineURI && <img src={DISCOUNTTYPE.OfflineURI} alt="" loading="lazy" />}
      <span class="heard">{DISCOUNTTYPE.Name}</span>
      {DISCOUNT.Description}
    </span>
  </button>
)

interface PartnerTilesProps {
  readonly rows: readonly PartnerRow[]
  readonly isFromSearchResults?: boolean
  /** Runs before a partner takes the place of the list. */
  readonly onLeave?: () => void
}

/** Each tile leads to its partner. */
export function PartnerTiles({ rows, isFromSearchResults = false, onLeave }: PartnerTilesProps) {
  const open = ({ PARTNER }: PartnerRow) => {
    onLeave?.()
    go(PartnerDetail, { PartnerExtId: PARTNER.ExternalId, isFromSearchResults })
  }
  return (
    <Grid narrowest={128}>
      {/* Known by its place, a tile takes the next partner's words while a name is typed: that is sooner than a new one. */}
      {rows.map((row, place) => (
        <PartnerTile key={place} row={row} onTap={() => open(row)} />
      ))}
    </Grid>
  )
}
