/** Who is named as the one that tells something. */
import type { TIMELINERec } from '../core_service/tables'
import { t } from '../runtime/texts'

/** The newspaper or site of an article, or the club's own news ticker. */
export const editorialSource = ({
  ItemType,
  SourceType,
  SourceName,
}: Pick<TIMELINERec, 'ItemType' | 'SourceType' | 'SourceName'>): string =>
  ItemType === 'InternalContent' && SourceType === 'FlashNews' ? t('GENERIC-1-8', 'QMR ao minuto') : SourceName

const knownByName = ['Facebook', 'Instagram', 'YoutubeVideos']

/** What an account is called on its network: by its name on some, by its alias on the others. */
export const accountOn = (network: string, name: string, alias: string): string =>
  knownByName.includes(network) ? name : alias
