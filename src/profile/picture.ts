import { ApiV_versionUsersUserPhotoPost } from '../common/account/endpoints'
import { keepPhoto } from '../common/account/member'
import { callAsMember } from '../common/sign_in'
import { sync } from '../common/sync'
import { AppError } from '../runtime/errors'
import { binary } from '../runtime/record'

/** Gives the club a new picture of the member, a PNG, and keeps it if the club has taken it; answers whether it has. */
export const SaveProfilePicture = (picture: Uint8Array): Promise<boolean> =>
  sync('UserProfilePicture.SaveImage', async write => {
    const Request = { Binary: String(binary().toJson(picture)), ContentType: 'image/png' }
    const { Response } = await callAsMember('SaveProfilePicture', ApiV_versionUsersUserPhotoPost, { Request })
    if (Response.StatusCode !== 0) throw new AppError('user', `Error on API, status code = ${Response.StatusCode}`)
    await write(database => keepPhoto(database, picture))
    return true
  })
