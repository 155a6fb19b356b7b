import { t } from '../../runtime/texts'
import { FloatingActions } from '../../widgets/buttons/FloatingActions'
import { Icon } from '../../widgets/pictures/Icon'
import type { SocialNetworkFilter } from './post_view'

const networks = [
  ['instagram', 'Instagram'],
  ['facebook', 'Facebook'],
  ['twitter', 'Twitter'],
  ['youtube', 'YouTube'],
] as const

interface NetworkFilterProps {
  readonly SocialFilter: SocialNetworkFilter
  readonly onChange: (SocialFilter: SocialNetworkFilter) => void
}

/** Switches the posts of each network on and off. */
export const NetworkFilter = ({ SocialFilter, onChange }: NetworkFilterProps) => (
  <FloatingActions
    isInHeader
    label={t('SOCIAL_HUB-3-1', 'Escolher redes sociais')}
    actions={networks.map(([network, label]) => ({
      label,
      icon: network,
      isOn: SocialFilter[network],
      onTap: () => onChange({ ...SocialFilter, [network]: !SocialFilter[network] }),
    }))}
  >
    <Icon name="filters" />
  </FloatingActions>
)
