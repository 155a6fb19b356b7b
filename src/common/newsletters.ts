/** The club's newsletters, and which of them the member receives. */
import { select } from '../core_service/query'
import { NEWSLETTER, type NEWSLETTERRec } from '../core_service/tables'
import { guarded } from '../runtime/errors'
import { blank } from '../runtime/record'
import { ApiV_versionUsersMeNewslettersPost, GetNewsletters } from './account/endpoints'
import { callInLanguage } from './language'
import { callAsMember } from './sign_in'
import { sync } from './sync'
import { unlessWiped } from './wipe'

/** Brings the newsletters as the club offers them now, and answers how many there are. The member's choices stay. */
export const LoadNewsletter = (): Promise<number> =>
  guarded('News.LoadNewsletter', 0, () =>
    unlessWiped(async write => {
      const { Response } = await callInLanguage(GetNewsletters, {})
      if (Response.length === 0) return 0
      await write(async database => {
        const held = await database.find(select(NEWSLETTER))
        const chosen = new Map(held.map(newsletter => [newsletter.Key, newsletter]))
        await database.replaceAll(
          NEWSLETTER,
          Response.map(({ key, value }) =>
            blank(NEWSLETTER, { ...chosen.get(key), Key: key, Value: value, IsActive: true }),
          ),
        )
      })
      return Response.length
    }),
  )

interface Choices {
  /** All newsletters with the member's new choices, as a screen shows them. */
  readonly LocalNewsletters: readonly NEWSLETTERRec[]
  /** The member's id at the club. */
  readonly Userid: string
  readonly AcceptsMarketing: boolean
}

/**
 * Sends the member's choices, and answers whether the club has taken them. Only then does the device keep
 * them: what the club did not hear of never looks saved.
 */
export const PostNewsletter = ({ LocalNewsletters, Userid, AcceptsMarketing }: Choices): Promise<boolean> =>
  sync('News.PostNewsletter', async write => {
    const subscribed = LocalNewsletters.filter(({ IsSubscribed }) => IsSubscribed)
    await callAsMember('PostNewsletter', ApiV_versionUsersMeNewslettersPost, {
      newsletters: subscribed.map(({ Key }) => ({ userId: Userid, newsletterId: Key, dateCreated: new Date() })),
      acceptsMarketing: AcceptsMarketing,
    })
    await write(database => database.saveAll(NEWSLETTER, LocalNewsletters))
    return true
  })
