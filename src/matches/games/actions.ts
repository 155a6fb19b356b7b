import { GameDetails, MediaList, NewsList } from '../../common/routes'
import { calendar } from '../../phone/calendar'
import { guarded } from '../../runtime/errors'
import { tell } from '../../runtime/messages'
import { go } from '../../runtime/router'
import { t } from '../../runtime/texts'
import type { Game } from './list'

const twoHours = 2 * 3_600_000
const aDay = 24 * 3_600_000

/** "QM Quelmar X União de Vilarém" */
const nameOf = ({ Home, Away }: Game) => `${Home.Name} X ${Away.Name}`

export const GoDetail = ({ GAME_NEW }: Game) => go(GameDetails, { ExternalGameId: GAME_NEW.Id })

export const GoMedia = (game: Game) =>
  go(MediaList, { TagKey: 'GAME', GameId: game.GAME_NEW.Id, GameName: nameOf(game) })

export const GoNews = (game: Game) =>
  go(NewsList, { GameName: nameOf(game), CategoryExtId: 'MATCH', GameId: game.GAME_NEW.Id })

/** Puts a match into the phone's calendar. */
export async function SaveGameToCalendar(game: Game): Promise<void> {
  const { Id, ScheduleTo, IsUnknowSchedule, Vanue, TVTransmition } = game.GAME_NEW
  const event = {
    id: `${Id}@quelmar`,
    title: `${game.Home.Abbreviation} – ${game.Away.Abbreviation}`,
    location: Vanue,
    notes: TVTransmition,
    startDate: ScheduleTo,
    endDate: new Date(ScheduleTo.getTime() + (IsUnknowSchedule ? aDay : twoHours)),
    isAllDay: IsUnknowSchedule,
  }
  const isKept = await guarded('MatchItem_New.SaveGameToCalendar', false, async () => {
    await calendar.createEvent(event)
    return true
  })
  if (isKept) tell(t('MATCH_CENTER-2-1', 'O jogo está pronto para o teu calendário.'), 'success')
  else tell(t('MATCH_CENTER-2-2', 'Não foi possível guardar o jogo no calendário.'), 'error')
}
