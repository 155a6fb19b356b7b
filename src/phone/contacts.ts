/** The phone's address book. */
import { guarded } from '../runtime/errors'
import { boolean, camelShape, fromJson, type Json, list, type RecordOf, text } from '../runtime/record'
import { plugin } from './bridge'

const ContactField = camelShape({
  // "mobile", "work" …
  Type: text(),
  Value: text(),
  Pref: boolean(),
})

export const Contact = camelShape({
  Id: text(),
  DisplayName: text(),
  PhoneNumbers: list(ContactField),
})
export type Contact = RecordOf<typeof Contact>

interface Entry {
  readonly type: string
  readonly value: string
  readonly pref: boolean
}

interface NewContact {
  readonly name: { readonly givenName: string; readonly familyName: string }
  readonly phoneNumbers: readonly Entry[]
  readonly emails: readonly Entry[]
}

interface AddressBook {
  /** Whether a person can be asked for contacts here. */
  isThere(): boolean
  /** The contacts with a text in any of their fields; nothing where a page may not search. */
  find(search: string, options: { isMultiple: boolean; hasPhoneNumber: boolean }): Promise<Json[] | undefined>
  /** Opens the phone's own picker. */
  pick(options: { isMultiple: boolean }): Promise<Json[]>
  save(contact: NewContact): Promise<void>
}

interface ContactPicker {
  select(
    properties: readonly string[],
    options: { readonly multiple: boolean },
  ): Promise<{ readonly name: readonly string[]; readonly tel: readonly string[] }[]>
}

declare global {
  interface Navigator {
    readonly contacts?: ContactPicker
  }
}

export const addressBook = plugin<AddressBook>('contacts', {
  isThere: () => navigator.contacts !== undefined,
  find: async () => undefined,
  /** Some browsers have a picker, which opens right after a tap. */
  async pick({ isMultiple }) {
    if (!navigator.contacts) throw new Error('This browser has no picker')
    const picked = await navigator.contacts.select(['name', 'tel'], { multiple: isMultiple })
    return picked.map(({ name, tel }) => ({
      displayName: name[0] ?? '',
      phoneNumbers: tel.map(value => ({ value })),
    }))
  },
  save: () => Promise.reject(new Error('A browser adds no contacts')),
})

interface Found {
  readonly Success: boolean
  readonly ErrorMessage: string
  readonly Contacts: readonly Contact[]
}

async function found(label: string, ErrorMessage: string, ask: () => Promise<Json[] | undefined>): Promise<Found> {
  const contacts = await guarded(label, undefined, ask)
  if (!contacts) return { Success: false, ErrorMessage, Contacts: [] }
  return { Success: true, ErrorMessage: '', Contacts: contacts.map(contact => fromJson(Contact, contact)) }
}

/** The contacts with a text in any of their fields; an empty one finds all. */
export const FindContact = (SearchParameter: string, MultipleContacts = false, HasPhoneNumber = true) =>
  found('Contacts.FindContact', 'Could not search the contacts', () =>
    addressBook.find(SearchParameter, { isMultiple: MultipleContacts, hasPhoneNumber: HasPhoneNumber }),
  )

/** Lets the person pick contacts, one unless told otherwise. */
export const PickContact = (isMultiple = false) =>
  found('Contacts.PickContact', 'Could not pick contact', async () => {
    const picked = await addressBook.pick({ isMultiple })
    return picked.length ? picked : undefined
  })

/** Adds a contact to the phone's address book. */
export async function AddToContacts(FirstName: string, LastName: string, Phone: string, Email: string) {
  const Success = await guarded('Contacts.AddToContacts', false, async () => {
    await addressBook.save({
      name: { givenName: FirstName, familyName: LastName },
      phoneNumbers: [{ type: 'mobile', value: Phone, pref: true }],
      emails: [{ type: 'work', value: Email, pref: true }],
    })
    return true
  })
  return { Success, ErrorMessage: Success ? '' : 'Could not save contact' }
}
