import type { Table } from '../entity'
import {
  BROWSER,
  entities,
  GAME_NEW,
  KEYMESSAGE,
  KEYMESSAGEBINARY,
  LANGUAGE,
  LASTEST,
  MEDIA,
  MEDIAGALLERY,
  NEWSBINARY,
  NEWSMESSAGE,
  PRESSRELEASE_NEW,
  SPORT_NEW,
  TAG_NEW,
  TEAM_NEW,
  TEAMBINARY,
  TIMELINE,
  TOURNAMENT_NEW,
} from '.'

const matches: Table[] = [GAME_NEW, TEAM_NEW, TOURNAMENT_NEW, SPORT_NEW, LASTEST, TEAMBINARY]
const news: Table[] = [PRESSRELEASE_NEW, NEWSMESSAGE, TIMELINE, NEWSBINARY]
const media: Table[] = [KEYMESSAGE, KEYMESSAGEBINARY, MEDIA, MEDIAGALLERY, TAG_NEW]

/** The same for everybody, but written in the app's language. */
export const writtenTables = [...news, ...media]

const kept = [...matches, ...writtenTables, LANGUAGE, BROWSER]

/** Emptied when the member leaves the phone: every table that is not kept. */
export const wipedTables = entities.filter(table => !kept.includes(table))
