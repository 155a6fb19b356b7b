import { useState } from 'preact/hooks'
import { note, noted } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { FloatingActions } from '../../widgets/buttons/FloatingActions'
import { Icon, type IconName } from '../../widgets/pictures/Icon'
import { chosen, type MediaChoice, mediaFilters } from './tags'

export function useMediaFilter() {
  const [choices, setChoices] = useState(() => noted<readonly MediaChoice[]>('filter', mediaFilters))
  const choose = (choice: MediaChoice) => {
    const next = chosen(choices, choice)
    note('filter', next)
    setChoices(next)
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
