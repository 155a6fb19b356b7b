import './WalletAddContact.css'
import { useState } from 'preact/hooks'
import { t } from '../../runtime/texts'
import { Button } from '../../widgets/buttons/Button'
import { Field } from '../../widgets/fields/Field'
import { AddContact, ValidatePhoneNumber } from './contacts'

const PortugueseFlag = () => (
  <svg viewBox="0 0 30 20" width="30" aria-hidden="true">
    <path fill="#063" d="M0 0h12v20H0z" />
    <path fill="#c00" d="M12 0h18v20H12z" />
    <circle cx="12" cy="10" r="4" fill="#fff" stroke="#fc0" stroke-width="2" />
  </svg>
)

interface WalletAddContactProps {
  readonly refusal: string | undefined
  readonly busy: boolean
  /** Answers whether the club has lent the seat to that number. */
  readonly onShare: (PhoneNumber: string) => Promise<boolean>
  readonly onBack: () => void
}

/** Lends the seat to somebody who is not among the phone's contacts yet, and adds them once that is done. */
export function WalletAddContact({ refusal, busy, onShare, onBack }: WalletAddContactProps) {
  const [PhoneNumber, setPhoneNumber] = useState('')
  const [Name, setName] = useState('')
  const [error, setError] = useState('')
  const [isTried, setTried] = useState(false)
  /** What the club has refused: a refusal says nothing of another number. */
  const [sent, setSent] = useState('')

  const share = async () => {
    setTried(true)
    const number = ValidatePhoneNumber(PhoneNumber)
    setError(number ? '' : t('WALLET-CONTACTS-7', 'Este não é um número de telemóvel português.'))
    setSent(PhoneNumber)
    if (number && Name.trim() && (await onShare(number.Number))) await AddContact({ Name: Name.trim(), ...number })
  }

  return (
    <form
      class="wallet-form"
      onSubmit={event => {
        event.preventDefault()
        share()
      }}
    >
      <div class="wallet-add-contact-phone">
        <PortugueseFlag />
        <span>+351</span>
        <Field
          label={`${t('VANTIX-2-7', 'Telemóvel')} *`}
          inputMode="tel"
          error={sent === PhoneNumber ? error || refusal : undefined}
          value={PhoneNumber}
          onInput={setPhoneNumber}
        />
      </div>
      <Field
        label={`${t('PROFILE-1-6-1', 'Nome')} *`}
        maxLength={50}
        value={Name}
        onInput={setName}
        error={isTried && !Name.trim() ? t('WIDGETS-MISSING', 'Falta preencher.') : undefined}
      />
      <Button type="submit" busy={busy}>
        {t('WALLET-SHARE-1', 'Partilhar lugar')}
      </Button>
      <Button kind="quiet" onTap={onBack}>
        {t('WALLET-CONTACTS-8', 'Voltar aos contactos')}
      </Button>
    </form>
  )
}
