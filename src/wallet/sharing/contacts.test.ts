import { beforeEach, expect, it, vi } from 'vitest'
import { newDevice } from '../../../club/server/new_device'
import { find, save } from '../../core_service/database'
import { select } from '../../core_service/query'
import { CONTACTFREQUENT, CONTACTUSER } from '../../core_service/tables'
import { frequentContacts, phoneContacts, searchContacts, searchFrequent } from '../queries'
import { AddContact, CreateListContact, LocalSync_IsContactRegister, ValidatePhoneNumber } from './contacts'

const addressBook = vi.hoisted(() => {
  const plugin = { find: vi.fn(), pick: vi.fn(), save: vi.fn() }
  globalThis.quelmarPhone = { contacts: plugin }
  return plugin
})

const contact = (displayName: string, ...numbers: string[]) => ({
  id: '1',
  displayName,
  phoneNumbers: numbers.map(value => ({ type: 'mobile', value, pref: false })),
})

beforeEach(async () => {
  await newDevice('18442')
  addressBook.find.mockResolvedValue([
    contact('Tomás Quintela', '+351 930 000 027', '212 000 000'),
    contact('Álvaro 100%', '912 345 678'),
    contact('Zé_Manel', '00351 934 567 890'),
    contact('Bento', '212 000 001'),
  ])
})

it.each([
  ['912 345 678', { Prefix: '', Number: '912345678' }],
  ['+351 912345678', { Prefix: '+351', Number: '912345678' }],
  ['351912345678', { Prefix: '351', Number: '912345678' }],
  ['00351912345678', { Prefix: '00351', Number: '912345678' }],
  ['912-345-678', { Prefix: '', Number: '912345678' }],
  ['+244 923 456 789', undefined],
  ['+351 212 345 678', undefined],
  ['812345678', undefined],
  ['91234567', undefined],
  ['', undefined],
])('%j is a mobile number: %j', (typed, number) => {
  expect(ValidatePhoneNumber(typed)).toEqual(number)
})

it("takes over the phone's contacts in place of the old ones, and keeps those when it may not read", async () => {
  await CreateListContact()
  expect(await CreateListContact()).toEqual({ isSucess: true, LeftOut: [] })
  const kept = await find(select(CONTACTUSER))
  expect(kept.map(row => [row.Name, row.Number])).toEqual([
    ['Tomás Quintela', '930000027'],
    ['Álvaro 100%', '912345678'],
    ['Zé_Manel', '934567890'],
  ])
  addressBook.find.mockRejectedValue(new Error('Not allowed'))
  expect((await CreateListContact()).isSucess).toBe(false)
  expect(await find(select(CONTACTUSER))).toEqual(kept)
})

it('marks who uses the app', async () => {
  await CreateListContact()
  expect(await LocalSync_IsContactRegister()).toBe(true)
  await save(CONTACTFREQUENT, { Id: '930000027', TimeShare: new Date(2026, 11, 1) })
  await save(CONTACTFREQUENT, { Id: '912345678', TimeShare: new Date(2026, 11, 2) })
  const rows = searchContacts(await find(phoneContacts), '')
  expect(rows.map(({ Name, IsRegister }) => [Name, IsRegister])).toEqual([
    ['Álvaro 100%', false],
    ['Tomás Quintela', true],
    ['Zé_Manel', false],
  ])
  expect(await find(frequentContacts)).toMatchObject([
    { Name: 'Álvaro 100%', IsRegister: false },
    { Name: 'Tomás Quintela', IsRegister: true, TimeShare: new Date(2026, 11, 1) },
  ])
})

it.each([
  ['alvaro', ['Álvaro 100%'], ['Álvaro 100%']],
  ['TOMÁS', ['Tomás Quintela'], []],
  ['100 %', ['Álvaro 100%'], ['Álvaro 100%']],
  ['ze manel', ['Zé_Manel'], []],
  ['00351 912-3', ['Álvaro 100%'], []],
])('finds %j', async (Search, all, frequent) => {
  await CreateListContact()
  await save(CONTACTFREQUENT, { Id: '912345678', TimeShare: new Date() })
  expect(searchContacts(await find(phoneContacts), Search).map(({ Name }) => Name)).toEqual(all)
  expect(searchFrequent(await find(frequentContacts), Search).map(({ Name }) => Name)).toEqual(frequent)
})

it('adds a contact that was typed in, even if the phone does not save it', async () => {
  addressBook.save.mockRejectedValue(new Error('Not allowed'))
  await AddContact({ Name: 'Tomás', Prefix: '', Number: '930000027' })
  expect(await find(phoneContacts)).toEqual([{ Name: 'Tomás', Number: '930000027', IsRegister: true }])
})

it('contacts that the member picks come to those already there, each once; who has no usable number is named', async () => {
  await AddContact({ Name: 'Rita', Prefix: '', Number: '930000036' })
  addressBook.find.mockResolvedValue(undefined)
  addressBook.pick.mockResolvedValue([
    contact('Ana', '911 111 111'),
    contact('Iker', '+34 612 345 678'),
    contact('', '1820'),
  ])
  await CreateListContact(true)
  expect(await CreateListContact(true)).toEqual({ isSucess: true, LeftOut: ['Iker', '1820'] })
  expect(await find(select(CONTACTUSER))).toHaveLength(2)
})
