/** The members' pictures of themselves, which others see beside what they say. */
import { randomUUID } from 'node:crypto'
import { ApiV_versionUsersUserPhotoGet, ApiV_versionUsersUserPhotoPost } from '../../src/common/account/endpoints'
import { answer } from '../server/answers'
import { page } from '../server/pages'
import { memberOf } from './members'

const folder = '/retratos/'

interface Photo {
  /** A new one for each picture, so that no phone shows the one before. */
  readonly name: string
  readonly type: string
  readonly bytes: Buffer<ArrayBuffer>
}

const photos = new Map<string, Photo>()
const largest = 2_000_000
/** How the files of the two kinds of picture begin. */
const pictureStarts = { 'image/png': '89504e47', 'image/jpeg': 'ffd8ff' }

/** Empty for a member without a picture. */
export function photoAddress(memberId: string): string {
  const photo = photos.get(memberId)
  return photo ? folder + photo.name : ''
}

page(folder, request => {
  const name = new URL(request.url).pathname.slice(folder.length)
  const photo = [...photos.values()].find(photo => photo.name === name)
  if (!photo) return new Response(null, { status: 404 })
  return new Response(photo.bytes, {
    headers: { 'Cache-Control': 'private, max-age=86400', 'Content-Type': photo.type },
  })
})

answer(ApiV_versionUsersUserPhotoGet, ({ Authorization }) => {
  const photo = photos.get(memberOf(Authorization).id)
  return photo ? { ImageJPG: photo.bytes } : {}
})

answer(ApiV_versionUsersUserPhotoPost, ({ Authorization, Request: { Binary, ContentType } }) => {
  const { id } = memberOf(Authorization)
  const bytes = Buffer.from(Binary, 'base64')
  const start = Object.entries(pictureStarts).find(([type]) => type === ContentType)?.[1]
  if (!start || !bytes.toString('hex', 0, 4).startsWith(start)) return { Response: { StatusCode: 415 } }
  if (bytes.length > largest) return { Response: { StatusCode: 413 } }
  photos.set(id, { name: randomUUID(), type: ContentType, bytes })
  return { Response: { StatusCode: 0 } }
})
