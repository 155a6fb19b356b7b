import './Wallet_Item_Card.css'
import { longDayText, spaced, unbroken } from '../../common/formats'
import { Opt_Movements } from '../../common/routes'
import { isNullDate } from '../../runtime/dates'
import { go } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Card } from '../../widgets/surfaces/Card'
import type { Str_Wallet } from '../card_records'
import { OverdueFees } from '../OverdueFees'
import { memberNumberText } from '../wording'
import { EntryFace } from './EntryFace'
import { Items } from './Items'
import type { Item } from './OpenItem'
import type { EntryProps } from './Stack'
import { Wallet_Movements_Info } from './Wallet_Movements_Info'

const itemOf = ({ User_Info }: Str_Wallet, isLit: boolean): Item => ({
  id: User_Info.Member_Number,
  name: User_Info.Member_Name,
  detail: memberNumberText(User_Info.Member_Number),
  isLit,
  code: User_Info.Barcode,
  holder: User_Info.Member_Name,
  place: memberNumberText(User_Info.Member_Number),
  enlargedTitle: memberNumberText(User_Info.Member_Number),
  facts: (
    <p class="between small">
      <span>
        {User_Info.Member_Category && (
          <>
            {t('WALLET-CARD-4', 'Categoria')} <strong>{User_Info.Member_Category}</strong>
          </>
        )}
      </span>
      {!isNullDate(User_Info.Register_Date) &&
        t('WALLET-CARD-2', 'Sócio desde {date}', {
          date: unbroken(longDayText(User_Info.Register_Date)),
        })}
    </p>
  ),
  actions: (
    <>
      {User_Info.IsMissingPayment && <OverdueFees />}
      <Wallet_Movements_Info
        isOverdue={User_Info.IsMissingPayment}
        onTap={() => go(Opt_Movements, { OverdueInstalments: User_Info.IsMissingPayment }, { staysOpen: true })}
      />
    </>
  ),
})

interface WalletItemCardProps extends EntryProps {
  readonly isMatchDay: boolean
}

/** The member card. */
export function Wallet_Item_Card({ cards: [card], state, onTap, isMatchDay }: WalletItemCardProps) {
  if (!card) return null
  const name = t('WALLET-CARD-3', 'Cartão de sócio')
  if (state === 'open') return <Items label={name} items={[itemOf(card, isMatchDay)]} onClose={onTap} />
  const { Barcode, Member_Number, Member_Name } = card.User_Info
  return (
    <Card name={name} detail={memberNumberText(Member_Number)} isLit={state === 'front' && isMatchDay} onTap={onTap}>
      {state === 'front' && (
        <EntryFace code={Barcode} headline={spaced(Member_Number)} detail={Member_Name} onTap={onTap} />
      )}
    </Card>
  )
}
