/** Nothing calls for it yet: who adds a contact picks among all of them, with `FindContact`. */
import { guarded } from '../../runtime/errors'
import { fromJson } from '../../runtime/record'
import { addressBook, Contact } from '../contacts'

/** Lets the person pick one contact; nothing if the phone has no picker, or none was picked. */
export const PickContact = (): Promise<Contact | undefined> =>
  guarded('Contacts.PickContact', undefined, async () => {
    const [picked] = (await addressBook.find(true)) ?? []
    return picked ? fromJson(Contact, picked) : undefined
  })
