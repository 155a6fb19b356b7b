import './WalletContacts.css'
import { useEffect, useRef, useState } from 'preact/hooks'
import { useSync } from '../common/use_sync'
import { useLive } from '../core_service/live'
import { t } from '../runtime/texts'
import type { PhoneContactRow } from '../structures/sharing'
import { Button } from '../widgets/Button'
import { Field } from '../widgets/Field'
import { Plate } from '../widgets/Plate'
import { Row } from '../widgets/Row'
import { CreateListContact, LocalSync_IsContactRegister } from './contacts'
import { frequentContacts, phoneContacts, searchContacts, searchFrequent } from './queries'
import { WalletAddContact } from './WalletAddContact'

/** So many contacts are drawn at first, and so many more whenever the member reaches the end. */
const atOnce = 50

interface ContactsProps {
  readonly heading: string
  readonly contacts: readonly PhoneContactRow[]
  readonly onChoose: (PhoneNumber: string) => void
}

function Contacts({ heading, contacts, onChoose }: ContactsProps) {
  const [limit, setLimit] = useState(atOnce)
  const end = useRef<HTMLLIElement>(null)
  const isCut = contacts.length > limit
  useEffect(() => {
    if (!end.current) return
    const observer = new IntersectionObserver(([seen]) => seen?.isIntersecting && setLimit(limit + atOnce))
    observer.observe(end.current)
    return () => observer.disconnect()
  }, [limit, isCut])
  if (!contacts.length) return null
  return (
    <section>
      <h3>{heading}</h3>
      <ul>
        {contacts.slice(0, limit).map(contact => (
          <li key={`${contact.Number} ${contact.Name}`}>
            <Row
              title={contact.Name}
              detail={
                contact.IsRegister
                  ? t('WALLET-CONTACTS-6', '{number}, usa a aplicação', { number: contact.Number })
                  : contact.Number
              }
              onTap={() => onChoose(contact.Number)}
            />
          </li>
        ))}
        {isCut && <li ref={end} />}
      </ul>
    </section>
  )
}

/** In a browser this opens its contact picker, which must follow a tap. */
async function readContacts(): Promise<void> {
  if (await CreateListContact()) await LocalSync_IsContactRegister()
}

interface Props {
  readonly refusal?: string | undefined
  readonly busy: boolean
  readonly onChoose: (PhoneNumber: string) => void
}

/** Who of the phone's contacts gets the seat: first those who got one before, then all, or somebody new. */
export function WalletContacts({ refusal, busy, onChoose }: Props) {
  const [Search, setSearch] = useState('')
  const [isAdding, setAdding] = useState(false)
  const frequent = useLive(frequentContacts)
  const all = useLive(phoneContacts)
  useSync(() => LocalSync_IsContactRegister())
  if (isAdding) {
    return <WalletAddContact busy={busy} refusal={refusal} onShare={onChoose} onBack={() => setAdding(false)} />
  }
  return (
    <div class="wallet-contacts" aria-busy={busy}>
      {refusal && <Plate>{refusal}</Plate>}
      {all.rows.length > 0 && (
        <Field
          label={t('WALLET-CONTACTS-1', 'Procurar nome ou número')}
          inputMode="search"
          value={Search}
          onInput={setSearch}
        />
      )}
      {all.state === 'ready' && all.rows.length === 0 && (
        <Button onTap={readContacts}>{t('WALLET-CONTACTS-3', 'Ver contactos do telefone')}</Button>
      )}
      <Button kind="quiet" icon="plus" onTap={() => setAdding(true)}>
        {t('WALLET-CONTACTS-2', 'Outro número')}
      </Button>
      <Contacts
        heading={t('WALLET-CONTACTS-4', 'Partilhas recentes')}
        contacts={searchFrequent(frequent.rows, Search)}
        onChoose={onChoose}
      />
      <Contacts
        heading={t('WALLET-CONTACTS-5', 'Todos os contactos')}
        contacts={searchContacts(all.rows, Search)}
        onChoose={onChoose}
      />
    </div>
  )
}
