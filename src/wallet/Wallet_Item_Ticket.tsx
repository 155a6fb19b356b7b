import './Wallet_Item_Ticket.css'
import { t } from '../runtime/texts'
import type { Str_Wallet } from '../structures/wallet_card'
import { Card } from '../widgets/Card'
import { Picture } from '../widgets/Picture'
import { EntryFace } from './EntryFace'
import { Items } from './Items'
import type { Item } from './OpenItem'
import { SeatCells, StandCells } from './SeatCells'
import type { EntryProps } from './Stack'
import { gateText, kickOffText, longDayText, seatText } from './wording'

const TeamLogo = ({ address }: { readonly address: string }) => (
  <span class="ticket-logo">{address && <Picture address={address} ratio={1} fit="contain" />}</span>
)

const itemOf = ({ Game_Info, Seat_Info, User_Info, Ticket_structure }: Str_Wallet): Item => ({
  id: Ticket_structure.Event_Seat_ID,
  name: `${Game_Info.Home_team_Name} X ${Game_Info.Away_team_Name}`,
  detail: kickOffText(Game_Info.Date),
  code: User_Info.Barcode,
  enlargedTitle: Game_Info.Stadium,
  facts: (
    <>
      <SeatCells {...Seat_Info} />
      <div class="between">
        <StandCells {...Seat_Info} />
        <span class="ticket-logos">
          <TeamLogo address={Game_Info.Home_team_URL} />
          <TeamLogo address={Game_Info.Away_team_URL} />
        </span>
      </div>
      <p class="between small">
        <strong>{longDayText(Game_Info.Date)}</strong>
        {Game_Info.Stadium}
      </p>
    </>
  ),
})

/** The tickets for single matches, the next match first. */
export function Wallet_Item_Ticket({ cards: tickets, state, onTap }: EntryProps) {
  const name = t('WALLET-TICKET-1', 'Bilhetes')
  if (state === 'open') return <Items label={name} items={tickets.map(itemOf)} onClose={onTap} />
  const [next] = tickets
  return (
    next && (
      <Card
        name={name}
        detail={`${next.Game_Info.Away_team_Name}, ${kickOffText(next.Game_Info.Date)}`}
        isLit={state === 'front'}
        onTap={onTap}
      >
        {state === 'front' && (
          <EntryFace
            code={next.User_Info.Barcode}
            headline={gateText(next.Seat_Info)}
            detail={seatText(next.Seat_Info)}
            onTap={onTap}
          />
        )}
      </Card>
    )
  )
}
