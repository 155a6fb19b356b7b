/**
 * Finds out which match each seat of the member's season passes is for. The older tables may know it; what they don't is a
 * match of the women's team. Nothing calls for this yet.
 */
import { callAsMember } from '../../common/sign_in'
import { sync } from '../../common/sync'
import { first, save, transaction } from '../../core_service/database'
import { select, sql } from '../../core_service/query'
import { GAME, VANTIXEVENT } from '../../core_service/tables'
import { dateTimeText } from '../../runtime/dates'
import { blank } from '../../runtime/record'
import { call } from '../../runtime/server_action'
import { ApiV_versionUsersMeVantixGet, type EventItem } from '../../wallet/older/endpoints'
import { ReturnFemaleId } from './endpoints'
import { GetGameByAPI } from './lookups'

export const ReturnFemaleInfo = () => call(ReturnFemaleId, {})

/** The number of the match in `GAME`, which is added if need be; 0 while the club has no women's matches. */
export async function CreateFemaleEvent({ Sheduled }: EventItem): Promise<number> {
  const { GameExtId } = await ReturnFemaleInfo()
  if (GameExtId === '') return 0
  const { Id } = await first(GAME, sql`where ${GAME.ExternalId} = ${GameExtId} and ${GAME.ScheduleTo} = ${Sheduled}`)
  return Id || save(GAME, blank(GAME, { ExternalId: GameExtId, ScheduleTo: Sheduled }))
}

/** Notes by which event the match is sold: from then on it is found by that. */
export const ConfirmFemaleGame = (TicketingId: string, GameId: number): Promise<void> =>
  transaction(async database => {
    const game = await database.first(GAME, sql`where ${GAME.Id} = ${GameId}`)
    if (game.Id !== 0) await database.save(GAME, { ...game, TicketingId })
  })

async function gameOf(event: EventItem): Promise<number> {
  const { Id, Sheduled, Teams, Competition } = event
  const team = (isHome: boolean) =>
    Teams.findLast(({ Qualifier }) => (Qualifier.toLowerCase() === 'home') === isHome)?.ExternalId ?? ''
  const known = await GetGameByAPI({
    Schedule: dateTimeText(Sheduled),
    HomeTeam: team(true),
    AwayTeam: team(false),
    TournamentExtId: Competition.Id,
    TournamentDesignation: Competition.Designation,
    TicketingId: String(Id),
  })
  if (known !== 0) return known
  const GameId = await CreateFemaleEvent(event)
  await ConfirmFemaleGame(String(Id), GameId)
  return GameId
}

/** Writes its match to each seat that the device holds; answers for how many events of the passes there is one. */
export async function Async_VantixWallet(): Promise<number> {
  let Length = 0
  await sync('Vantix.Async_VantixWallet', async write => {
    const { Response } = await callAsMember('Async_VantixWallet', ApiV_versionUsersMeVantixGet, {})
    const matches = new Map<string, string>()
    for (const { TicketId, Events } of Response) {
      for (const event of Events) {
        const GameId = await gameOf(event)
        const { ExternalId } = await first(GAME, sql`where ${GAME.Id} = ${GameId}`)
        if (GameId !== 0) matches.set(`${TicketId} ${event.Id}`, ExternalId)
      }
    }
    await write(async database => {
      const seats = await database.find(select(VANTIXEVENT))
      const found = seats.flatMap(seat => {
        const GameExternalId = matches.get(`${seat.VantixExternalId} ${seat.ExternalId}`)
        return GameExternalId === undefined ? [] : [{ ...seat, GameExternalId }]
      })
      await database.saveAll(VANTIXEVENT, found)
    })
    Length = matches.size
    return true
  })
  return Length
}
