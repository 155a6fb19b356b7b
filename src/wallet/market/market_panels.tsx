import { memberWithContact } from '../../common/account/member_row'
import type { Ending } from '../../common/ending'
import { price } from '../../common/formats'
import { useFirst } from '../../core_service/live'
import { t } from '../../runtime/texts'
import { Button } from '../../widgets/buttons/Button'
import { OneFieldForm } from '../../widgets/fields/OneFieldForm'
import { PassSheet } from '../pass/PassSheet'
import type { Seat } from '../pass/pass_operations'
import type { PanelProps } from '../pass/pass_steps'
import { Refusal } from '../pass/Refusal'
import { VantixRules } from '../pass/VantixRules'
import type { Str_WalletVantixEvent } from '../pass_records'
import { hiddenPhone, matchText, sellingLimit } from '../wording'
import {
  SecondaryMarket_Recovery,
  SecondaryMarket_ReSendSMS,
  SecondaryMarket_Sell,
  SecondaryMarket_Sell_GenerateCode,
} from './secondary_market'

const onSale = () =>
  `${t('VenderMercadoSecundario-1-1-5-1', 'LUGAR EM VENDA NOS')} ${t('VenderMercadoSecundario-1-1-5-2', 'CANAIS QM QUELMAR')}`
const withdrawn = () =>
  `${t('VenderMercadoSecundario-1-1-15-1', 'LUGAR RECUPERADO PARA JOGO DO')} ${t('VenderMercadoSecundario-1-1-15-2', 'QM QUELMAR')}`

/** Where the code has gone, as far as it may be shown. */
function SentTo() {
  const member = useFirst(memberWithContact)
  if (!member?.CONTACT.Phone) return null
  const phone = hiddenPhone(member.CONTACT)
  return <p class="small">{t('WALLET-MARKET-1', 'O código segue por SMS para {phone}.', { phone })}</p>
}

interface CodeFormProps extends PanelProps {
  readonly kind: 'main' | 'final'
  readonly confirmed: (seat: Seat, code: number) => Promise<Ending>
  readonly news: string
}

const CodeForm = ({ desk, standing: { panel, refusal, unsent }, kind, confirmed, news }: CodeFormProps) => (
  <OneFieldForm
    label={t('VenderMercadoSecundario-1-1-31', 'Insira Código XXXXXX')}
    inputMode="numeric"
    autoComplete="one-time-code"
    refusal={refusal}
    busy={desk.isWaiting.value}
    kind={kind}
    confirm={t('VenderMercadoSecundario-1-1-10', 'CONFIRMAR')}
    onConfirm={code => desk.ask(seat => confirmed(seat, Number(code)), { panel: 'news', news })}
  >
    {unsent ? <Refusal why={unsent} /> : <SentTo />}
    <button type="button" class="text-link" onClick={() => desk.ask(SecondaryMarket_ReSendSMS, { panel })}>
      {t('VenderMercadoSecundario-1-1-7', 'Reenviar Código')}
    </button>
  </OneFieldForm>
)

const earned = ({ SecondMarketMax, SexondMarketPercentage }: Str_WalletVantixEvent) =>
  price((SecondMarketMax * SexondMarketPercentage) / 100)

/** Putting the seat of a match on sale, and taking it off again. */
export const marketPanels = {
  sell: ({ desk, subject: { match }, standing }: PanelProps) => (
    <PassSheet
      desk={desk}
      heading={t('WALLET-MARKET-2', 'Vender o lugar?')}
      detail={`${matchText(match)}. ${t('WALLET-MARKET-3', 'Se for vendido, recebes {amount} em saldo.', { amount: earned(match) })}`}
    >
      <p class="small">{t('VenderMercadoSecundario-1-1-29', 'O QM Quelmar não garante a venda do lugar')}</p>
      <p class="small">{sellingLimit()}</p>
      <p class="small">{t('WALLET-MARKET-7', 'Só o podes recuperar se ainda te restar um pedido.')}</p>
      <button type="button" class="text-link" onClick={() => desk.show('rules')}>
        {t('WALLET-PASS-4', 'Regras')}
      </button>
      <Refusal why={standing.refusal} />
      <Button
        busy={desk.isWaiting.value}
        onTap={() => desk.ask(SecondaryMarket_Sell_GenerateCode, { panel: 'sellCode' })}
      >
        {t('WALLET-MARKET-4', 'Receber código por SMS')}
      </Button>
      <Button kind="quiet" onTap={desk.back}>
        {t('WALLET-MARKET-5', 'Ficar com o lugar')}
      </Button>
    </PassSheet>
  ),

  rules: ({ desk }: PanelProps) => (
    <PassSheet desk={desk} heading={t('WALLET-RULES-1', 'Regras do Vantix')}>
      <VantixRules startsWith={1} />
      <Button kind="quiet" onTap={desk.back}>
        {t('WALLET-RULES-8', 'Voltar à venda')}
      </Button>
    </PassSheet>
  ),

  sellCode: (props: PanelProps) => (
    <PassSheet
      desk={props.desk}
      heading={t('WALLET-MARKET-2', 'Vender o lugar?')}
      detail={matchText(props.subject.match)}
    >
      <CodeForm key="sell" {...props} kind="final" confirmed={SecondaryMarket_Sell} news={onSale()} />
    </PassSheet>
  ),

  withdrawCode: (props: PanelProps) => (
    <PassSheet
      desk={props.desk}
      heading={t('WALLET-MARKET-6', 'Recuperar o lugar?')}
      detail={matchText(props.subject.match)}
    >
      <p class="small">{sellingLimit()}</p>
      <CodeForm key="withdraw" {...props} kind="main" confirmed={SecondaryMarket_Recovery} news={withdrawn()} />
    </PassSheet>
  ),
}
