/** Seats of season passes that somebody has bought: the pass says so, and the owner's card has the money. */
import { homeMatches, league, type Match } from '../matches/season'

/** In euros, and in percent of it. */
export const seatPrice = 22
export const ownersShare = 80

export const soldSeats = homeMatches(league)
  .filter(({ score }) => !score)
  .slice(0, 1)
  .map(match => ({ passId: 70063, owner: '24605', match }))

export const isSold = (passId: number, match: Match): boolean =>
  soldSeats.some(sold => sold.passId === passId && sold.match === match)
