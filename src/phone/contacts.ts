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
  /** All contacts that have a phone number; nothing where a person has to ask for that first. */
  find(isAsked: boolean): Promise<Json[] | undefined>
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
  /** Some browsers let a person pick contacts, right after a tap; none shows a page the whole address book. */
  async find(isAsked) {
    if (!navigator.contacts || !isAsked) return undefined
    const picked = await navigator.contacts.select(['name', 'tel'], { multiple: true })
    if (!picked.length) return undefined
    return picked.map(({ name, tel }) => ({
      displayName: name[0] ?? '',
      phoneNumbers: tel.map(value => ({ value })),
    }))
  },
  save: () => Promise.reject(new Error('A browser adds no contacts')),
})

/** The contacts that have a phone number, or nothing when they can't be read. `isAsked`: the person has just asked for it. */
export const FindContact = (isAsked: boolean): Promise<Contact[] | undefined> =>
  guarded('Contacts.FindContact', undefined, async () =>
    (await addressBook.find(isAsked))?.map(contact => fromJson(Contact, contact)),
  )

/** Adds a contact; answers whether the phone has saved it. */
export const AddToContacts = (FirstName: string, LastName: string, Phone: string, Email: string): Promise<boolean> =>
  guarded('Contacts.AddToContacts', false, async () => {
    await addressBook.save({
      name: { givenName: FirstName, familyName: LastName },
      phoneNumbers: [{ type: 'mobile', value: Phone, pref: true }],
      emails: [{ type: 'work', value: Email, pref: true }],
    })
    return true
  })
