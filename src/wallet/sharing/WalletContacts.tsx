import './WalletContacts.css'
import { useState } from 'preact/hooks'
import { useSync } from '../../common/use_sync'
import { useLive } from '../../core_service/live'
import { addressBook } from '../../phone/contacts'
import { t } from '../../runtime/texts'
import { Button } from '../../widgets/buttons/Button'
import { Field } from '../../widgets/fields/Field'
import { Row } from '../../widgets/lists/Row'
import { ScrollEnd } from '../../widgets/lists/ScrollEnd'
import type { PhoneContactRow } from '../contact_records'
import { frequentContacts, phoneContacts, searchContacts, searchFrequent } from '../queries'
import { contactText } from '../wording'
import { CreateListContact, LocalSync_IsContactRegister } from './contacts'

/** So many contacts are drawn at first, and so many more whenever the member reaches the end. */
const atOnce = 50

interface ContactsProps {
  readonly heading: string
  readonly contacts: readonly PhoneContactRow[]
  readonly onChoose: (contact: PhoneContactRow) => void
}

function Contacts({ heading, contacts, onChoose }: ContactsProps) {
  const [limit, setLimit] = useState(atOnce)
  if (!contacts.length) return null
  return (
    <section>
      <h3>{heading}</h3>
      <ul>
        {contacts.slice(0, limit).map(contact => (
          <li key={`${contact.Number} ${contact.Name}`}>
            <Row
              title={contact.Name || contactText(contact)}
              detail={contact.Name && contactText(contact)}
              onTap={() => onChoose(contact)}
            />
          </li>
        ))}
      </ul>
      {contacts.length > limit && <ScrollEnd key={limit} ahead={300} onReach={() => setLimit(limit + atOnce)} />}
    </section>
  )
}

interface WalletContactsProps {
  readonly onChoose: (contact: PhoneContactRow) => void
  /** Somebody who is not among them. */
  readonly onOther: () => void
}

/** Who of the phone's contacts gets the seat: first those who got one before, then all. */
export function WalletContacts({ onChoose, onOther }: WalletContactsProps) {
  const [Search, setSearch] = useState('')
  const [unread, setUnread] = useState('')
  const frequent = useLive(frequentContacts)
  const all = useLive(phoneContacts)
  useSync(() => LocalSync_IsContactRegister())
  const readContacts = async () => {
    const { isSucess, LeftOut } = await CreateListContact(true)
    const names = LeftOut.join(', ')
    if (!isSucess) {
      setUnread(t('WALLET-CONTACTS-9', 'Não foi lido nenhum contacto. Podes escrever o número em “Outro número”.'))
    } else setUnread(names && t('WALLET-CONTACTS-10', 'Sem número de telemóvel português: {names}.', { names }))
    if (isSucess) await LocalSync_IsContactRegister()
  }
  const recent = searchFrequent(frequent.rows, Search)
  const found = searchContacts(all.rows, Search)
  return (
    <div class="wallet-contacts">
      {all.rows.length > 0 && (
        <Field
          label={t('WALLET-CONTACTS-1', 'Procurar nome ou número')}
          inputMode="search"
          value={Search}
          onInput={setSearch}
        />
      )}
      <Button kind="quiet" icon="plus" onTap={onOther}>
        {t('WALLET-CONTACTS-2', 'Outro número')}
      </Button>
      <Contacts heading={t('WALLET-CONTACTS-4', 'Partilhas recentes')} contacts={recent} onChoose={onChoose} />
      <Contacts heading={t('WALLET-CONTACTS-5', 'Todos os contactos')} contacts={found} onChoose={onChoose} />
      {Search && !recent.length && !found.length && (
        <p role="status">{t('WALLET-CONTACTS-11', 'Nenhum contacto encontrado.')}</p>
      )}
      {addressBook.isThere() && (
        <Button kind="quiet" onTap={readContacts}>
          {t('WALLET-CONTACTS-3', 'Ver contactos do telemóvel')}
        </Button>
      )}
      {unread && <p role="status">{unread}</p>}
    </div>
  )
}
