/** The club's newsletters, and which of them the member receives. */

import { ApiV_versionUsersMeGet, ApiV_versionUsersMeNewslettersPost, GetNewsletters } from '../common/account/endpoints'
import { clubChange } from '../common/club_change'
import type { Ending } from '../common/ending'
import { callInLanguage } from '../common/language'
import { callAsMember } from '../common/sign_in'
import { unlessWiped } from '../common/wipe'
import type { transaction } from '../core_service/database'
import { select } from '../core_service/query'
import { NEWSLETTER } from '../core_service/tables'
import { guarded } from '../runtime/errors'
import { t } from '../runtime/texts'
import { ownChanges } from './own_changes'

const choices = ownChanges()

/** Brings the newsletters as the club offers them now, with those that the member receives; answers how many there are. */
export const LoadNewsletter = (): Promise<number> =>
  guarded('News.LoadNewsletter', 0, () =>
    unlessWiped(async write => {
      const isNewest = choices.watch()
      const [{ Response: offered }, { Response: account }] = await Promise.all([
        callInLanguage(GetNewsletters, {}),
        callAsMember('LoadNewsletter', ApiV_versionUsersMeGet, {}),
      ])
      if (offered.length === 0) return 0
      const received = account.Newsletters.map(({ newsletterId }) => newsletterId)
      await write(async database => {
        if (!isNewest()) return
        const held = new Map((await database.find(select(NEWSLETTER))).map(({ Key, Id }) => [Key, Id]))
        await database.replaceAll(
          NEWSLETTER,
          offered.map(({ key: Key, value: Value }) => ({
            ...{ Id: held.get(Key) ?? 0, Key, Value },
            IsSubscribed: received.includes(Key),
            IsActive: true,
          })),
        )
      })
      return offered.length
    }),
  )

interface Choice {
  readonly Keys: readonly string[]
  /** Of a single one. */
  readonly Name?: string
  readonly IsSubscribed: boolean
}

const fetchAccount = async () => (await callAsMember('PostNewsletter', ApiV_versionUsersMeGet, {})).Response

type Received = readonly { readonly newsletterId: string }[]

/** Notes on the device what the member receives: what the club did not hear of never looks saved. */
const keep = (write: typeof transaction, received: Received) =>
  write(async database => {
    const rows = await database.find(select(NEWSLETTER))
    const keys = received.map(({ newsletterId }) => newsletterId)
    await database.saveAll(
      NEWSLETTER,
      rows.map(row => ({ ...row, IsSubscribed: keys.includes(row.Key) })),
    )
  })

const choose = clubChange<Choice>('News.PostNewsletter', {
  send: ({ Keys, IsSubscribed }) =>
    unlessWiped(async write => {
      // Another phone may have chosen meanwhile, so only what was tapped differs from the club's set.
      const { ExternalId: userId, Newsletters } = await fetchAccount()
      const others = Newsletters.filter(({ newsletterId }) => !Keys.includes(newsletterId))
      const added = Keys.map(newsletterId => ({ userId, newsletterId, dateCreated: new Date() }))
      const newsletters = IsSubscribed ? [...others, ...added] : others
      const acceptsMarketing = newsletters.length > 0
      await callAsMember('PostNewsletter', ApiV_versionUsersMeNewslettersPost, { newsletters, acceptsMarketing })
      await keep(write, newsletters)
      return ''
    }),
  isDone: ({ Keys, IsSubscribed }) =>
    unlessWiped(async write => {
      const { Newsletters } = await fetchAccount()
      await keep(write, Newsletters)
      return Keys.every(key => Newsletters.some(({ newsletterId }) => newsletterId === key) === IsSubscribed)
    }),
  nameOf: ({ Name }) => Name || t('PROFILE-3-1', 'Newsletters'),
})

/** Subscribes the member to newsletters, or ends that. */
export const PostNewsletter = (choice: Choice): Promise<Ending> => choices.send(() => choose(choice))
