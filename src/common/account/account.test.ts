import { beforeEach, expect, it } from 'vitest'
import { members } from '../../../club/common/members'
import { type Club, newDevice, signInAs } from '../../../club/server/new_device'
import { find, first, save } from '../../core_service/database'
import { select, sql } from '../../core_service/query'
import { ADDRESS, BINARY, CONTACT, COUNTRY, MEMBER, REGION } from '../../core_service/tables'
import { blank } from '../../runtime/record'
import { callAsMember } from '../sign_in'
import { GetDefaultCountry, LoadCountry } from './countries'
import { ApiV_versionUsersUserPhotoPost } from './endpoints'
import { LoadMember, LoadMemberPhoto, PutMember } from './member'
import { ChangePassword, CheckMember, EnrollMember } from './membership'

let club: Club
beforeEach(async () => {
  club = await newDevice('18442')
})

async function profile() {
  const Member = await first(MEMBER)
  const Address = await first(ADDRESS, sql`where ${ADDRESS.Id} = ${Member.AddressId}`)
  const Contact = await first(CONTACT, sql`where ${CONTACT.Id} = ${Member.ContactId}`)
  const Region = await first(REGION, sql`where ${REGION.Id} = ${Address.RegionId}`)
  return { Member, Address, Contact, Region }
}

it('a profile that was sent comes back as the same rows', async () => {
  await LoadMember()
  const { Member, Address, Contact } = await profile()
  const spain = await first(COUNTRY, sql`where ${COUNTRY.Code} = ${'ES'}`)
  const Region = blank(REGION, { Name: 'Cáceres' })
  const edited = {
    Member: { ...Member, BirthDate: new Date(1990, 0, 31), FamilySize: 4, Gender: 'M' },
    Address: { ...Address, Address: 'Calle Ancha, 3', PostalCode: '10003', PostalCodeSub: '', CountryId: spain.Id },
    Contact: { ...Contact, Prefix: '34', Phone: '612345678', FullPhone: '34612345678', Email: 'ines@casa.example' },
    Region,
  }
  expect(await PutMember(edited)).toMatchObject({ state: 'done' })
  await LoadMember()
  const back = await profile()
  expect(back.Region).toMatchObject({ Name: 'Cáceres' })
  expect(back).toEqual({ ...edited, Address: { ...edited.Address, RegionId: back.Region.Id }, Region: back.Region })
})

it('the club takes no profile that can’t be right, nobody else’s phone number, and no other name for a member', async () => {
  await LoadMember()
  const known = await profile()
  const put = async (changes: Partial<typeof known>) => (await PutMember({ ...known, ...changes })).why
  expect(await put({ Contact: { ...known.Contact, Email: 'ines' } })).toContain('O clube não aceitou.')
  // Another member's number, to which seats are lent.
  expect(await put({ Contact: { ...known.Contact, Prefix: '351', Phone: '930000027' } })).toContain(
    'já é de outra conta',
  )
  expect(await put({ Member: { ...known.Member, FirstName: 'Rui' } })).toBe('')
  await LoadMember()
  expect((await profile()).Member.FirstName).toBe('Inês')
})

it('changes the password only for who knows the old one, and not for who guesses', async () => {
  const change = async (old: string, fresh: string) => (await ChangePassword({ old, new: fresh })).why
  expect(await change('Farol-1912', 'curta')).toContain('não cumpre a regra')
  expect(await change('Farol-1912', 'Maresia-7')).toBe('')
  for (let guess = 0; guess < 5; guess++) expect(await change('Farol-1912', 'Maresia-8')).toContain('não está certa')
  expect(await change('Maresia-7', 'Maresia-8')).toContain('Demasiadas')
})

it('a request for a new password that is lost on its way is no wrong try', async () => {
  await signInAs('20917')
  const change = async () => (await ChangePassword({ old: 'Farol-1912', new: 'Maresia-7' })).why
  for (let lost = 0; lost < 6; lost++) {
    club.mockRejectedValueOnce(new TypeError('No signal'))
    expect(await change()).toContain('Não chegou ao clube')
  }
  expect(await change()).toBe('')
})

it('links a free membership to an account that has none, with the right document', async () => {
  await signInAs('')
  expect(await CheckMember('31007', '11223344')).toBe(true)
  expect(await CheckMember('31007', '13579246')).toBe(false)
  const enroll = async (memberId: string, documentId: string) => (await EnrollMember({ memberId, documentId })).why
  expect(await enroll('18442', '13579246')).toContain('já está ligado a outra conta')
  expect(await enroll('31007', '11223344')).toBe('')
  expect(members.find(({ memberNumber }) => memberNumber === '31007')?.firstName).toBe('Rita')
})

it('keeps the member’s picture until another one has come', async () => {
  await LoadMember()
  expect(await LoadMemberPhoto()).toBe(0)
  const Photo = await save(BINARY, blank(BINARY, { Binary: Uint8Array.of(1) }))
  await save(MEMBER, { ...(await first(MEMBER)), Photo })
  expect(await LoadMemberPhoto()).toBe(Photo)
  const png = Uint8Array.of(0x89, 0x50, 0x4e, 0x47, 7)
  const Request = { Binary: Buffer.from(png).toString('base64'), ContentType: 'image/png' }
  const { Response } = await callAsMember('SaveProfilePicture', ApiV_versionUsersUserPhotoPost, { Request })
  expect(Response.StatusCode).toBe(0)
  expect(await LoadMemberPhoto()).toBe(Photo)
  expect((await find(select(BINARY))).map(({ Binary }) => Binary)).toEqual([png])
})

it('completes the countries and leaves those alone that are there', async () => {
  await save(COUNTRY, blank(COUNTRY, { Name: 'Portugal', Code: 'pt', Prefix: '00351' }))
  expect(await LoadCountry()).toBeGreaterThan(200)
  expect(await GetDefaultCountry()).toMatchObject({ Id: 1, Prefix: '00351' })
  expect(await first(COUNTRY, sql`where ${COUNTRY.Code} = ${'CV'}`)).toMatchObject({
    Name: 'Cabo Verde',
    Prefix: '238',
  })
})
