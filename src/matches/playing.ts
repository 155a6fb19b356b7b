/** What the app needs only while a match is played: it is loaded then. */
export { openHub } from './hub'
export { followMatch } from './live_client'
export { UpdateGameLive } from './update_game'
