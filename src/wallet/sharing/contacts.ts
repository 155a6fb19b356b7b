/** The phone's contacts, to whom a seat can be lent, and which of them use the app. */
import { callAsMember } from '../../common/sign_in'
import { sync } from '../../common/sync'
import { unlessWiped } from '../../common/wipe'
import { find } from '../../core_service/database'
import { select } from '../../core_service/query'
import { CONTACTREGISTER, CONTACTUSER, type CONTACTUSERRec } from '../../core_service/tables'
import { AddToContacts, FindContact } from '../../phone/contacts'
import { blank } from '../../runtime/record'
import { Sync_IsContactRegister } from '../endpoints'

/** A Portuguese mobile number. With a prefix of another country the same digits would be somebody else's. */
const mobile = /^(\+351|00351)?(9\d{8})$/

/** Splits a phone number as people write it into prefix and number; nothing for one that gets no SMS. */
export function ValidatePhoneNumber(PhoneNumber: string): Pick<CONTACTUSERRec, 'Prefix' | 'Number'> | undefined {
  const parts = mobile.exec(PhoneNumber.replace(/[^\d+]/g, ''))
  return parts ? { Prefix: parts[1] ?? '', Number: parts[2] ?? '' } : undefined
}

const entryOf = ({ Name, Number: number }: CONTACTUSERRec) => `${number} ${Name}`

/**
 * Takes over the phone's contacts; false when they can't be read. They replace those held before, except where the
 * member has asked for them: a browser that has a contact picker opens it then, and hands out only what was picked.
 */
export const CreateListContact = (isAsked = false): Promise<boolean> =>
  unlessWiped(async write => {
    const contacts = await FindContact(isAsked)
    if (!contacts) return false
    const rows = contacts.flatMap(({ DisplayName, PhoneNumbers }) =>
      PhoneNumbers.flatMap(({ Value }) => {
        const number = ValidatePhoneNumber(Value)
        return number ? [blank(CONTACTUSER, { Name: DisplayName, ...number })] : []
      }),
    )
    await write(async database => {
      if (!isAsked) await database.removeAll(CONTACTUSER)
      const held = new Set((await database.find(select(CONTACTUSER))).map(entryOf))
      await database.saveAll(
        CONTACTUSER,
        rows.filter(row => !held.has(entryOf(row))),
      )
    })
    return true
  })

/** Asks the club which of the contacts use the app, by default all; answers whether it has told. */
export const LocalSync_IsContactRegister = (ContactList?: readonly CONTACTUSERRec[]): Promise<boolean> =>
  sync('Wallet.LocalSync_IsContactRegister', async write => {
    const contacts = ContactList ?? (await find(select(CONTACTUSER)))
    const { IsSucess, Response } = await callAsMember('LocalSync_IsContactRegister', Sync_IsContactRegister, {
      maxNumbers: contacts.length,
      Request: contacts.map(contact => ({ PhoneNumber: contact.Number, Prefixo: contact.Prefix })),
    })
    const registered = Response.map(Id => ({ Id }))
    if (IsSucess) await write(database => database.saveAll(CONTACTREGISTER, registered))
    return IsSucess
  })

/** Adds a contact that the member typed in, to the phone's address book too if it lets us. */
export async function AddContact(typed: Pick<CONTACTUSERRec, 'Name' | 'Prefix' | 'Number'>): Promise<void> {
  const contact = blank(CONTACTUSER, typed)
  await AddToContacts(contact.Name, '', contact.Prefix + contact.Number, '')
  await unlessWiped(write => write(database => database.save(CONTACTUSER, contact)))
  await LocalSync_IsContactRegister([contact])
}
