import { socialSharing } from '../../phone/social_sharing'
import { guarded } from '../../runtime/errors'
import { tell } from '../../runtime/messages'
import { t } from '../../runtime/texts'

/** A title may hold markup, which other apps would show as it stands. */
const plain = (title: string) => new DOMParser().parseFromString(title, 'text/html').body.textContent ?? ''

/** Lets the person hand a page's title and address to another app. */
export async function share(title: string, address: string): Promise<void> {
  const outcome = await guarded('Share.share', 'failed', () => socialSharing.share(plain(title), address))
  if (outcome === 'copied') tell(t('SHARE-1-2', 'Endereço copiado.'))
  if (outcome === 'failed') tell(t('SHARE-1-3', 'Não foi possível partilhar.'), 'error')
}
