/** Files that the app keeps on the device, in folders. Only the older tables use them: pictures on screens are kept by the service worker. */
import { plugin } from '../bridge'

const kept = () => caches.open('device-files')

/** What `show` has answered in this run. */
const shown = new Map<string, string>()

function forget(address: string): void {
  const before = shown.get(address)
  if (before) URL.revokeObjectURL(before)
  shown.delete(address)
}

export const files = plugin('files', {
  /** Writes a file, over the one of the same name, and answers its address on the device. */
  async write(folder: string, name: string, content: Blob): Promise<string> {
    const address = `/device-files/${folder}/${name}`
    const cache = await kept()
    await cache.put(address, new Response(content))
    forget(address)
    return address
  },

  async remove(address: string): Promise<void> {
    const cache = await kept()
    await cache.delete(address)
    forget(address)
  },

  /** Answers an address that a picture can show as long as the app runs; nothing when the file is gone. */
  async show(address: string): Promise<string> {
    const cache = await kept()
    const file = await cache.match(address)
    if (file && !shown.has(address)) shown.set(address, URL.createObjectURL(await file.blob()))
    return shown.get(address) ?? ''
  },
})
