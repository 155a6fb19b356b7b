import { useState } from 'preact/hooks'
import { isOnline } from '../common/connectivity'
import { t } from '../runtime/texts'
import { Button } from './Button'
import { Empty } from './Empty'

/** Stands where nothing shows because the club has not answered. When the connection returns, it is asked by itself. */
export function NotLoaded({ onAgain }: { readonly onAgain: () => Promise<void> }) {
  const [isAsking, setAsking] = useState(false)
  const ask = async () => {
    setAsking(true)
    await onAgain()
    setAsking(false)
  }
  return (
    <Empty
      title={t('NEWS-2-7', 'Não foi possível carregar o conteúdo.')}
      detail={isOnline.value ? undefined : t('CONTENT-1-3', 'Aparece assim que houver rede.')}
    >
      {isOnline.value && (
        <Button kind="quiet" busy={isAsking} onTap={ask}>
          {t('CONTENT-1-2', 'Tentar de novo')}
        </Button>
      )}
    </Empty>
  )
}
