import { useState } from 'preact/hooks'
import { t } from '../../runtime/texts'
import { Icon } from '../pictures/Icon'
import { FloatingButton } from './FloatingButton'
import { share } from './share'

interface ShareSocialMediaProps {
  readonly ShareAction_Title: string
  readonly ShareAction_Path: string
}

/** Waits half hidden at the side of a screen: the first tap brings it out, the second one shares. */
export function ShareSocialMedia({ ShareAction_Title, ShareAction_Path }: ShareSocialMediaProps) {
  const [isParked, setParked] = useState(true)

  const onTap = () => {
    setParked(!isParked)
    if (!isParked) share(ShareAction_Title, ShareAction_Path)
  }

  return (
    <FloatingButton label={t('SHARE-1-1', 'Partilhar')} isParked={isParked} onTap={onTap}>
      <Icon name="share" />
    </FloatingButton>
  )
}
