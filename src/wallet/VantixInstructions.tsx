import './VantixInstructions.css'
import { t } from '../runtime/texts'
import { Icon, type IconName } from '../widgets/Icon'
import { Carousel } from '../widgets/touch/Carousel'
import { FullView } from './FullView'
import { lendingLimit, sellingLimit } from './wording'

interface SlideProps {
  readonly picture: IconName
  readonly title: string
  readonly lines: readonly string[]
}

const Slide = ({ picture, title, lines }: SlideProps) => (
  <div class="instruction">
    <Icon name={picture} size={160} />
    <h2>{title}</h2>
    {lines.map(line => (
      <p key={line}>{line}</p>
    ))}
  </div>
)

/** What a season pass is good for, in three pictures. */
export const VantixInstructions = ({ onBack }: { readonly onBack: () => void }) => (
  <FullView title={t('WALLET-PASS-3', 'Como funciona')} onBack={onBack}>
    <Carousel label={t('WALLET-PASS-3', 'Como funciona')}>
      <Slide
        picture="seasonPass"
        title={t('MercadoSecundario-1-1-4', '1. ENTRAR NO ESTÁDIO')}
        lines={[t('MercadoSecundario-1-1-5', 'ACEDE AO ESTÁDIO EM DIA DE JOGO COM O TEU VANTIX VIRTUAL')]}
      />
      <Slide
        picture="share"
        title={t('MercadoSecundario-1-1-6', '2. PARTILHAR LUGAR')}
        lines={[
          t(
            'MercadoSecundario-1-1-7',
            'QUANDO NÃO PUDERES VIR APOIAR O QUELMAR, PODERÁS EMPRESTAR O TEU VANTIX A UM AMIGO OU FAMILIAR VIA APP',
          ),
          lendingLimit(),
        ]}
      />
      <Slide
        picture="tag"
        title={t('MercadoSecundario-1-1-9', '3. VENDER LUGAR')}
        lines={[
          t(
            'MercadoSecundario-1-1-10',
            'PODERÁS COLOCAR O TEU LUGAR DO VANTIX À VENDA NOS CANAIS DO QM QUELMAR, APÓS A VENDA DO MESMO RECEBERÁS O VALOR EM SALDO. O QM QUELMAR NÃO GARANTE A VENDA DO TEU LUGAR',
          ),
          sellingLimit(),
        ]}
      />
    </Carousel>
  </FullView>
)
