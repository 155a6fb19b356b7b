import { t } from '../../runtime/texts'
import { IconButton } from './IconButton'
import { share } from './share'

interface ShareSocialMediaProps {
  readonly ShareAction_Title: string
  readonly ShareAction_Path: string
}

/** Shares what a screen shows; it stands among the `actions` of the screen's header. */
export const ShareSocialMedia = ({ ShareAction_Title, ShareAction_Path }: ShareSocialMediaProps) => (
  <IconButton
    icon="share"
    label={t('SHARE-1-1', 'Partilhar')}
    onTap={() => share(ShareAction_Title, ShareAction_Path)}
  />
)
