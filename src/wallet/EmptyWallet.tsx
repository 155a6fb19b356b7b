import './EmptyWallet.css'
import { openShop } from '../common/shop'
import { Button } from '../widgets/buttons/Button'

/** What a member without card, pass and ticket can get. It speaks Portuguese, whatever the app's language. */
export const EmptyWallet = () => (
  <div class="empty-wallet" lang="pt-PT">
    <p>
      Guarda o cartão de sócio, Vantix e bilhetes para os jogos do qm quelmar e mostra a aplicação quando precisares de
      utilizar.
    </p>
    <Button onTap={() => openShop('/loja/socios')}>Adesão Sócio</Button>
    <Button kind="quiet" onTap={() => openShop('/loja/bilhetes/vantix')}>
      Comprar Vantix
    </Button>
    <Button kind="quiet" onTap={() => openShop('/loja/bilhetes/jogos')}>
      Comprar Bilhetes
    </Button>
  </div>
)
