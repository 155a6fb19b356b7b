import { GamesList } from '../../common/routes'
import { go } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Button } from '../../widgets/buttons/Button'
import { Plate } from '../../widgets/surfaces/Plate'
import { buyForWallet } from '../buy'
import type { Str_Wallet } from '../card_records'
import { OverdueFees } from '../OverdueFees'
import type { Str_WalletVantixEvent } from '../pass_records'

interface PassNoticesProps {
  readonly pass: Str_Wallet
  readonly match: Str_WalletVantixEvent | undefined
}

/** The match has no spectators, but can be followed here. */
const ClosedDoors = () => (
  <div class="wallet-information">
    <p>
      {t('GENERIC-1-9', 'OS JOGOS DA LIGA')}
      <br />
      {t('GENERIC-1-10', 'REALIZAM-SE À PORTA FECHADA.')}
    </p>
    <p>{t('GENERIC-1-11', 'SEGUE O JOGO AO MINUTO NA APP.')}</p>
    <Button onTap={() => go(GamesList)}>{t('GENERIC-1-7', 'Direto')}</Button>
  </div>
)

/** What the owner of a pass should pay. */
const Dues = ({ pass: { User_Info, Vantix_structure }, match }: PassNoticesProps) => (
  <>
    {User_Info.IsMissingPayment ? (
      <p>
        <Plate>{t('Transaccoes-1-20', 'PRESTAÇÕES EM ATRASO!')}</Plate>
      </p>
    ) : (
      match?.OverdueQuotas && !Vantix_structure.ExemptFromQuotas && <OverdueFees />
    )}
    {User_Info.inRenovation && (
      <Button kind="onRed" onTap={() => buyForWallet('/loja/bilhetes/vantix/comprar-vantix')}>
        {t('WALLET-PASS-2', 'Renovar')}
      </Button>
    )}
  </>
)

/** What the member should know before going to the match. Who was lent the seat has nothing to pay for it. */
export const PassNotices = ({ pass, match }: PassNoticesProps) => (
  <>
    {match?.PlayedBehindClosedDoors && <ClosedDoors />}
    {pass.User_Info.isOwner && <Dues pass={pass} match={match} />}
  </>
)
