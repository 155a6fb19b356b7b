import './Picture.css'
import { useSignalEffect } from '@preact/signals'
import type { ComponentChildren } from 'preact'
import { useState } from 'preact/hooks'
import { isOnline } from '../../common/connectivity'
import { Icon } from './Icon'

/** Pictures that have been on the screen: on the way back they are there at once. */
const seen = new Set<string>()

interface PictureProps {
  /** Empty where there is none: a grey picture stands in. */
  readonly address: string
  /** What it shows, for those who can't see it; nothing for decoration. */
  readonly description?: string
  /** Width divided by height, where it is not 2; the place is kept before the picture has arrived. */
  readonly ratio?: number
  /** "contain" shows all of it: for logos, shirts and faces cut out. */
  readonly fit?: 'cover' | 'contain'
  /** What stands in where there is none, instead of the club's emblem. */
  readonly otherwise?: ComponentChildren
}

export function Picture({ address, description = '', ratio, fit = 'cover', otherwise }: PictureProps) {
  const [failed, setFailed] = useState('')
  useSignalEffect(() => {
    if (isOnline.value) setFailed('')
  })
  const isMissing = !address || address === failed
  return (
    <span
      class={`picture ${isMissing ? 'picture-missing' : `picture-${fit}`}`}
      style={{ aspectRatio: ratio }}
      {...(isMissing && description && { role: 'img', 'aria-label': description })}
    >
      {isMissing ? (
        (otherwise ?? <Icon name="emblem" size={32} />)
      ) : (
        <img
          src={address}
          alt={description}
          loading={seen.has(address) ? 'eager' : 'lazy'}
          decoding={seen.has(address) ? 'sync' : 'async'}
          onLoad={() => seen.add(address)}
          onError={() => setFailed(address)}
        />
      )}
    </span>
  )
}
