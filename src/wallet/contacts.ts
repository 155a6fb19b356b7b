/** The phone's contacts, to whom a seat can be lent, and which of them use the app. */
import { CheckOnline } from '../common/connectivity'
import { callAsMember } from '../common/sign_in'
import { unlessWiped } from '../common/sign_out'
import { select } from '../core_service/query'
import { find } from '../core_service/store'
import { CONTACTREGISTER, CONTACTUSER, type CONTACTUSERRec } from '../core_service/tables'
import { AddToContacts, FindContact } from '../phone/contacts'
import { guarded } from '../runtime/errors'
import { blank } from '../runtime/record'
import { Sync_IsContactRegister } from './endpoints'

/** A Portuguese mobile number: with its prefix of three digits after "+" or "00", or without one. */
const mobile = /^(.{4,5})?(9.{8})$/

/** Splits a phone number as people write it into prefix and number; nothing for one that gets no SMS. */
export function ValidatePhoneNumber(PhoneNumber: string): Pick<CONTACTUSERRec, 'Prefix' | 'Number'> | undefined {
  const parts = mobile.exec(PhoneNumber.replaceAll(' ', ''))
  return parts ? { Prefix: parts[1] ?? '', Number: parts[2] ?? '' } : undefined
}

/**
 * Puts the phone's contacts in the place of those held before. False: they can't be read, and the old ones stay. In
 * a browser that has a contact picker it opens, so there it must follow a tap.
 */
export const CreateListContact = (): Promise<boolean> =>
  unlessWiped(async write => {
    const contacts = await FindContact()
    if (!contacts) return false
    const rows = contacts.flatMap(({ DisplayName, PhoneNumbers }) =>
      PhoneNumbers.flatMap(({ Value }) => {
        const number = ValidatePhoneNumber(Value)
        return number ? [blank(CONTACTUSER, { Name: DisplayName, ...number })] : []
      }),
    )
    await write(async store => {
      await store.removeAll(CONTACTUSER)
      await store.saveAll(CONTACTUSER, rows)
    })
    return true
  })

/** Asks the club which of the contacts use the app, by default all; answers whether it has told. */
export const LocalSync_IsContactRegister = async (ContactList?: readonly CONTACTUSERRec[]): Promise<boolean> =>
  CheckOnline() &&
  guarded('Wallet.LocalSync_IsContactRegister', false, () =>
    unlessWiped(async write => {
      const contacts = ContactList ?? (await find(select(CONTACTUSER)))
      const { IsSucess, Response } = await callAsMember('LocalSync_IsContactRegister', Sync_IsContactRegister, {
        maxNumbers: contacts.length,
        Request: contacts.map(contact => ({ PhoneNumber: contact.Number, Prefixo: contact.Prefix })),
      })
      if (IsSucess) {
        await write(store =>
          store.saveAll(
            CONTACTREGISTER,
            Response.map(Id => ({ Id })),
          ),
        )
      }
      return IsSucess
    }),
  )

/**
 * Adds a contact that the member typed in, to the phone too if it lets us. Answers the contact as it is kept, whose
 * `Number` is the one to share with; nothing if that is no mobile number.
 */
export async function AddContact(Name: string, PhoneNumber: string): Promise<CONTACTUSERRec | undefined> {
  const number = ValidatePhoneNumber(PhoneNumber)
  if (!number) return undefined
  const contact = blank(CONTACTUSER, { Name, ...number })
  await AddToContacts(Name, '', PhoneNumber, '')
  const Id = await unlessWiped(write => write(store => store.save(CONTACTUSER, contact)))
  await LocalSync_IsContactRegister([contact])
  return { ...contact, Id }
}
