import { useState } from 'preact/hooks'
import { isOnline } from '../common/connectivity'
import { Login } from '../common/routes'
import { go } from '../runtime/router'
import { t } from '../runtime/texts'
import { Question } from '../widgets/frame/Question'
import { Row } from '../widgets/lists/Row'
import { Icon } from '../widgets/pictures/Icon'
import { isLeaving, leavePhone } from './SignOut'

async function clear(): Promise<void> {
  if (await leavePhone()) await go(Login)
}

/** Empties the device, which then begins as a new one. */
export function ClearData() {
  const [isAsked, setAsked] = useState(false)
  return (
    <>
      <Row
        title={t('SETTINGS-3-1', 'Limpar os dados deste telemóvel')}
        detail={t('SETTINGS-3-2', 'Depois entras de novo')}
        end={<Icon name="forward" />}
        onTap={() => setAsked(true)}
      />
      {isAsked && (
        <Question
          heading={t('SETTINGS-3-3', 'Limpar os dados?')}
          detail={
            isOnline.value
              ? t('SETTINGS-3-4', 'O cartão, os Vantix e os bilhetes voltam quando entrares de novo.')
              : t(
                  'SETTINGS-3-5',
                  'Estás sem rede: ficas sem os códigos de entrada até teres ligação e entrares de novo.',
                )
          }
          confirm={t('SETTINGS-3-6', 'Limpar')}
          busy={isLeaving.value}
          onConfirm={clear}
          onClose={() => setAsked(false)}
        />
      )}
    </>
  )
}
