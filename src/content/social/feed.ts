/** The posts of the club and of its supporters, on this device and at the club. */
import { keepPicture } from '../../common/kept_pictures'
import { callInLanguage } from '../../common/language'
import { unlessWiped } from '../../common/wipe'
import type { Database } from '../../core_service/database'
import { select, sql } from '../../core_service/query'
import { BINARY, MESSAGE, SOCIAL } from '../../core_service/tables'
import { dateTimeText } from '../../runtime/dates'
import { blank } from '../../runtime/record'
import { ApiV_versionContentPopularhashtagsGet, ApiV_versionSocialhubPostsGet, type SocialPost } from '../endpoints'
import type { SocialNetworkFilter } from './post_view'

/** A post keeps its rows when it is changed. */
async function keepPosts(database: Database, posts: readonly SocialPost[]): Promise<void> {
  const ids = posts.map(({ id }) => String(id))
  const held = await database.find(select(SOCIAL, sql`where ${SOCIAL.ExternalId} in ${ids}`))
  const heldById = new Map(held.map(post => [post.ExternalId, post]))
  for (const post of posts) {
    const ExternalId = String(post.id)
    const known = heldById.get(ExternalId)
    // The device keeps whole seconds.
    if (known && dateTimeText(known.UpdatedOn) === dateTimeText(post.dateUpdated)) continue
    const row = known ?? blank(SOCIAL)
    const saved = {
      ...row,
      ExternalId,
      SourceId: String(post.socialSourceId),
      SourceName: post.socialSourceName,
      IsOfficialSource: post.isSourceOfficial,
      FeedName: post.socialFeedName,
      FeedAlias: post.socialFeedAlias,
      Hashtag: post.hashtags,
      Link: post.link,
      CreatedOn: post.dateCreated,
      UpdatedOn: post.dateUpdated,
      ContentType: post.contentType,
      MediaContent: post.mediaContent,
      PostCommentId: await database.save(MESSAGE, { Id: row.PostCommentId, Message: post.textContent }),
      ProfilePhotoId: await keepPicture(database, post.profilePicture),
      State: post.status,
    }
    heldById.set(ExternalId, { ...saved, Id: await database.save(SOCIAL, saved) })
  }
}

interface PostsPage {
  /** The club's own accounts, or those of its supporters. */
  readonly IsOfficialSource: boolean
  readonly Hashtag: string
  readonly Count: number
  /** From 0, with the newest posts. */
  readonly Page: number
  /** One network alone; empty for all. */
  readonly SocialNetwork?: string
}

/** Brings one page of posts to the device and answers how many there were on it. */
export const LoadSocial = ({
  IsOfficialSource,
  Hashtag,
  Count,
  Page,
  SocialNetwork = '',
}: PostsPage): Promise<number> =>
  unlessWiped(async write => {
    const { Response } = await callInLanguage(ApiV_versionSocialhubPostsGet, {
      isSourceOfficial: String(IsOfficialSource),
      hashtag: Hashtag,
      count: Count,
      page: Page,
      socialSources: SocialNetwork,
    })
    if (Response.length > 0) await write(database => keepPosts(database, Response))
    return Response.length
  })

/** What supporters write about most. */
export async function LoadHashtags(): Promise<readonly string[]> {
  const { Response } = await callInLanguage(ApiV_versionContentPopularhashtagsGet, {})
  return Response
}

/** The ids of each network in a post; the posts of other sources always show. */
const sourceIds = { facebook: ['1'], instagram: ['2'], twitter: ['3'], youtube: ['4', '5'] } as const

export interface WantedPosts {
  readonly IsOfficialSource: boolean
  /** Without its "#"; empty for all. */
  readonly Hashtag: string
  readonly SocialFilter: SocialNetworkFilter
}

export function postsOf({ IsOfficialSource, Hashtag, SocialFilter }: WantedPosts, limit: number) {
  const networks = ['facebook', 'instagram', 'twitter', 'youtube'] as const
  const hidden = networks.filter(network => !SocialFilter[network]).flatMap(network => sourceIds[network])
  return select(
    [SOCIAL, MESSAGE, BINARY],
    sql`left join ${MESSAGE} on ${MESSAGE.Id} = ${SOCIAL.PostCommentId}
      left join ${BINARY} on ${BINARY.Id} = ${SOCIAL.ProfilePhotoId}
      where ${SOCIAL.IsOfficialSource} = ${IsOfficialSource} and ${SOCIAL.SourceId} not in ${hidden}
        and (${Hashtag} = '' or instr(';' || ${SOCIAL.Hashtag} || ';', ${`;${Hashtag};`}) > 0)
      order by ${SOCIAL.CreatedOn} desc, ${SOCIAL.Id} desc limit ${limit}`,
  )
}
