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

interface ZoltenPopupProps {
  readonly hasCard: boolean
  readonly onClose: () => void
}

function OpenPopup({ hasCard, onClose }: ZoltenPopupProps) {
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

/** The loyalty programme's messages, one at a time. They come late on a weak signal, and wait while something else lies open. */
export function ZoltenPopup(props: ZoltenPopupProps) {
  const hasOpened = useRef(false)
  hasOpened.current ||= !isCovered.value
  return hasOpened.current ? <OpenPopup {...props} /> : null
}
