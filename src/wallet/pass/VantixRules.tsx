import './VantixRules.css'
import { useState } from 'preact/hooks'
import { t } from '../../runtime/texts'
import { Tabs } from '../../widgets/frame/Tabs'
import { lendingLimit, sellingLimit } from '../wording'

const Rules = ({ lines }: { readonly lines: readonly string[] }) => (
  <ol>
    {lines.map(line => (
      <li key={line}>{line}</li>
    ))}
  </ol>
)

interface VantixRulesProps {
  /** What the person has in mind comes first: 0 is lending, 1 selling. */
  readonly startsWith?: 0 | 1
}

/** The rules for lending the seat of a season pass, and for selling it. */
export function VantixRules({ startsWith = 0 }: VantixRulesProps) {
  const [active, setActive] = useState<number>(startsWith)
  return (
    <div class="vantix-rules">
      <Tabs
        active={active}
        onTabChange={setActive}
        tabs={[
          {
            title: t('RegrasPartilhaVantix-1-1-1', 'PARTILHA'),
            content: (
              <Rules
                lines={[
                  t('WALLET-RULES-2', 'Podes emprestar o teu lugar, jogo a jogo, a quem tenha conta na aplicação.'),
                  t(
                    'WALLET-RULES-3',
                    'Quem o recebe entra com o código da sua própria carteira. O teu lugar fica ocupado.',
                  ),
                  t(
                    'WALLET-RULES-4',
                    'Até ao início do jogo podes recuperar o lugar, e quem o recebeu pode devolvê-lo.',
                  ),
                  lendingLimit(),
                ]}
              />
            ),
          },
          {
            title: t('RegrasMercadoSecundário-1-1', 'MERCADO SECUNDÁRIO'),
            content: (
              <Rules
                lines={[
                  t(
                    'WALLET-RULES-5',
                    'Podes pôr o teu lugar à venda nos canais do QM Quelmar, até ao fim do prazo de cada jogo.',
                  ),
                  t('WALLET-RULES-6', 'A venda e a recuperação confirmam-se com um código que recebes por SMS.'),
                  t(
                    'WALLET-RULES-7',
                    'Enquanto não for vendido, podes recuperar o lugar, se ainda te restar um pedido. Depois da venda recebes o valor em saldo.',
                  ),
                  t('VenderMercadoSecundario-1-1-29', 'O QM Quelmar não garante a venda do lugar'),
                  sellingLimit(),
                ]}
              />
            ),
          },
        ]}
      />
    </div>
  )
}
