import './PostPopup.css'
import { InAppBrowserOpen } from '../../common/browser'
import { pictureAddress } from '../../common/picture_address'
import { MEDIACCONTENTTYPE } from '../../core_service/tables'
import { t } from '../../runtime/texts'
import { Button } from '../../widgets/buttons/Button'
import { IconButton } from '../../widgets/buttons/IconButton'
import { iconOf } from '../../widgets/pictures/club_icons'
import { Icon } from '../../widgets/pictures/Icon'
import { Picture } from '../../widgets/pictures/Picture'
import { Cover } from '../../widgets/touch/Cover'
import { PostText } from './PostText'
import type { SocialPostView } from './post_view'

interface PostPopupProps {
  readonly post: SocialPostView
  readonly onClose: () => void
}

/** One post in full: its picture, who wrote it, and all of the text. */
export function PostPopup({ post, onClose }: PostPopupProps) {
  const open = () => InAppBrowserOpen({ Link: post.Url })
  const isVideo = post.Media_Content_Type === MEDIACCONTENTTYPE.video
  return (
    <Cover label={post.Username} onClose={onClose}>
      <div class="post-popup">
        <IconButton icon="close" label={t('SOCIAL_HUB-2-1', 'Fechar')} onTap={onClose} />
        <article>
          {post.Hero_URL && (
            <div class="post-popup-image">
              <Picture address={pictureAddress(post.Hero_URL)} ratio={1.6} />
              {isVideo && (
                <button
                  type="button"
                  class="socialhub-popup-image--action"
                  aria-label={t('SOCIAL_HUB-2-2', 'Ver o vídeo')}
                  onClick={open}
                >
                  <Icon name="play" size={32} />
                </button>
              )}
            </div>
          )}
          <header>
            <span class="rounded">
              {post.Avatar_URL ? <img src={pictureAddress(post.Avatar_URL)} alt="" /> : <Icon name="person" />}
            </span>
            <p class="username">
              {post.Username && <strong>{post.Username}</strong>}
              <span class="alias">
                {[post.Alias_Username && `@${post.Alias_Username}`, post.Post_Date].filter(Boolean).join(' · ')}
              </span>
            </p>
          </header>
          <PostText text={post.TextPost} />
          {post.Url && (
            <Button kind="quiet" icon={iconOf(post.SocialWeb) ?? 'external'} onTap={open}>
              {t('SOCIAL_HUB-2-3', 'Ver a publicação original')}
            </Button>
          )}
        </article>
      </div>
    </Cover>
  )
}
