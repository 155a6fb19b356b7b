import { Icon, type IconName } from './Icon'

const networks: readonly IconName[] = ['facebook', 'instagram', 'linkedin', 'snapchat', 'twitter', 'weibo', 'youtube']

/** The sign of the network that a post comes from ("Facebook", "YoutubeVideos"); nothing for an unknown one. */
export function SocialIcon({ sourceName }: { readonly sourceName: string }) {
  const name = networks.find(network => sourceName.toLowerCase().startsWith(network))
  return name ? <Icon name={name} size={18} label={name} /> : null
}
