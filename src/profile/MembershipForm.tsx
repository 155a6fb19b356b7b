import { useState } from 'preact/hooks'
import { isClubMember } from '../common/account/member_row'
import { EnrollMember } from '../common/account/membership'
import { isOnline } from '../common/connectivity'
import { DocumentMask } from '../common/formats'
import { useSending } from '../common/use_sending'
import type { MEMBERRec } from '../core_service/tables'
import { t } from '../runtime/texts'
import { Button } from '../widgets/buttons/Button'
import { Field } from '../widgets/fields/Field'
import { officeOnly } from './wording'

interface MembershipFormProps {
  readonly member: MEMBERRec
  /** The number that is being typed; the profile's form follows it. */
  readonly typed: string
  readonly onType: (number: string) => void
}

/** Links a membership of the club to an account that has none. */
export function MembershipForm({ member, typed, onType }: MembershipFormProps) {
  const [document, setDocument] = useState('')
  const isLinked = isClubMember(member.MemberNumber)
  const locked = isLinked ? officeOnly() : undefined

  const { busy, refusal, clear, onSubmit } = useSending(() =>
    EnrollMember({ memberId: typed.trim(), documentId: document.trim() }),
  )

  return (
    <form class="personal-data-form" onSubmit={onSubmit}>
      <fieldset class="stack" disabled={!isOnline.value}>
        <Field
          label={t('MEMBERSHIP-1-1', 'Número de sócio')}
          inputMode="numeric"
          maxLength={50}
          locked={locked}
          error={refusal}
          value={isLinked ? member.MemberNumber : typed}
          onInput={number => {
            clear()
            onType(number)
          }}
        />
        <Field
          label={t('MEMBERSHIP-1-2', 'Documento de identificação')}
          maxLength={50}
          locked={locked}
          value={isLinked ? DocumentMask(member.IdentificationNumber) : document}
          onInput={setDocument}
        />
      </fieldset>
      {!locked && (
        <Button type="submit" disabled={!typed.trim() || !document.trim()} busy={busy}>
          {t('MEMBERSHIP-1-4', 'Ligar à minha conta')}
        </Button>
      )}
    </form>
  )
}
