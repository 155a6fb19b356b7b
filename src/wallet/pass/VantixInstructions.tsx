import './VantixInstructions.css'
import type { ComponentChildren } from 'preact'
import { t } from '../../runtime/texts'
import { Button } from '../../widgets/buttons/Button'
import { Carousel } from '../../widgets/touch/Carousel'
import { EntryCode } from '../codes/EntryCode'
import { FullView } from '../entries/FullView'
import { calm, lendingLimit, sellingLimit } from '../wording'

interface SlideProps {
  /** A piece of the wallet as it is. */
  readonly picture: ComponentChildren
  readonly title: string
  readonly lines: readonly string[]
}

const Slide = ({ picture, title, lines }: SlideProps) => (
  <div class="vantix-instructions-slide">
    <div class="vantix-instructions-picture" inert>
      {picture}
    </div>
    <h2>{calm(title)}</h2>
    {lines.map(line => (
      <p key={line}>{calm(line)}</p>
    ))}
  </div>
)

/** What a season pass is good for, in three pictures. */
export const VantixInstructions = ({ onBack }: { readonly onBack: () => void }) => (
  <FullView title={t('WALLET-PASS-3', 'Como funciona')} onBack={onBack}>
    <Carousel label={t('WALLET-PASS-3', 'Como funciona')}>
      <Slide
        picture={
          <div class="vantix-instructions-card">
            <span class="entry-code-box">
              <EntryCode text="Vantix" />
            </span>
          </div>
        }
        title={t('MercadoSecundario-1-1-4', '1. ENTRAR NO ESTÁDIO')}
        lines={[t('MercadoSecundario-1-1-5', 'ACEDE AO ESTÁDIO EM DIA DE JOGO COM O TEU VANTIX VIRTUAL')]}
      />
      <Slide
        picture={
          <>
            <Button kind="quiet" icon="telephone">
              {t('VANTIX-2-7', 'Telemóvel')}
            </Button>
            <Button kind="quiet" icon="memberCard">
              {t('VANTIX-2-8', 'Nº de Sócio')}
            </Button>
            <Button kind="quiet" icon="mail">
              {t('VANTIX-2-9', 'Email')}
            </Button>
          </>
        }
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
        picture={
          <>
            <strong class="heading">{t('WALLET-MARKET-2', 'Vender o lugar?')}</strong>
            <Button icon="tag">{t('MercadoSecundario-1-1-3', 'Vender')}</Button>
          </>
        }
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
