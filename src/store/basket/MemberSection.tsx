import './MemberSection.css'
import { useState } from 'preact/hooks'
import { isClubMember, member as memberRow } from '../../common/account/member_row'
import { DocumentMask } from '../../common/formats'
import { markMember } from '../../common/sign_in'
import { useSending } from '../../common/use_sending'
import { useFirst } from '../../core_service/live'
import { tell } from '../../runtime/messages'
import { t } from '../../runtime/texts'
import { Button } from '../../widgets/buttons/Button'
import { Checkbox } from '../../widgets/fields/Checkbox'
import { Field } from '../../widgets/fields/Field'
import { SaveMemberNumber } from './member_prices'
import { Store_SectionExpandable } from './Store_SectionExpandable'

/** Whoever proves a membership, be it another's, pays a member's prices. */
export function MemberSection({ discount }: { readonly discount: number }) {
  const member = useFirst(memberRow)
  const [typed, setTyped] = useState<{ readonly number?: string; readonly document?: string }>({})
  const [AssociateMember, setAssociateMember] = useState(false)
  const isLinked = isClubMember(member?.MemberNumber)
  const MemberNumber = typed.number ?? (isLinked ? (member?.MemberNumber ?? '') : '')
  const MemberIdentification = typed.document ?? member?.IdentificationNumber ?? ''
  const hidden = DocumentMask(MemberIdentification)

  const { busy, onSubmit } = useSending(async () => {
    const isStillHere = markMember()
    const why = await SaveMemberNumber({ MemberNumber, MemberIdentification, AssociateMember })
    if (!isStillHere()) return undefined
    tell(why || t('BASKET-3-4', 'Este carrinho tem o preço de sócio.'), why ? 'error' : 'success')
    return undefined
  })

  return (
    <Store_SectionExpandable title={t('SHOP-2-7-5-1', 'É sócio do QM Quelmar?')} discount={discount}>
      <form onSubmit={onSubmit}>
        <div class="member-section-fields">
          <Field
            label={t('BASKET-3-1', 'Número de sócio')}
            inputMode="numeric"
            value={MemberNumber}
            onInput={number => setTyped({ ...typed, number })}
          />
          <Field
            label={t('BASKET-3-2', 'Documento')}
            value={typed.document ?? hidden}
            onInput={text => {
              // The first key takes the place of what can't be read.
              const document = text.includes('•') ? (text.split(hidden)[1] ?? '') : text
              setTyped({ ...typed, document })
            }}
          />
        </div>
        {!isLinked && (
          <Checkbox
            label={t('BASKET-3-3', 'Ligar à minha conta')}
            checked={AssociateMember}
            onChange={setAssociateMember}
          />
        )}
        <Button type="submit" kind="quiet" busy={busy} disabled={!MemberNumber || !MemberIdentification}>
          {t('SHOP-2-7-5-1-4', 'Validar')}
        </Button>
      </form>
    </Store_SectionExpandable>
  )
}
