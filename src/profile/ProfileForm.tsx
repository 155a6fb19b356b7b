import './ProfileForm.css'
import { useEffect, useRef, useState } from 'preact/hooks'
import { PutMember } from '../common/account/member'
import { isOnline } from '../common/connectivity'
import { dayOptions, GetMonths } from '../common/date_parts'
import type { Ending } from '../common/ending'
import { turns } from '../common/in_turn'
import { languages } from '../common/language'
import { hasSignInEnded } from '../common/sign_in'
import { useSending } from '../common/use_sending'
import type { COUNTRYRec } from '../core_service/tables'
import { privateTexts } from '../phone/private_texts'
import { guarded } from '../runtime/errors'
import { keep, kept } from '../runtime/keep'
import { tell } from '../runtime/messages'
import { isOutdated } from '../runtime/server_action'
import { locale, t } from '../runtime/texts'
import { Button } from '../widgets/buttons/Button'
import { Chip, Chips } from '../widgets/buttons/Chip'
import { Field } from '../widgets/fields/Field'
import { Select } from '../widgets/fields/Select'
import { Flag } from '../widgets/pictures/Flag'
import { Plate } from '../widgets/surfaces/Plate'
import { changeLanguage } from './change_language'
import {
  changedForm,
  type ProfileForm as Form,
  faultsOf,
  formOf,
  isImpossibleDate,
  type ProfileRows,
  phoneElsewhere,
  profileOf,
  typedPhone,
  typedPostalCode,
  typedYear,
} from './profile_fields'
import { officeOnly } from './wording'

const flags: Readonly<Record<string, string>> = { 'pt-PT': 'pt', 'en-US': 'gb', 'es-ES': 'es' }

const genders = (): Readonly<Record<string, string>> => ({
  F: t('PROFILE-2-10', 'Feminino'),
  M: t('PROFILE-2-11', 'Masculino'),
})

const days = dayOptions(31).map(({ Day }) => ({ value: String(Day), label: String(Day) }))

/** Holds what was typed and can't be saved before the member signs in again, or before a new version of the app is there. */
const leftMark = 'left-profile'

/** Who saves twice what was in doubt hears of both at once, and the language changes once. */
const inTurn = turns()

interface ProfileFormProps {
  readonly rows: ProfileRows
  readonly countries: readonly COUNTRYRec[]
  /** Who has a membership, or is about to link one, has the names that the club knows. */
  readonly hasNumber: boolean
}

