/** What is fixed for this app: how it introduces itself to the club, and who the club is at others'. */

/** The version of the club's interface that the app speaks. */
export const version = '1'

/** The app among the club's channels, beside its web site and its screens in the stadium. */
export const channel = 'Mobile'

/** The first team at the provider of sports data. */
export const ourTeam = 'sr:competitor:7100'

/** The league in which it plays, there too. */
export const ourLeague = 'sr:tournament:52'

/** Where the store's customers get help. */
export const storeHelpLine = '800 191 200'
