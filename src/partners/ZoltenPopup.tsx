import { useRef } from 'preact/hooks'
import { InAppBrowserOpen } from '../common/browser'
import { useLive } from '../core_service/live'
import { isCovered } from '../runtime/back_key'
import { t } from '../runtime/texts'
import { Button } from '../widgets/buttons/Button'
import { Sheet } from '../widgets/frame/Sheet'
import { Picture } from '../widgets/pictures/Picture'
import { Html } from '../widgets/texts/Html'
import { Carousel } from '../widgets/touch/Carousel'
import { popMessages } from './pop_messages'

interface PopupProps {
  readonly hasCard: boolean
  readonly onClose: () => void
}

function OpenPopup({ hasCard, onClose }: PopupProps) {
  const heading = t('Zolten-1-1-17', 'Sabe como podes acumular saldo do cartão de Sócio')
  return (
    <Sheet heading={heading} onClose={onClose}>
      <Carousel label={heading}>
        {useLive(popMessages(hasCard)).rows.map(({ POP, MESSAGE, BINARY }) => (
          <article key={POP.Id} class="zolten-popup-message">
            <Picture address={BINARY.OriginURL} />
            <h3>{POP.Title}</h3>
            <Html text={MESSAGE.Message} />
            {POP.ActionURL && (
              <Button
                kind="quiet"
                onTap={() => {
                  onClose()
                  InAppBrowserOpen({ Link: POP.ActionURL })
                }}
              >
                {POP.ActionText}
              </Button>
            )}
          </article>
        ))}
      </Carousel>
      <Button onTap={onClose}>{t('Zolten-1-1-15', 'Avançar para a App')}</Button>
    </Sheet>
  )
}

interface ZoltenPopupProps extends PopupProps {
  /** The person has tapped nothing since the messages were wanted. */
  readonly isIdle: () => boolean
}

/**
 * The loyalty programme's messages, one at a time. They come late on a weak signal, and give way to what lies open by then, or
 * is about to open.
 */
export function ZoltenPopup({ isIdle, ...props }: ZoltenPopupProps) {
  const hasOpened = useRef(false)
  hasOpened.current ||= !isCovered.value && isIdle()
  return hasOpened.current ? <OpenPopup {...props} /> : null
}
