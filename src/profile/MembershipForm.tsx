import { useState } from 'preact/hooks'
import { LoadMember } from '../common/account/member'
import { EnrollMember } from '../common/account/membership'
import { isOnline } from '../common/connectivity'
import { useSending } from '../common/use_sending'
import type { MEMBERRec } from '../core_service/tables'
import { tell } from '../runtime/messages'
import { TriggerOfflineDataSync } from '../runtime/sync_queue'
import { t } from '../runtime/texts'
import { isClubMember } from '../structures/member'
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
  const [refusal, setRefusal] = useState('')
  const isLinked = isClubMember(member.MemberNumber)
  const locked = isLinked ? officeOnly() : undefined

  const { busy, onSubmit } = useSending(async () => {
    const { Success, ErrorMsg } = await EnrollMember(typed.trim(), document.trim())
    setRefusal(ErrorMsg)
    if (!Success) return
    await LoadMember()
    onType('')
    // With the membership come its card and its passes.
    TriggerOfflineDataSync('SignIn')
    tell(t('MEMBERSHIP-1-3', 'A tua conta já tem o número de sócio.'), 'success')
  })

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
            setRefusal('')
            onType(number)
          }}
        />
        <Field
          label={t('MEMBERSHIP-1-2', 'Documento de identificação')}
          maxLength={50}
          locked={locked}
          value={isLinked ? member.IdentificationNumber : document}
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
