import { isSignedIn } from '../common/sign_in'
import { t } from '../runtime/texts'
import { Button } from '../widgets/buttons/Button'
import { SignInButton } from '../widgets/buttons/SignIn'
import { Empty } from '../widgets/lists/Empty'
import { Placeholder } from '../widgets/lists/Placeholder'
import { EmptyWallet } from './EmptyWallet'

interface NoEntriesProps {
  /** Whether the member certainly has none; nothing while that is being found out. */
  readonly isCertain: boolean | undefined
  readonly onRetry: () => void
}

/** Stands in the place of the wallet's entries. */
export function NoEntries({ isCertain, onRetry }: NoEntriesProps) {
  if (isCertain === undefined) return <Placeholder height={320} />
  if (isCertain) return <EmptyWallet />
  const title = t('WALLET-EMPTY-1', 'A carteira ainda não chegou ao telemóvel')
  // That the session has ended stands below every screen.
  if (!isSignedIn.value) {
    return (
      <Empty title={title}>
        <SignInButton />
      </Empty>
    )
  }
  return (
    <Empty title={title} detail={t('WALLET-EMPTY-2', 'É preciso rede uma vez. Depois, os códigos funcionam sem ela.')}>
      <Button onTap={onRetry}>{t('WALLET-EMPTY-3', 'Tentar de novo')}</Button>
    </Empty>
  )
}
