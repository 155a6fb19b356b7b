import './PassActions.css'
import { isOnline } from '../../common/connectivity'
import { usePresentMinute } from '../../common/present_time'
import { isNullDate } from '../../runtime/dates'
import { t } from '../../runtime/texts'
import { Button } from '../../widgets/buttons/Button'
import type { Str_Wallet } from '../card_records'
import { resaleState, seatState } from '../market/seat_state'
import { SecondaryMarket_Recovery_GenerateCode } from '../market/secondary_market'
import type { Str_WalletVantixEvent } from '../pass_records'
import { RecoverVantix } from './pass_operations'
import type { PassDesk } from './pass_steps'

interface PassActionsProps {
  readonly pass: Str_Wallet
  readonly match: Str_WalletVantixEvent
  readonly desk: PassDesk
}

/** How the seat stands for a match, and what the member can do about it. */
export function PassActions({ pass: { User_Info, Vantix_structure }, match, desk }: PassActionsProps) {
  const { isOwner } = User_Info
  const now = usePresentMinute()
  const resale = resaleState(match, User_Info, now)
  const isLent = seatState(User_Info, match) === 'lent'
  const isFree = isOwner && !isLent && resale !== 'sold' && resale !== 'listed'
  const hasBegun = match.Sheduled <= now && !isNullDate(match.Sheduled)
  const subject = { seat: { VantixExtId: String(Vantix_structure.Vantix_ID), EventId: match.ExternalId }, match }
  const begin = (panel: 'share' | 'sell') => desk.begin(subject, match.FrozenUntil > now ? 'blocked' : panel)
  const button = { kind: 'onRed', busy: desk.isWaiting.value } as const
  const online = { ...button, disabled: !isOnline.value }

  const recover = () => {
    desk.begin(subject)
    desk.ask(RecoverVantix, { news: t('VANTIX-4-3', 'Evento de VANTIX recuperado') })
  }

  return (
    <div class="pass-actions">
      {!isOwner && <strong>{t('VANTIX-3-4', 'VANTIX EMPRESTADO')}</strong>}
      {isLent && <strong>{t('VenderMercadoSecundario-1-1-36', 'VANTIX PARTILHADO')}</strong>}
      {isFree && !match.SharringAllowed && (
        <strong>{t('VenderMercadoSecundario-1-1-35', 'NÃO É POSSÍVEL PARTILHAR')}</strong>
      )}
      {resale === 'sold' && (
        <strong class="pass-actions-capitals">
          {t('MercadoSecundario-1-1-16', 'Lugar vendido nos canais QM Quelmar.')}
        </strong>
      )}
      {resale === 'listed' && <strong>{t('VenderMercadoSecundario-1-1-13', 'LUGAR EM VENDA')}</strong>}

      {!hasBegun && (
        <div class="pass-actions-buttons">
          {isFree && match.SharringAllowed && (
            <Button {...button} icon="share" onTap={() => begin('share')}>
              {t('WALLET-PASS-1', 'Partilhar')}
            </Button>
          )}
          {resale === 'offered' && (
            <Button {...button} icon="tag" onTap={() => begin('sell')}>
              {t('MercadoSecundario-1-1-3', 'Vender')}
            </Button>
          )}
          {resale === 'listed' && (
            <Button
              {...online}
              onTap={() => {
                desk.begin(subject)
                desk.ask(SecondaryMarket_Recovery_GenerateCode, { panel: 'withdrawCode' })
              }}
            >
              {t('VANTIX-1-4', 'Recuperar')}
            </Button>
          )}
          {isLent && (
            <Button {...online} onTap={recover}>
              {t('VANTIX-1-4', 'Recuperar')}
            </Button>
          )}
          {!isOwner && (
            <Button {...online} onTap={() => desk.begin(subject, 'release')}>
              {t('VANTIX-1-13', 'Devolver')}
            </Button>
          )}
        </div>
      )}
    </div>
  )
}
