import { useState } from 'preact/hooks'
import { socialSharing } from '../phone/social_sharing'
import { guarded } from '../runtime/errors'
import { tell } from '../runtime/messages'
import { t } from '../runtime/texts'
import { FloatingButton } from './FloatingButton'
import { Icon } from './Icon'

/** A title may hold markup, which other apps would show as it stands. */
const plain = (title: string) => new DOMParser().parseFromString(title, 'text/html').body.textContent ?? ''

interface ShareSocialMediaProps {
  readonly ShareAction_Title: string
  readonly ShareAction_Path: string
}

/** Waits half hidden at the side of a screen: the first tap brings it out, the second one shares. */
export function ShareSocialMedia({ ShareAction_Title, ShareAction_Path }: ShareSocialMediaProps) {
  const [isParked, setParked] = useState(true)

  const onTap = async () => {
    setParked(!isParked)
    if (isParked) return
    const outcome = await guarded('ShareSocialMedia.Share', 'failed', () =>
      socialSharing.share(plain(ShareAction_Title), ShareAction_Path),
    )
    if (outcome === 'copied') tell(t('SHARE-1-2', 'Endereço copiado.'))
    if (outcome === 'failed') tell(t('SHARE-1-3', 'Não foi possível partilhar.'), 'error')
  }

  return (
    <FloatingButton label={t('SHARE-1-1', 'Partilhar')} isParked={isParked} onTap={onTap}>
      <Icon name="share" />
    </FloatingButton>
  )
}
