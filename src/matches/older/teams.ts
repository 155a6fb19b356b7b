/** The teams of the older tables, which hold each team once, under a number of its own. Nothing calls for them yet. */
import { DeleteLocalFile, SaveLocalFile } from '../../common/older/files'
import { type Database, first, transaction } from '../../core_service/database'
import { sql } from '../../core_service/query'
import { SPORT, TEAM, type TEAMRec } from '../../core_service/tables'
import type { Competitor } from './sports_records'

const teamOf = (database: Pick<Database, 'first'>, { id }: Competitor) =>
  database.first(TEAM, sql`where ${TEAM.ExternalId} = ${id} order by ${TEAM.Name}`)

/** Keeps a new logo on the device; the old one goes when the new one has come. */
async function logoOf(competitor: Competitor): Promise<Partial<TEAMRec>> {
  const { Image, OfflineURI: before } = await teamOf({ first }, competitor)
  if (competitor.image === Image) return {}
  const { OfflineURI } = await SaveLocalFile({
    Path: 'Teamlogo',
    // Two teams may share an abbreviation.
    Name: `${competitor.id} ${competitor.abbreviation}`,
    File: competitor.image,
  })
  if (OfflineURI === '') return {}
  if (before !== OfflineURI) await DeleteLocalFile(before)
  return { OfflineURI, Image: competitor.image, Abbreviation: competitor.abbreviation }
}

async function sportOf(database: Database, { sportId, sportName }: Competitor): Promise<number> {
  const { Id } = await database.first(SPORT, sql`where ${SPORT.ExternalId} = ${sportId} order by ${SPORT.Name}`)
  return Id || database.save(SPORT, { Id: 0, ExternalId: sportId, Name: sportName, IsFavorite: false })
}

/** Keeps both sides of a match with their sport, and answers their numbers and goals. */
export async function LoadTeamByMatch(competitors: readonly Competitor[], IgnoreUpdateFile = false) {
  const logos = new Map<string, Partial<TEAMRec>>()
  if (!IgnoreUpdateFile) for (const competitor of competitors) logos.set(competitor.id, await logoOf(competitor))
  return transaction(async database => {
    const match = { HomeTeamId: 0, AwayTeamId: 0, HomeScore: 0, AwayScore: 0 }
    for (const competitor of competitors) {
      const { id, name, score, aggregateScore, color, qualifier } = competitor
      const held = await teamOf(database, competitor)
      const TeamId = await database.save(TEAM, {
        ...held,
        ExternalId: id,
        Name: name,
        Abbreviation: held.Abbreviation || competitor.abbreviation,
        Score: score,
        AggregatedScore: aggregateScore,
        Color: color,
        SportId: await sportOf(database, competitor),
        IsCompleteLoad: true,
        ...logos.get(id),
      })
      const isHome = qualifier.toLowerCase() === 'home'
      Object.assign(match, isHome ? { HomeTeamId: TeamId, HomeScore: score } : { AwayTeamId: TeamId, AwayScore: score })
    }
    return match
  })
}

/** Brings the teams up to date without their logos. */
export const UpdateTeam = (competitors: readonly Competitor[]) => LoadTeamByMatch(competitors, true)
