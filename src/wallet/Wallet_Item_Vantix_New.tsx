import { useState } from 'preact/hooks'
import { Wallet_Item_VantixRules } from '../common/routes'
import { useLive } from '../core_service/live'
import { go } from '../runtime/router'
import { t } from '../runtime/texts'
import { matchOfPass } from '../structures/season_pass'
import type { Str_Wallet } from '../structures/wallet_card'
import { Card } from '../widgets/Card'
import { EntryFace } from './EntryFace'
import { Items } from './Items'
import { OpenItem } from './OpenItem'
import { PassActions } from './PassActions'
import { PassNotices } from './PassNotices'
import type { PassDesk } from './pass_panel'
import { comingFirst, matchesOfPass } from './queries'
import { SeatCells } from './SeatCells'
import type { EntryProps } from './Stack'
import { VantixInstructions } from './VantixInstructions'
import { gateText, kickOffText, memberNumberText, seatText, shortSeatText } from './wording'

interface PassProps {
  readonly pass: Str_Wallet
  readonly desk: PassDesk
  readonly onClose: () => void
  readonly onInstructions: () => void
}

/** A season pass, with the seat of the match that comes next. */
function Pass({ pass, desk, onClose, onInstructions }: PassProps) {
  const { User_Info, Seat_Info, Vantix_structure } = pass
  const VantixExtId = String(Vantix_structure.Vantix_ID)
  const { rows } = useLive(matchesOfPass(VantixExtId), { remember: `wallet-pass-${VantixExtId}` })
  const match = comingFirst(rows, ({ Sheduled }) => Sheduled).map(matchOfPass)[0]
  return (
    <OpenItem
      name={match ? `${match.HomeAbbreviation} X ${match.AwayAbbreviation}` : pass.Type}
      detail={match ? kickOffText(match.Sheduled, match.IsUnkown) : ''}
      onClose={onClose}
      code={User_Info.Barcode}
      enlargedTitle={t('MercadoSecundario-1-1-12', 'ENTRAR NO ESTÁDIO')}
      facts={
        <>
          <SeatCells {...(match ?? Seat_Info)} />
          <p class="between small">
            <strong>{User_Info.Member_Name}</strong>
            {memberNumberText(User_Info.Member_Number)}
          </p>
        </>
      }
    >
      {match && (
        <>
          <PassActions pass={pass} match={match} desk={desk} />
          <PassNotices pass={pass} match={match} />
        </>
      )}
      <div class="between small pass-links">
        <button type="button" class="text-link" onClick={onInstructions}>
          {t('WALLET-PASS-3', 'Como funciona')}
        </button>
        <button type="button" class="text-link" onClick={() => go(Wallet_Item_VantixRules)}>
          {t('WALLET-PASS-4', 'Regras')}
        </button>
      </div>
    </OpenItem>
  )
}

/** The season passes. */
export function Wallet_Item_Vantix_New({
  cards: passes,
  state,
  onTap,
  desk,
}: EntryProps & { readonly desk: PassDesk }) {
  const [isVantixInstructions, setVantixInstructions] = useState(false)
  if (state === 'open') {
    return isVantixInstructions ? (
      <VantixInstructions onBack={() => setVantixInstructions(false)} />
    ) : (
      <Items label="Vantix">
        {passes.map(pass => (
          <Pass
            key={pass.Vantix_structure.Vantix_ID}
            pass={pass}
            desk={desk}
            onClose={onTap}
            onInstructions={() => setVantixInstructions(true)}
          />
        ))}
      </Items>
    )
  }
  const [first] = passes
  return (
    first && (
      <Card name="Vantix" detail={shortSeatText(first.Seat_Info)} isLit={state === 'front'} onTap={onTap}>
        {state === 'front' && (
          <EntryFace
            code={first.User_Info.Barcode}
            headline={gateText(first.Seat_Info)}
            detail={seatText(first.Seat_Info)}
            onTap={onTap}
          />
        )}
      </Card>
    )
  )
}
