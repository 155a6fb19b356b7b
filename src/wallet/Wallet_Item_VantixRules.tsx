import './Wallet_Item_VantixRules.css'
import { useState } from 'preact/hooks'
import { Wallet } from '../common/routes'
import { back } from '../runtime/router'
import { t } from '../runtime/texts'
import { Layout } from '../widgets/Layout'
import { Tabs } from '../widgets/Tabs'
import { lendingLimit, sellingLimit } from './wording'

const Rules = ({ lines }: { readonly lines: readonly string[] }) => (
  <ol>
    {lines.map(line => (
      <li key={line}>{line}</li>
    ))}
  </ol>
)

/** The rules for lending the seat of a season pass, and for selling it. */
export default function Wallet_Item_VantixRules() {
  const [active, setActive] = useState(0)
  return (
    <Layout heading={t('WALLET-RULES-1', 'Regras do Vantix')} onBack={() => back(Wallet)}>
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
                      'Podes pôr o teu lugar à venda nos canais do QM Quelmar, até ao prazo de cada jogo.',
                    ),
                    t('WALLET-RULES-6', 'A venda e a recuperação confirmam-se com um código que recebes por SMS.'),
                    t(
                      'WALLET-RULES-7',
                      'Enquanto não for vendido, podes recuperar o lugar. Depois da venda recebes o valor em saldo.',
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
    </Layout>
  )
}
