import './NotLoaded.css'
import { useState } from 'preact/hooks'
import { isOnline } from '../../common/connectivity'
import { startsAnew } from '../../common/new_version'
import { hasSignInEnded } from '../../common/sign_in'
import { shownScreen } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Button } from '../buttons/Button'
import { Empty } from './Empty'

interface NotLoadedProps {
  readonly onAgain: () => Promise<void>
}

/** Asks the club once more. Without a connection it is not there: when that returns, the screen asks by itself. */
function Again({ onAgain }: NotLoadedProps) {
  const [isAsking, setAsking] = useState(false)
  const ask = async () => {
    setAsking(true)
    // The club may no longer answer this version of the app.
    if (await startsAnew()) return location.reload()
    await onAgain().finally(() => setAsking(false))
  }
  // The bar below every screen leads to the sign-in, without which the club has no more for this one.
  const isForNobody = hasSignInEnded.value && shownScreen.value?.route.member
  if (!isOnline.value || isForNobody) return null
  return (
    <Button kind="quiet" busy={isAsking} onTap={ask}>
      {t('CONTENT-1-2', 'Tentar de novo')}
    </Button>
  )
}

/** Stands where nothing shows because the club has not answered. */
export const NotLoaded = ({ onAgain }: NotLoadedProps) => (
  <Empty
    title={t('NEWS-2-7', 'Não foi possível carregar o conteúdo.')}
    detail={isOnline.value ? undefined : t('CONTENT-1-3', 'Aparece assim que houver rede.')}
  >
    <Again onAgain={onAgain} />
  </Empty>
)

/** Stands below the rows that the phone holds when the club has not answered: it may have more of them, or newer ones. */
export const Incomplete = ({ onAgain }: NotLoadedProps) => (
  <div class="not-loaded-incomplete">
    <p class="small soft">
      {isOnline.value
        ? t('WIDGETS-LIST-INCOMPLETE', 'A lista pode estar incompleta: o clube não respondeu.')
        : t('WIDGETS-LIST-OFFLINE', 'Sem rede, a lista pode estar incompleta.')}
    </p>
    <Again onAgain={onAgain} />
  </div>
)
