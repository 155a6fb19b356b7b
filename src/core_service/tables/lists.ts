/** Lists that never change. Code names an entry; rows and records hold its value. */

/** The states of a match. */
export const STATE = { notStarted: 1, live: 2, ended: 5, closed: 6 } as const

/** What a post of the social hub shows. */
export const MEDIACCONTENTTYPE = { none: 0, static_Image: 1, video: 2 } as const

/** The steps of a rating. */
export const STARPOINT = { one: 'one', two: 'two', three: 'three', four: 'four', five: 'five' } as const
