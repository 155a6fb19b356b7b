import './Picture.css'
import { useState } from 'preact/hooks'

interface PictureProps {
  /** Empty where there is none: a grey picture stands in. */
  readonly address: string
  /** What it shows, for those who can't see it; nothing for decoration. */
  readonly description?: string
  /** Width divided by height; the place is kept before the picture has arrived. */
  readonly ratio?: number
  /** "contain" shows all of it: for logos, shirts and faces cut out. */
  readonly fit?: 'cover' | 'contain'
}

export function Picture({ address, description = '', ratio = 2, fit = 'cover' }: PictureProps) {
  const [failed, setFailed] = useState('')
  return (
    <span class={`picture ${fit}`} style={{ aspectRatio: ratio }}>
      {address && address !== failed && (
        <img src={address} alt={description} loading="lazy" decoding="async" onError={() => setFailed(address)} />
      )}
    </span>
  )
}
