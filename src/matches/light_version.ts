/**
 * On match day, near the stadium, a member with a seat wants one thing of the app: the code that opens the gate. Then
 * the app opens in its light version, which leads there and nowhere else.
 */
import { CheckOnline } from '../common/connectivity'
import { CalcDistance } from '../common/distance'
import { played } from '../common/match_day'
import { AskLocation } from '../common/position'
import { holdsMember } from '../common/sign_in'
import { change, find, first } from '../core_service/database'
import { rememberedRows } from '../core_service/live'
import { type LASTESTRec, SETTING } from '../core_service/tables'
import { position } from '../phone/position'
import { dayText } from '../runtime/dates'
import { guarded } from '../runtime/errors'
import { inTime } from '../runtime/in_time'
import { keep } from '../runtime/keep'
import { call } from '../runtime/server_action'
import { isOver } from './match_state'
import { comingMatches, latestMatches, seatFor } from './queries'

/** Answers what the device knows, for a full stadium has a slow network. What the club answers serves the next time. */
async function LightAppSettings() {
  const { StadiumLatitude, StadiumLongitude, LightVersionDistance } = await first(SETTING)
  if (CheckOnline()) {
    guarded('Settings.LightAppSettings', undefined, async () => {
      const { GetLightAppSettings } = await import('./endpoints')
      const { DistanceLigthApp, ...stadium } = await call(GetLightAppSettings, {})
      if (stadium.StadiumLatitude) await change(SETTING, { ...stadium, LightVersionDistance: DistanceLigthApp })
    })
  }
  return { DistanceLigthApp: LightVersionDistance, StadiumLatitude, StadiumLongitude }
}

/** Nothing when the phone doesn't know, or may not tell. */
async function isAtStadium(): Promise<boolean | undefined> {
  const here = await AskLocation()
  const { DistanceLigthApp, StadiumLatitude, StadiumLongitude } = await LightAppSettings()
  const stadium = { Latitude: Number(StadiumLatitude), Longitude: Number(StadiumLongitude) }
  return here && CalcDistance(here, stadium) <= DistanceLigthApp
}

const nextOf = (matches: readonly LASTESTRec[]): LASTESTRec | undefined => {
  const today = dayText(new Date())
  return matches.find(({ ScheduleTo }) => dayText(ScheduleTo) >= today)
}

/**
 * What the home screen showed last answers at once, so that on all other days the start waits for nothing. After weeks
 * without a network the passes and tickets know today's match.
 */
async function nextMatch(): Promise<LASTESTRec | undefined> {
  const known =
    nextOf(rememberedRows(latestMatches)) ??
    nextOf(await find(latestMatches)) ??
    (await find(comingMatches(new Date())))[0]
  if (known) return known
  const { LocalSync_Lastest } = await import('./sync')
  return (await LocalSync_Lastest()) ? nextOf(await find(latestMatches)) : undefined
}

/** How long before the kick-off people come to the stadium. Nobody is asked where they are any sooner. */
const earliest = 4 * 60 * 60 * 1000

/** Names the match that the member was found at. */
const foundMark = 'stadium'

async function isWanted(isForMatch: boolean): Promise<boolean> {
  if (!holdsMember.value) return false
  const match = await nextMatch()
  if (!match || isOver(match.StateId)) return false
  const sinceKickOff = Date.now() - match.ScheduleTo.getTime()
  if (sinceKickOff < -earliest || sinceKickOff > played) return false
  if (isForMatch && sinceKickOff > 0) return false
  const [seat] = await find(seatFor(match.TicketingId))
  if (!seat?.HasSeat) return false
  const found = guarded('Game.isAtStadium', undefined, isAtStadium)
  if (await position.isAllowed()) return (await found) === true
  // The browser asks the person now, who may take long. Their answer counts from the next start.
  found.then(isThere => {
    if (isThere !== undefined) keep(foundMark, isThere ? match.TicketingId : '')
  })
  return localStorage.getItem(foundMark) === match.TicketingId
}

/** Nobody has to wait longer for the first screen, wherever they are. */
const longestWait = 3000

/** Who opens the news of a goal is in the stand already, and wants to see the match. */
export const OpenAppLigthVersion = (isForMatch = false): Promise<boolean> =>
  inTime(
    guarded('Game.OpenAppLigthVersion', false, () => isWanted(isForMatch)),
    false,
    longestWait,
  )
