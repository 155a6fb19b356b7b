import { StoreCart } from '../../common/routes'
import { go } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { FloatingActions } from '../../widgets/buttons/FloatingActions'
import { share } from '../../widgets/buttons/share'
import { Icon } from '../../widgets/pictures/Icon'
import { basketCount } from '../basket/basket_count'

interface ShareAndComment_WidgetProps {
  readonly ShareAction_Title: string
  readonly ShareAction_Path: string
  /** Whether the club lets people comment. */
  readonly ShowComments: boolean
  readonly ShowPopUp: () => void
}

/** The floating button of a page that people talk about. */
export const ShareAndComment_Widget = (props: ShareAndComment_WidgetProps) => (
  <FloatingActions
    isInHeader
    label={t('COMMENTS-3-1', 'Partilhar e comentar')}
    actions={[
      {
        label: t('SHARE-1-1', 'Partilhar'),
        icon: 'share',
        onTap: () => share(props.ShareAction_Title, props.ShareAction_Path),
      },
      ...(props.ShowComments
        ? [{ label: t('COMMENTS-3-2', 'Comentar'), icon: 'comment', onTap: props.ShowPopUp } as const]
        : []),
      {
        label: [t('MENU-1-9', 'Carrinho'), basketCount.value && `(${basketCount.value})`].filter(Boolean).join(' '),
        icon: 'basket',
        onTap: () => go(StoreCart),
      },
    ]}
  >
    <Icon name="comment" />
  </FloatingActions>
)