/** The member's data. It remembers only what was changed, so what the club tells meanwhile shows in all other fields. */
export function ProfileForm({ rows, countries, hasNumber }: ProfileFormProps) {
  const [changes, setChanges] = useState(() => kept<Partial<Form>>(leftMark, privateTexts) ?? {})
  const mustWait = hasSignInEnded.value || isOutdated.value
  useEffect(() => keep(leftMark, JSON.stringify(mustWait ? changes : {}), privateTexts), [changes, mustWait])
  /** Another language for the app, which the club notes with the other data. */
  const [language, setLanguage] = useState<string>()
  const [tries, setTries] = useState(0)
  const isTried = tries > 0
  const frame = useRef<HTMLFormElement>(null)
  // What is wrong may stand far above the button.
  useEffect(() => {
    if (isTried)
      frame.current?.querySelector('[aria-invalid="true"], [role="alert"]')?.scrollIntoView({ block: 'center' })
  }, [tries])
  const stored = formOf(rows, countries)
  const form = changedForm(stored, changes, countries)
  const Language = language ?? locale.value
  const isChanged = JSON.stringify(form) !== JSON.stringify(stored) || Language !== locale.value
  const set = (name: keyof Form) => (value: string) => setChanges(before => ({ ...before, [name]: value }))
  const text = (name: keyof Form) => ({ maxLength: 255, value: form[name], onInput: set(name) })
  const faults = faultsOf(form, stored)
  const errorOf = (name: keyof typeof faults, text: string) => (isTried && faults[name] ? text : '')
  const months = GetMonths(locale.value).map(({ MonthNr, MonthName }) => ({ value: MonthNr, label: MonthName }))

  const { busy, refusal, onSubmit } = useSending(async () => {
    setTries(tries + 1)
    if (Object.values(faults).includes(true)) return undefined
    const before = locale.value
    const ending = await PutMember(profileOf(rows, form, countries, language))
    const finish = async ({ state }: Ending) => {
      if (state !== 'done') return
      // What was typed since then is not saved yet.
      setChanges(now => (now === changes ? {} : now))
      setTries(0)
      // Another one may have been chosen since.
      if (Language === before || locale.value !== before) return
      if (await changeLanguage(Language)) tell(t('ACCOUNT-1-5', 'Dados guardados.'), 'success')
      else tell(t('PROFILE-2-2', 'Dados guardados. O idioma só muda com rede: tenta de novo.'), 'error')
    }
    const finishInTurn = (known: Ending) => guarded('Profile.finish', undefined, () => inTurn(() => finish(known)))
    ending.later?.then(finishInTurn)
    await finishInTurn(ending)
    return ending
  })

  // The flag beside the chosen one names its country; together they would not fit.
  const prefixes = countries.map(({ Code, Name, Prefix }) => ({
    value: Code,
    label: Code === form.PhoneCountry ? `+${Prefix}` : `+${Prefix} ${Name}`,
  }))
  // A country that this phone doesn't know keeps its place all the same.
  if (!stored.PhoneCountry) prefixes.unshift({ value: '', label: `+${rows.CONTACT.Prefix}` })

  /** As it was typed. */
  const phone = changes.Phone ?? stored.Phone
  const locked = hasNumber ? officeOnly() : undefined
  return (
    <form ref={frame} class="profile-form personal-data-form" onSubmit={onSubmit}>
      <fieldset class="stack" disabled={!isOnline.value}>
        <Field
          {...text('FirstName')}
          locked={locked}
          label={t('PROFILE-1-6-1', 'Nome')}
          autoComplete="given-name"
          error={errorOf('FirstName', t('PROFILE-2-4', 'Falta o nome.'))}
        />
        <Field {...text('LastName')} locked={locked} label={t('PROFILE-1-6-2', 'Apelido')} autoComplete="family-name" />
      </fieldset>
      <Field
        {...text('Email')}
        label={t('PROFILE-1-6-3', 'Email')}
        inputMode="email"
        autoComplete="email"
        error={errorOf('Email', t('PROFILE-2-5', 'O email está incompleto.'))}
        hint={form.Email === stored.Email ? '' : t('PROFILE-2-22', 'Para entrar, usa o email com que criaste a conta.')}
      />
      <div class="profile-form-row">
        <div class="profile-form-prefix">
          <Flag code={form.PhoneCountry} />
          <Select
            label={t('PROFILE-2-6', 'Indicativo')}
            value={form.PhoneCountry}
            options={prefixes}
            onChange={PhoneCountry => setChanges({ ...changes, PhoneCountry, Phone: phoneElsewhere(phone, form) })}
          />
        </div>
        <Field
          label={`${t('PROFILE-1-6-4', 'Telemóvel')} *`}
          inputMode="tel"
          autoComplete="tel-national"
          maxLength={20}
          error={errorOf('Phone', t('PROFILE-2-7', 'O número não está certo.'))}
          value={phone}
          onInput={typed => set('Phone')(typedPhone(typed))}
        />
      </div>
      <Field {...text('Address')} label={t('PROFILE-1-6-5', 'Morada')} autoComplete="street-address" />
      <Field {...text('Region')} label={t('PROFILE-1-6-6', 'Localidade')} autoComplete="address-level2" />
      <fieldset class="stack" disabled={!isOnline.value}>
        <div class="profile-form-row">
          <Field
            label={t('PROFILE-1-6-7', 'Código postal')}
            inputMode="numeric"
            maxLength={50}
            value={form.PostalCode}
            onInput={typed => set('PostalCode')(typedPostalCode(typed, form.PostalCode))}
          />
          <Field
            label={t('PROFILE-2-8', 'Extensão')}
            inputMode="numeric"
            maxLength={50}
            error={errorOf('PostalCodeSub', t('PROFILE-2-21', 'Faltam algarismos.'))}
            value={form.PostalCodeSub}
            onInput={typed => set('PostalCodeSub')(typedPostalCode(typed, form.PostalCodeSub))}
          />
        </div>
        <Chips label={t('PROFILE-1-6-8', 'Idioma')}>
          {Object.entries(languages).map(([code, name]) => (
            <Chip key={code} selected={code === Language} onTap={() => setLanguage(code)}>
              <Flag code={flags[code] ?? ''} /> {name}
            </Chip>
          ))}
        </Chips>
        {hasNumber ? (
          <Field label={t('PROFILE-2-9', 'Género')} locked={officeOnly()} value={genders()[form.Gender] ?? ''} />
        ) : (
          <Chips label={t('PROFILE-2-9', 'Género')}>
            {Object.entries(genders()).map(([code, name]) => (
              <Chip key={code} selected={code === form.Gender} onTap={() => set('Gender')(code)}>
                {name}
              </Chip>
            ))}
          </Chips>
        )}
      </fieldset>
      <fieldset class="profile-form-row">
        <legend class="small-strong">{t('PROFILE-2-20', 'Data de nascimento')}</legend>
        <Select label={t('PROFILE-2-12', 'Dia')} options={days} value={form.BirthDay} onChange={set('BirthDay')} />
        <Select
          label={t('PROFILE-2-13', 'Mês')}
          options={months}
          value={form.BirthMonth}
          onChange={set('BirthMonth')}
        />
        <Field
          label={t('PROFILE-2-14', 'Ano')}
          inputMode="numeric"
          value={form.BirthYear}
          onInput={typed => set('BirthYear')(typedYear(typed))}
        />
      </fieldset>
      {(isImpossibleDate(form) || (isTried && faults.BirthDate)) && (
        <p role="alert">
          <Plate>{t('PROFILE-2-19', 'Esta data de nascimento não existe.')}</Plate>
        </p>
      )}
      <Field {...text('Nacionality')} label={t('PROFILE-2-15', 'Nacionalidade')} />
      <Field {...text('ITIN')} label={t('PROFILE-2-16', 'NIF')} inputMode="numeric" maxLength={50} />
      <Field
        label={t('PROFILE-2-17', 'Pessoas no agregado familiar')}
        inputMode="numeric"
        maxLength={2}
        value={form.FamilySize}
        onInput={typed => set('FamilySize')(typed.replace(/\D/g, ''))}
      />
      <div class="profile-form-save">
        {refusal && (
          <p role="alert">
            <Plate>{refusal}</Plate>
          </p>
        )}
        <Button type="submit" disabled={!isChanged} busy={busy}>
          {t('PROFILE-2-18', 'Guardar')}
        </Button>
      </div>
    </form>
  )
}
