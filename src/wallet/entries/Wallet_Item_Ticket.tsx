import './Wallet_Item_Ticket.css'
import { kickOffText, longDayText } from '../../common/formats'
import { isLit } from '../../common/match_day'
import { presentTime } from '../../common/present_time'
import { useLive } from '../../core_service/live'
import { t } from '../../runtime/texts'
import { TeamLogo } from '../../widgets/pictures/TeamLogo'
import { Card } from '../../widgets/surfaces/Card'
import type { Str_Wallet } from '../card_records'
import { overMatches } from '../queries'
import { seatText, wayIn } from '../wording'
import { EntryFace } from './EntryFace'
import { Items } from './Items'
import type { Item } from './OpenItem'
import { SeatCells, StandCells } from './SeatCells'
import type { EntryProps } from './Stack'

const itemOf = ({ Game_Info, Seat_Info, User_Info, Ticket_structure }: Str_Wallet, isLit: boolean): Item => ({
  id: Ticket_structure.Event_Seat_ID,
  name: `${Game_Info.Home_team_Name} X ${Game_Info.Away_team_Name}`,
  detail: kickOffText(Game_Info.Date),
  isLit,
  code: User_Info.Barcode,
  holder: `${Game_Info.Home_team_Name} X ${Game_Info.Away_team_Name}, ${kickOffText(Game_Info.Date)}`,
  place: seatText(Seat_Info),
  enlargedTitle: Game_Info.Stadium,
  seat: Seat_Info,
  facts: (
    <>
      <SeatCells {...Seat_Info} />
      <div class="between wallet-item-ticket-stand">
        <StandCells {...Seat_Info} />
        <span class="wallet-item-ticket-logos">
          <TeamLogo URL={Game_Info.Home_team_URL} TeamAbbreviation={Game_Info.Home_team_Name} size={36} />
          <TeamLogo URL={Game_Info.Away_team_URL} TeamAbbreviation={Game_Info.Away_team_Name} size={36} />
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
  const over = useLive(overMatches)
  const isTicketLit = ({ Game_Info, Ticket_structure }: Str_Wallet) =>
    isLit(Game_Info.Date, presentTime()) && !over.rows.some(({ EventId }) => EventId === Ticket_structure.Event_ID)
  if (state === 'open') {
    return <Items label={name} items={tickets.map(card => itemOf(card, isTicketLit(card)))} onClose={onTap} />
  }
  const [next] = tickets
  if (!next) return null
  const { Game_Info, Seat_Info, User_Info } = next
  return (
    <Card
      name={name}
      detail={`${Game_Info.Away_team_Name}, ${kickOffText(Game_Info.Date)}`}
      isLit={state === 'front' && isTicketLit(next)}
      onTap={onTap}
    >
      {state === 'front' && (
        <EntryFace
          code={User_Info.Barcode}
          {...wayIn(Seat_Info, Game_Info.Date, isTicketLit(next))}
          count={tickets.length}
          onTap={onTap}
        />
      )}
    </Card>
  )
}
