import './Wallet_Item_Vantix_New.css'
import { useState } from 'preact/hooks'
import { Wallet_Item_VantixRules } from '../common/routes'
import { go } from '../runtime/router'
import { t } from '../runtime/texts'
import { type Str_Wallet, seatState } from '../structures/wallet_card'
import { Card } from '../widgets/Card'
import { EntryFace } from './EntryFace'
import { Items } from './Items'
import type { Item } from './OpenItem'
import { PassActions } from './PassActions'
import { PassNotices } from './PassNotices'
import type { PassDesk } from './pass_steps'
import { SeatCells } from './SeatCells'
import type { EntryProps } from './Stack'
import { VantixInstructions } from './VantixInstructions'
import { gateText, kickOffText, matchText, memberNumberText, seatText, shortSeatText } from './wording'

/** The seat for the match that comes next, which need not be the one of the pass. */
const seatOf = ({ Vantix_Games_List: [match], Seat_Info }: Str_Wallet) => match ?? Seat_Info

/** A season pass, and the match that comes next. */
function itemOf(pass: Str_Wallet, desk: PassDesk, onInstructions: () => void): Item {
  const { User_Info, Vantix_structure, Vantix_Games_List } = pass
  const [match] = Vantix_Games_List
  return {
    id: String(Vantix_structure.Vantix_ID),
    name: match ? `${match.HomeAbbreviation} X ${match.AwayAbbreviation}` : pass.Type,
    detail: match ? kickOffText(match.Sheduled, match.IsUnkown) : '',
    code: User_Info.Barcode,
    enlargedTitle: t('MercadoSecundario-1-1-12', 'ENTRAR NO ESTÁDIO'),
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
        <div class="between small pass-links">
          <button type="button" class="text-link" onClick={onInstructions}>
            {t('WALLET-PASS-3', 'Como funciona')}
          </button>
          <button type="button" class="text-link" onClick={() => go(Wallet_Item_VantixRules)}>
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
  if (isVantixInstructions) return <VantixInstructions onBack={() => setVantixInstructions(false)} />
  const items = passes.map(pass => itemOf(pass, desk, () => setVantixInstructions(true)))
  return <Items label="Vantix" items={items} onClose={onClose} />
}

/** What the closed entry says: how the pass opens the gate, or what has become of its seat for the next match. */
function faceOf(pass: Str_Wallet) {
  const [match] = pass.Vantix_Games_List
  const state = match && seatState(pass.User_Info, match)
  if (!match || state === 'held') {
    return { code: pass.User_Info.Barcode, headline: gateText(seatOf(pass)), detail: seatText(seatOf(pass)) }
  }
  const headline = state === 'sold' ? t('WALLET-PASS-6', 'Vendido') : t('WALLET-PASS-5', 'Partilhado')
  return { headline, detail: matchText(match) }
}

/** The season passes. */
export function Wallet_Item_Vantix_New({ cards, state, onTap, desk }: EntryProps & { readonly desk: PassDesk }) {
  if (state === 'open') return <Passes passes={cards} desk={desk} onClose={onTap} />
  const [first] = cards
  if (!first) return null
  const face = faceOf(first)
  return (
    <Card
      name="Vantix"
      detail={state === 'closed' && face.code === undefined ? face.headline : shortSeatText(seatOf(first))}
      isLit={state === 'front'}
      onTap={onTap}
    >
      {state === 'front' && <EntryFace {...face} onTap={onTap} />}
    </Card>
  )
}
