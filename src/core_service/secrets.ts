/** Encrypts the secrets that the local tables keep. */
import { secureKey } from '../phone/secure_key'

const ivLength = 12
const bytesOf = (text: string) => Uint8Array.from(atob(text), letter => letter.charCodeAt(0))
const textOf = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes))

let key: Promise<CryptoKey> | undefined

export async function encrypt(text: string): Promise<string> {
  key ??= secureKey.get()
  const iv = crypto.getRandomValues(new Uint8Array(ivLength))
  const encrypted = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await key, new TextEncoder().encode(text))
  return textOf(new Uint8Array([...iv, ...new Uint8Array(encrypted)]))
}

/** A secret that can't be read any more (the device lost its key) counts as none. */
export async function decrypt(text: string): Promise<string> {
  if (!text) return ''
  try {
    key ??= secureKey.get()
    const bytes = bytesOf(text)
    const iv = bytes.slice(0, ivLength)
    const decrypted = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, await key, bytes.slice(ivLength))
    return new TextDecoder().decode(decrypted)
  } catch {
    return ''
  }
}
