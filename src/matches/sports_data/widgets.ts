/** What the provider of sports data draws into the app's screens, in its two generations of widgets. */

/** Whom and what the widgets are about; the provider's ids without what stands before the number. */
export interface About {
  readonly matchId?: string
  readonly tournamentId?: string
  readonly teamUid?: string
  readonly playerId?: string
}

type Options = Readonly<Record<string, string | boolean | undefined>>

export interface Widget {
  readonly generation: 'v1' | 'v2'
  readonly name: string
  /** The class of the element that it is drawn into. */
  readonly container: string
  readonly options: (about: About) => Options
  /** Its element also says what it is for. */
  readonly isNamed?: boolean
  /** Its element also says which language it speaks. */
  readonly hasLanguage?: boolean
}

const widget = (
  generation: Widget['generation'],
  name: string,
  container: string,
  options: Widget['options'],
  isNamed = false,
): Widget => ({ generation, name, container, options, isNamed })

const ofMatch = ({ matchId }: About): Options => ({ matchId })
const ofMatchInFull = ({ matchId }: About): Options => ({ matchId, height: 'auto' })
const tableOptions = { enableFeedPolling: false, promotionLegend: true, respondToSetMatchFocus: true }

/** The course of a match on a small pitch. */
export const tracker = widget('v1', 'widgets.lmts', 'wc-widget-lmts', ({ matchId }) => ({
  matchId,
  height: false,
  showScoreboard: false,
  showMomentum: false,
  showMomentum2: true,
  momentum2_type: 'line',
  momentum2_showArea: false,
  showPitch: true,
  showSidebar: false,
  showGoalscorers: false,
  sidebarLayout: 'dynamic',
  collapse_enabled: false,
  collapse_startCollapsed: false,
}))
export const commentary = widget('v1', 'widgets.matchcommentary', 'wc-widget-matchcommentary', ofMatchInFull)
export const lineUps = widget('v1', 'widgets.matchlineups', 'wc-widget-matchlineups', ofMatchInFull)
export const topLists: Widget = {
  ...widget('v1', 'widgets.toplists', 'wc-widget-matchtops', ({ matchId }) => ({
    showGoals: true,
    showAssists: true,
    showCards: true,
    useMatchInfo: true,
    matchId,
    height: 'auto',
  })),
  hasLanguage: true,
}
export const leagueTable = widget('v1', 'widgets.livetable', 'wc-widget', ({ tournamentId }) => ({
  tournamentId,
  ...tableOptions,
  matchId: 'idContainer_default',
  height: false,
}))

export const teamInfo = widget('v2', 'team.info', 'wc-widget-teamInfo', ({ teamUid, tournamentId }) => ({
  teamUid,
  uniqueTournamentId: tournamentId,
}))
export const statistics = widget('v2', 'match.statistics', 'wc-widget-matchstatistics', ofMatch, true)
export const headToHead = widget('v2', 'match.headToHead', 'wc-widget-matchheadToHead', ofMatch, true)
export const standings = widget('v2', 'season.standings', 'wc-widget-season-standings', ofMatch, true)
export const scoringProbability = widget(
  'v2',
  'match.scoringProbabilityPerPeriod',
  'wc-widget-scoringProbabilityPerPeriod',
  ofMatch,
)
export const playerInfo = widget('v2', 'player.info', 'wc-widget-player', ({ playerId, teamUid }) => ({
  playerId,
  teamUid,
}))
