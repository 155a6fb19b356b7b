import './Wallet_Item_Vantix_New.css'
import { useState } from 'preact/hooks'
import { kickOffText, spaced } from '../../common/formats'
import { isLit } from '../../common/match_day'
import { presentTime } from '../../common/present_time'
import { Wallet_Item_VantixRules } from '../../common/routes'
import { useViewFocus } from '../../common/use_view_focus'
import { useFirst } from '../../core_service/live'
import { select, sql } from '../../core_service/query'
import { CONTACTUSER } from '../../core_service/tables'
import { go } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Card } from '../../widgets/surfaces/Card'
import type { Str_Wallet } from '../card_records'
import { seatState } from '../market/seat_state'
import { PassActions } from '../pass/PassActions'
import { PassNotices } from '../pass/PassNotices'
import type { PassDesk } from '../pass/pass_steps'
import { VantixInstructions } from '../pass/VantixInstructions'
import { calm, matchText, memberNumberText, seatText, shortSeatText, wayIn } from '../wording'
import { EntryFace } from './EntryFace'
import { Items } from './Items'
import type { GivenAway, Item } from './OpenItem'
import { SeatCells } from './SeatCells'
import type { EntryProps } from './Stack'

/** The seat for the match that comes next, which need not be the one of the pass. */
const seatOf = ({ Vantix_Games_List: [match], Seat_Info }: Str_Wallet) => match ?? Seat_Info

/** Somebody whom the phone knows by name, or the number or address that the member has typed. */
function Receiver({ of }: { readonly of: string }) {
  const contact = useFirst(select(CONTACTUSER, sql`where ${CONTACTUSER.Number} = ${of} limit 1`))
  const isMemberNumber = /^\d{1,7}$/.test(of)
  return (
    <>
      {isMemberNumber
        ? t('WALLET-PASS-12', 'Com o sócio n.º {number}', { number: spaced(of) })
        : t('WALLET-PASS-7', 'Com {receiver}', { receiver: contact?.Name || of })}
    </>
  )
}

/** What has become of the seat for the match that comes next, if the member does not hold it any more. */
function givenAwayOf({ User_Info, Vantix_Games_List: [match] }: Str_Wallet): GivenAway | undefined {
  const state = match && seatState(User_Info, match)
  if (!match || state === 'held') return undefined
  if (state === 'sold') return { headline: t('WALLET-PASS-6', 'Vendido') }
  return { headline: t('WALLET-PASS-5', 'Partilhado'), receiver: <Receiver of={match.TransmitedTo} /> }
}

const isPassLit = (pass: Str_Wallet): boolean => {
  const [match] = pass.Vantix_Games_List
  return match !== undefined && !givenAwayOf(pass) && isLit(match.Sheduled, presentTime())
}

const noMatches = () => t('WALLET-PASS-14', 'Sem jogos')

/** A season pass, and the match that comes next. */
function itemOf(pass: Str_Wallet, desk: PassDesk, onInstructions: () => void): Item {
  const { User_Info, Vantix_structure, Vantix_Games_List } = pass
  const [match] = Vantix_Games_List
  return {
    id: String(Vantix_structure.Vantix_ID),
    name: match ? `${match.HomeAbbreviation} X ${match.AwayAbbreviation}` : pass.Type,
    detail: match ? kickOffText(match.Sheduled, match.IsUnkown) : noMatches(),
    isLit: isPassLit(pass),
    code: User_Info.Barcode,
    givenAway: givenAwayOf(pass),
    holder: User_Info.Member_Name,
    place: seatText(seatOf(pass)),
    enlargedTitle: calm(t('MercadoSecundario-1-1-12', 'ENTRAR NO ESTÁDIO')),
    seat: seatOf(pass),
    facts: (
      <>
        <SeatCells {...seatOf(pass)} />
        <p class="between small">
          <strong>{User_Info.Member_Name}</strong>
          {memberNumberText(User_Info.Member_Number)}
        </p>
      </>
    ),
    actions: (
      <>
        {match && <PassActions pass={pass} match={match} desk={desk} />}
        <PassNotices pass={pass} match={match} />
        <div class="between small wallet-item-vantix-links">
          <button type="button" class="text-link" onClick={onInstructions}>
            {t('WALLET-PASS-3', 'Como funciona')}
          </button>
          <button type="button" class="text-link" onClick={() => go(Wallet_Item_VantixRules, {}, { staysOpen: true })}>
            {t('WALLET-PASS-4', 'Regras')}
          </button>
        </div>
      </>
    ),
  }
}

interface PassesProps {
  readonly passes: readonly Str_Wallet[]
  readonly desk: PassDesk
  readonly onClose: () => void
}

/** The open entry. It begins with the passes each time: at the gate, nothing may stand before their codes. */
function Passes({ passes, desk, onClose }: PassesProps) {
  const [isVantixInstructions, setVantixInstructions] = useState(false)
  useViewFocus(isVantixInstructions)
  if (isVantixInstructions) return <VantixInstructions onBack={() => setVantixInstructions(false)} />
  const items = passes.map(pass => itemOf(pass, desk, () => setVantixInstructions(true)))
  return <Items label="Vantix" items={items} onClose={onClose} />
}

/** What the front entry says: how the pass opens the gate, or what has become of its seat. */
function faceOf(pass: Str_Wallet) {
  const [match] = pass.Vantix_Games_List
  const code = pass.User_Info.Barcode
  // The club may have new ones that the phone has yet to hear of, so the code stays.
  if (!match) return { code, headline: noMatches(), detail: t('WALLET-PASS-15', 'Este Vantix já não tem jogos.') }
  const givenAway = givenAwayOf(pass)
  if (givenAway) return { headline: givenAway.headline, detail: givenAway.receiver ?? matchText(match) }
  const plate = match.OnSecondMarket ? t('WALLET-PASS-8', 'À venda') : undefined
  return { code, plate, ...wayIn(seatOf(pass), match.Sheduled, isPassLit(pass)) }
}

/** Beside the name: in front the match that comes next, behind other entries the seat. */
function detailOf(pass: Str_Wallet, isFront: boolean): string {
  const [match] = pass.Vantix_Games_List
  if (!match) return noMatches()
  if (isFront) return `${match.AwayAbbreviation}, ${kickOffText(match.Sheduled, match.IsUnkown)}`
  return givenAwayOf(pass)?.headline ?? shortSeatText(seatOf(pass))
}

/** The season passes. */
export function Wallet_Item_Vantix_New({ cards, state, onTap, desk }: EntryProps & { readonly desk: PassDesk }) {
  if (state === 'open') return <Passes passes={cards} desk={desk} onClose={onTap} />
  const [first] = cards
  if (!first) return null
  const isFront = state === 'front'
  return (
    <Card name="Vantix" detail={detailOf(first, isFront)} isLit={isFront && isPassLit(first)} onTap={onTap}>
      {isFront && <EntryFace {...faceOf(first)} count={cards.length} onTap={onTap} />}
    </Card>
  )
}
