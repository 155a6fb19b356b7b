/** The sports that the club plays. */
import { ApiV_versionSportsSportsGet } from '../../src/matches/sports_endpoints'
import { Sport } from '../../src/matches/sports_records'
import { blank } from '../../src/runtime/record'
import { inLanguage, type Titles } from '../common/in_language'
import { answer } from '../server/answers'

const sports: Readonly<Record<string, Titles>> = {
  'sr:sport:1': ['Futebol', 'Football', 'Fútbol'],
  'sr:sport:6': ['Andebol', 'Handball', 'Balonmano'],
  'sr:sport:2': ['Basquetebol', 'Basketball', 'Baloncesto'],
  'sr:sport:23': ['Voleibol', 'Volleyball', 'Voleibol'],
}

answer(ApiV_versionSportsSportsGet, ({ language }) => ({
  Response: Object.entries(sports).map(([id, names]) => blank(Sport, { id, name: inLanguage(names, language) })),
}))
