import { ApiV_versionUsersUserPhotoGet, ApiV_versionUsersUserPhotoPost } from '../common/account/endpoints'
import { keepPhoto } from '../common/account/member'
import { clubChange } from '../common/club_change'
import type { Ending } from '../common/ending'
import { callAsMember } from '../common/sign_in'
import { unlessWiped } from '../common/wipe'
import { log } from '../runtime/errors'
import { binary } from '../runtime/record'
import { t } from '../runtime/texts'

const label = 'UserProfilePicture.SaveImage'
const { fromJson, toJson } = binary()

const save = clubChange<string>(label, {
  send: Binary =>
    unlessWiped(async write => {
      const Request = { Binary, ContentType: 'image/png' }
      const { Response } = await callAsMember('SaveProfilePicture', ApiV_versionUsersUserPhotoPost, { Request })
      if (Response.StatusCode !== 0) {
        log(label, new Error(`Error on API, status code = ${Response.StatusCode}`))
        return t('PICTURE-1-3', 'O clube não ficou com a fotografia. Tenta de novo.')
      }
      await write(database => keepPhoto(database, fromJson(Binary)))
      return ''
    }),
  isDone: Binary =>
    unlessWiped(async write => {
      const { ImageJPG } = await callAsMember('SaveProfilePicture', ApiV_versionUsersUserPhotoGet, {})
      const isOurs = toJson(ImageJPG) === Binary
      if (isOurs) await write(database => keepPhoto(database, ImageJPG))
      return isOurs
    }),
  nameOf: () => t('PICTURE-1-1', 'Fotografia'),
})

/** Gives the club a new picture of the member, a PNG, and keeps it once the club has it. */
export const SaveProfilePicture = (picture: Uint8Array): Promise<Ending> => save(String(toJson(picture)))
