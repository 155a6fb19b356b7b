import { useState } from 'preact/hooks'
import { t } from '../../runtime/texts'
import { FloatingActions } from '../../widgets/buttons/FloatingActions'
import { Icon, type IconName } from '../../widgets/pictures/Icon'
import { chosen, type MediaChoice, mediaFilters } from './tags'

/** The filter in force stands in the page's address, "#Video", where it is found again on the way back. */
export function useMediaFilter() {
  const [choices, setChoices] = useState(() => {
    const remembered = mediaFilters.find(choice => `#${choice}` === location.hash)
    return remembered ? chosen(mediaFilters, remembered) : mediaFilters
  })
  const choose = (choice: MediaChoice) => {
    history.replaceState(history.state, '', `#${choice}`)
    setChoices(chosen(choices, choice))
  }
  return { choices, choice: choices[0] ?? 'All', choose }
}

const icons: Readonly<Record<MediaChoice, IconName | undefined>> = { All: undefined, Gallery: 'gallery', Video: 'play' }

const nameOf = (choice: MediaChoice) =>
  ({ All: t('MEDIA-1-1', 'Todos'), Gallery: t('MEDIA-2-2', 'Fotografias'), Video: t('MEDIA-2-3', 'Vídeos') })[choice]

/** Narrows the media list to photos or videos; the button shows what is in force. */
export function MediaFilter({ choices, choice, choose }: ReturnType<typeof useMediaFilter>) {
  const icon = icons[choice]
  return (
    <FloatingActions
      label={t('MEDIA-2-4', 'Filtro: {choice}', { choice: nameOf(choice) })}
      actions={choices.slice(1).map(other => ({
        label: nameOf(other),
        icon: icons[other],
        onTap: () => choose(other),
      }))}
    >
      {icon ? <Icon name={icon} /> : nameOf(choice)}
    </FloatingActions>
  )
}
