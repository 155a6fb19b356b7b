/** The phone's contacts, to whom a seat can be lent, and which of them use the app. */
import { callAsMember } from '../../common/sign_in'
import { sync } from '../../common/sync'
import { unlessWiped } from '../../common/wipe'
import { find } from '../../core_service/database'
import { select } from '../../core_service/query'
import { CONTACTREGISTER, CONTACTUSER, type CONTACTUSERRec } from '../../core_service/tables'
import { AddToContacts, type Contact, FindContact, PickContact } from '../../phone/contacts'
import { blank } from '../../runtime/record'
import { Sync_IsContactRegister } from '../endpoints'

/** A Portuguese mobile number. With a prefix of another country the same digits would be somebody else's. */
const mobile = /^(\+351|00351|351)?(9\d{8})$/

/** Splits a phone number as people write it into prefix and number; nothing for one that gets no SMS. */
export function ValidatePhoneNumber(PhoneNumber: string): Pick<CONTACTUSERRec, 'Prefix' | 'Number'> | undefined {
  const parts = mobile.exec(PhoneNumber.replace(/[^\d+]/g, ''))
  return parts ? { Prefix: parts[1] ?? '', Number: parts[2] ?? '' } : undefined
}

const entryOf = ({ Name, Number: number }: CONTACTUSERRec) => `${number} ${Name}`

/**
 * Takes over the phone's contacts in place of those held before. Where a page may not read them all, the member picks some
 * if they have asked for it, which come to those held; `LeftOut` names those without a number that a seat can be lent to.
 */
export const CreateListContact = (isAsked = false): Promise<{ isSucess: boolean; LeftOut: readonly string[] }> =>
  unlessWiped(async write => {
    const all = await FindContact('', true)
    const { Success: isSucess, Contacts } = all.Success || !isAsked ? all : await PickContact(true)
    if (!isSucess) return { isSucess, LeftOut: [] }
    const rowsOf = ({ DisplayName, PhoneNumbers }: Contact) =>
      PhoneNumbers.flatMap(({ Value }) => {
        const number = ValidatePhoneNumber(Value)
        return number ? [blank(CONTACTUSER, { Name: DisplayName, ...number })] : []
      })
    await write(async database => {
      if (all.Success) await database.removeAll(CONTACTUSER)
      const held = new Set((await database.find(select(CONTACTUSER))).map(entryOf))
      await database.saveAll(
        CONTACTUSER,
        Contacts.flatMap(rowsOf).filter(row => !held.has(entryOf(row))),
      )
    })
    const leftOut = all.Success ? [] : Contacts.filter(contact => !rowsOf(contact).length)
    return {
      isSucess,
      LeftOut: leftOut.map(({ DisplayName, PhoneNumbers: [first] }) => DisplayName || (first?.Value ?? '')),
    }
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
