import { beforeEach, expect, it, vi } from 'vitest'
import { properties, welcome } from '../../club/common/identity_tokens'
import { type Member, members, sessions } from '../../club/common/members'
import { fetchFromClub, holdNextAnswer } from '../../club/server/new_device'
import { change, find, first, save } from '../core_service/database'
import { openDatabaseInMemory } from '../core_service/memory'
import { select } from '../core_service/query'
import { ADDRESS, COUNTRY, MEMBER, MEMBERBALANCE, REGION, TOKEN } from '../core_service/tables'
import { network } from '../phone/network'
import { phoneRedirect } from '../phone/redirect_address'
import { nullDate } from '../runtime/dates'
import { kindOf } from '../runtime/errors'
import { blank } from '../runtime/record'
import { call } from '../runtime/server_action'
import { ApiV_versionUsersMeGet } from './account/endpoints'
import { PostToken, RefreshToken } from './account/identity_endpoints'
import { LoginMember } from './account/member'
import { CheckLogin, callAsMember, isSignedIn, ReAuth } from './sign_in'
import { DeleteAllData } from './wipe'

const [ines, tomas] = members as [Member, Member]
let club: ReturnType<typeof fetchFromClub>

async function signIn(member: Member): Promise<void> {
  const { Response } = await call(PostToken, {
    grant_type: 'authorization_code',
    client_id: properties.ClientId,
    redirect_uri: phoneRedirect,
    scope: `${properties.ClientId}+offline_access`,
    code: welcome(member, properties.loginPolicy, phoneRedirect).code,
    policy: properties.loginPolicy,
    loginTenant: properties.loginTenant,
  })
  await LoginMember(Response, false, new AbortController().signal)
}

/** The club ends the sign-in. */
const end = () => change(TOKEN, { TokenAccess: '' })
const expire = () => change(TOKEN, { TokenExpireOn: nullDate })
const renewals = () => club.mock.calls.filter(([path]) => path.endsWith('ActionRefreshToken')).length

beforeEach(async () => {
  vi.restoreAllMocks()
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  await openDatabaseInMemory()
  club = fetchFromClub()
  await signIn(ines)
})

it('signing in keeps the token and the account, with country and region by their local numbers', async () => {
  const member = await first(MEMBER)
  expect(member).toMatchObject({ ExternalId: ines.id, FirstName: 'Inês', MemberNumber: '18442' })
  const [address] = await find(select(ADDRESS))
  expect(address).toMatchObject({ Id: member.AddressId, PostalCode: '2900', PostalCodeSub: '118' })
  expect((await find(select(COUNTRY))).find(({ Id }) => Id === address?.CountryId)?.Code).toBe('PT')
  expect((await find(select(REGION))).find(({ Id }) => Id === address?.RegionId)?.Name).toBe('Setúbal')
  expect(isSignedIn.value).toBe(true)
})

it('whoever signs in next finds nothing of the member before, who finds everything again', async () => {
  await save(MEMBERBALANCE, blank(MEMBERBALANCE, { AvailableBalance: 12 }))
  await end()
  await signIn(ines)
  expect(await find(select(MEMBERBALANCE))).toHaveLength(1)
  await end()
  await signIn(tomas)
  expect(await find(select(MEMBERBALANCE))).toHaveLength(0)
  expect((await find(select(MEMBER))).map(({ FirstName }) => FirstName)).toEqual(['Tomás'])
})

it('renews an expired token once for all who ask at the same time', async () => {
  await expire()
  const answers = await Promise.all(['LoadCategory', 'LoadRegion', 'LoadCampaign'].map(ReAuth))
  expect(answers).toEqual([true, true, true])
  expect(renewals()).toBe(1)
  const { Response } = await callAsMember('LoadMember', ApiV_versionUsersMeGet, {})
  expect(Response.ExternalId).toBe(ines.id)
  expect(renewals()).toBe(1)
})

it('a lost answer to a renewal costs nobody the sign-in', async () => {
  await expire()
  const fetch = club.getMockImplementation() as typeof club
  club.mockImplementationOnce(async (...request) => {
    await fetch(...request)
    throw new TypeError('The connection was lost')
  })
  expect(await ReAuth('LoadRegion')).toBe(false)
  expect(await ReAuth('LoadRegion')).toBe(true)
})

it.each([
  ['without a connection', () => vi.spyOn(network, 'type').mockReturnValue('none')],
  ['with the server down', () => club.mockResolvedValue(new Response(null, { status: 503 }))],
  ['by an answer without one', () => club.mockImplementation(async () => Response.json({ Response: {} }))],
])('%s a token is not renewed, and the member stays signed in', async (_, break_) => {
  await expire()
  const before = await first(TOKEN)
  break_()
  expect(await ReAuth('LoadRegion')).toBe(false)
  expect(await first(TOKEN)).toEqual(before)
  const error = await callAsMember('LoadMember', ApiV_versionUsersMeGet, {}).catch(kindOf)
  expect(error).toBe('communication')
})

it('a sign-in that the club has ended is over here too', async () => {
  await change(TOKEN, { TokenExpireOn: nullDate, TokenRefresh: 'withdrawn' })
  expect(await callAsMember('LoadMember', ApiV_versionUsersMeGet, {}).catch(kindOf)).toBe('security')
  expect(await CheckLogin()).toBe(false)
  expect((await first(MEMBER)).FirstName).toBe('Inês')
})

it('a call whose token the server no longer takes goes out once more with a fresh one', async () => {
  sessions.clear()
  const { Response } = await callAsMember('LoadMember', ApiV_versionUsersMeGet, {})
  expect([Response.FirstName, renewals()]).toEqual(['Inês', 1])
})

it('a renewal that a sign-out has overtaken writes nothing', async () => {
  await expire()
  const fetch = club.getMockImplementation() as typeof club
  club.mockImplementationOnce(async (...request) => {
    const answer = await fetch(...request)
    await DeleteAllData()
    return answer
  })
  expect(await ReAuth('LoadRegion')).toBe(false)
  expect(await find(select(TOKEN))).toEqual([])
})

it('what was begun for a member does not go on for the next one', async () => {
  const fetch = club.getMockImplementation() as typeof club
  club.mockImplementationOnce(async (...request) => {
    const answer = await fetch(...request)
    await end()
    await signIn(tomas)
    return answer
  })
  expect(await callAsMember('LoadMember', ApiV_versionUsersMeGet, {}).catch(kindOf)).toBe('other')
})

it('the next member does not wait until a renewal for the one before is answered', async () => {
  await expire()
  const arrive = holdNextAnswer(RefreshToken)
  const renewal = ReAuth('LoadRegion')
  await vi.waitFor(() => expect(renewals()).toBe(1))
  await DeleteAllData()
  await signIn(tomas)
  expect(await ReAuth('LoadRegion')).toBe(true)
  arrive()
  expect(await renewal).toBe(false)
})
