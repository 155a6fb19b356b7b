/** Pictures that the device keeps as files. Only the older tables use them: pictures on screens are kept by the service worker. */
import { files } from '../../phone/older/files'
import { guarded } from '../../runtime/errors'
import { call } from '../../runtime/server_action'
import { CheckOnline } from '../connectivity'
import { GetBinaryFromURL, GetRequest_Submit, Identify, Resize } from './endpoints'

const endings: Readonly<Record<string, string>> = {
  'image/gif': '.gif',
  'image/jpeg': '.jpg',
  'image/svg+xml': '.svg',
  'image/tiff': '.tif',
  'image/vnd.wap.wbmp': '.wbmp',
  'image/webp': '.webp',
  'image/x-icon': '.ico',
  'image/x-jng': '.jng',
  'image/x-ms-bmp': '.bmp',
}

function endingIn(address: string): string | undefined {
  // Under these addresses all crests are of one kind, whatever they are called.
  if (address.includes('/external/sportradar/')) return '.png'
  return /\.[^./]+$/.exec(new URL(address, location.href).pathname)?.[0]
}

/** The ending of a picture's name: what its address says, or else its kind. */
export const CheckImageExtension = (address: string, type = ''): string => endingIn(address) ?? endings[type] ?? '.png'

/** Fetches a picture without the club's server. */
export async function GetImageClient(address: string): Promise<Blob> {
  const answer = await fetch(address)
  if (!answer.ok) throw new Error(`${address}: status ${answer.status}`)
  return answer.blob()
}

/** Other sites give their pictures to the club's server, but not to a page. */
async function fetchThroughServer(address: string): Promise<Blob> {
  const { Response } = await call(GetBinaryFromURL, { URL: address })
  const ending = endingIn(address)
  // An address without an ending tells the kind by itself, if it answers a page at all.
  const type = ending
    ? ''
    : await GetImageClient(address).then(
        ({ type }) => type,
        () => '',
      )
  // Every other kind of picture is recognised by its content.
  return new Blob([new Uint8Array(Response)], { type: ending === '.svg' ? 'image/svg+xml' : type })
}

interface Saving {
  /** The folder. */
  readonly Path: string
  readonly Name: string
  /** The picture's address on the web. */
  readonly File: string
  /** The device can fetch it by itself. */
  readonly isClient?: boolean
}

const nothing = { OfflineURI: '', OfflineURL: '' }

/**
 * Keeps a picture as a file, and answers the file's address and one that shows it in this run; both
 * are empty when the picture could not be had, and a file of that name then stays as it was. Delete a
 * row's old file only after this has answered a new one.
 */
export const SaveLocalFile = ({ Path, Name, File, isClient = false }: Saving): Promise<typeof nothing> =>
  guarded('File.SaveLocalFile', nothing, async () => {
    if (!File || !CheckOnline()) return nothing
    const picture = await (isClient ? GetImageClient(File) : fetchThroughServer(File))
    if (picture.size === 0) throw new Error(`${File} is empty`)
    // The name comes from the server, and must not lead out of the folder.
    const OfflineURI = await files.write(
      Path,
      encodeURIComponent(Name + CheckImageExtension(File, picture.type)),
      picture,
    )
    return { OfflineURI, OfflineURL: await files.show(OfflineURI) }
  })

export const DeleteLocalFile = (FileURI: string): Promise<void> =>
  guarded('File.DeleteLocalFile', undefined, () => files.remove(FileURI))

export const ImageUrlValidator = (Url: string): boolean => /^https?:\/\//i.test(Url)

/** Fetches a picture through the club's server. */
export const LocalGetBinaryFromURL = (URL: string) =>
  guarded('Binary.LocalGetBinaryFromURL', { Response: new Uint8Array(), IsSuccess: false }, async () =>
    CheckOnline() ? call(GetBinaryFromURL, { URL }) : { Response: new Uint8Array(), IsSuccess: false },
  )

export const GetContentFromUrl = async (URL: string): Promise<Uint8Array> =>
  (await call(GetRequest_Submit, { URL })).BinaryContent

/** The size of a picture, in pixels. */
export const FormatImageData = (Image: Uint8Array) => call(Identify, { SourceContent: Image })

/** The largest side of a picture that the app sends. */
const largestSide = 500

export const FormatImageResize = async (ImageSource: Uint8Array): Promise<Uint8Array> =>
  (await call(Resize, { SourceContent: ImageSource, MaxWidth: largestSide, MaxHeight: largestSide })).NewContent
