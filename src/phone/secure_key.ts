/** The key that protects secrets on this device. It can be used here, but nobody can read it out. */
import { plugin } from './bridge'
import { keptOnce } from './kept_once'

export const secureKey = plugin('secureKey', {
  get: async () =>
    keptOnce(
      'secrets',
      await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']),
    ),
})
