import './UserProfilePicture.css'
import { useRef, useState } from 'preact/hooks'
import { CheckOnline, tellOffline } from '../common/connectivity'
import { tellWhy } from '../common/ending'
import { allRead, useFirst } from '../core_service/live'
import { tell } from '../runtime/messages'
import { t } from '../runtime/texts'
import { Row } from '../widgets/lists/Row'
import { Icon } from '../widgets/pictures/Icon'
import { PhotoCrop } from '../widgets/touch/PhotoCrop'
import { MemberPhoto } from './MemberPhoto'
import { SaveProfilePicture } from './picture'
import { memberPhoto } from './queries'

/** The member's picture, and the way to another one: from the phone's camera or its files, cut to a square. */
export function UserProfilePicture() {
  const stored = useFirst(memberPhoto)
  const input = useRef<HTMLInputElement>(null)
  const [chosen, setChosen] = useState<Uint8Array>()
  /** The picture that is on its way to the club. It shows already, and goes again if the club doesn't take it. */
  const [sent, setSent] = useState<Uint8Array>()

  function open(): void {
    if (!CheckOnline()) tellOffline()
    else if (!sent) input.current?.click()
  }

  async function choose({ files }: HTMLInputElement): Promise<void> {
    const file = files?.[0]
    if (file?.size === 0) tell(t('PHOTOCROP-1-1', 'Não foi possível abrir esta fotografia. Escolhe outra.'), 'error')
    else if (file) setChosen(new Uint8Array(await file.arrayBuffer()))
    // The same file may be chosen once more.
    if (input.current) input.current.value = ''
  }

  async function save(picture: Uint8Array): Promise<void> {
    setChosen(undefined)
    if (!CheckOnline()) return tellOffline()
    setSent(picture)
    const ending = await SaveProfilePicture(picture)
    await allRead()
    setSent(undefined)
    tellWhy(ending)
  }

  const picture = sent ?? stored?.Binary
  return (
    <>
      <Row
        title={t('PICTURE-1-1', 'Fotografia')}
        detail={sent ? t('PICTURE-1-4', 'A enviar…') : t('PICTURE-1-2', 'Toca para mudar')}
        end={
          <span class="user-profile-picture">
            {picture?.length ? <MemberPhoto picture={picture} /> : <Icon name="person" size={32} />}
          </span>
        }
        onTap={open}
      />
      <input
        ref={input}
        type="file"
        accept="image/*"
        aria-label={t('PICTURE-1-1', 'Fotografia')}
        hidden
        onChange={event => choose(event.currentTarget)}
      />
      {chosen && <PhotoCrop newProfileImage={chosen} afterCropImage={save} onCancel={() => setChosen(undefined)} />}
    </>
  )
}
