import './EmptyWallet.css'
import { Button } from '../widgets/buttons/Button'
import { buyForWallet } from './buy'

/** What a member without card, pass and ticket can get. It speaks Portuguese, whatever the app's language. */
export const EmptyWallet = () => (
  <div class="empty-wallet" lang="pt-PT">
    <p>
      Guarda o cartão de sócio, Vantix e bilhetes para os jogos do qm quelmar e mostra a aplicação quando precisares de
      utilizar.
    </p>
    <Button onTap={() => buyForWallet('/loja/socios')}>Adesão Sócio</Button>
    <Button kind="quiet" onTap={() => buyForWallet('/loja/bilhetes/vantix')}>
      Comprar Vantix
    </Button>
    <Button kind="quiet" onTap={() => buyForWallet('/loja/bilhetes/jogos')}>
      Comprar Bilhetes
    </Button>
  </div>
)
