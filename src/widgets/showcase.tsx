/** All components in all their states, for those who build screens. */
import './theme.css'
import './showcase.css'
import { signal } from '@preact/signals'
import { type ComponentChildren, render } from 'preact'
import { pause } from '../runtime/in_time'
import { tell } from '../runtime/messages'
import { Button } from './buttons/Button'
import { Chip, Chips } from './buttons/Chip'
import { IconButton } from './buttons/IconButton'
import { Field } from './fields/Field'
import { Select } from './fields/Select'
import { Switch } from './fields/Switch'
import { TextArea } from './fields/TextArea'
import { Layout } from './frame/Layout'
import { Messages } from './frame/Messages'
import { ReturnBar } from './frame/ReturnBar'
import { Sheet } from './frame/Sheet'
import { SwipeHeader } from './frame/SwipeHeader'
import { Tabs } from './frame/Tabs'
import { Empty } from './lists/Empty'
import { Expandable } from './lists/Expandable'
import { List } from './lists/List'
import { Placeholder } from './lists/Placeholder'
import { Row } from './lists/Row'
import { Crest } from './pictures/Crest'
import { drawings } from './pictures/drawings'
import { Icon, type IconName } from './pictures/Icon'
import { Picture } from './pictures/Picture'
import { PrintedShirt } from './pictures/PrintedShirt'
import { SocialIcon } from './pictures/SocialIcon'
import { Badge } from './surfaces/Badge'
import { Card } from './surfaces/Card'
import { Plate } from './surfaces/Plate'
import { ProgressCircleCustom } from './surfaces/ProgressCircleCustom'
import { RedField } from './surfaces/RedField'
import { Tile } from './surfaces/Tile'
import { FullLine } from './texts/FullLine'
import { TouchExamples } from './touch/examples'

const name = signal('Inês Barrocas')
const email = signal('ines.barrocas@')
const size = signal('M')
const country = signal('')
const newsletters = signal(true)
const tab = signal(0)
const competition = signal(1)
const feed = signal(0)
const isAsking = signal(false)

const competitions = ['Campeonato', 'Taça', 'Liga Europeia']
const nothing = () => {}
const nobody = () => null
const photo = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 300 150"><path fill="#9b948f" d="M0 0h300v150H0z"/><path fill="none" stroke="#fff" stroke-width="4" d="M30 0v110h240V0M95 0v50h110V0"/></svg>',
)}`

interface PartProps {
  readonly name: string
  readonly children: ComponentChildren
}

const Part = ({ name, children }: PartProps) => (
  <section class="showcase-part stack">
    <h2>{name}</h2>
    {children}
  </section>
)

const Match = ({ isLive, score }: { readonly isLive: boolean; readonly score: string }) => (
  <div class="edge-to-edge">
    <RedField isLive={isLive} onTap={nothing}>
      <span class="between">
        <span class="small-strong">Campeonato, 15.ª jornada</span>
        {isLive && <Plate>71′</Plate>}
      </span>
      <FullLine isNarrow={/\d\d/.test(score)}>{score}</FullLine>
      <span class="between heading">
        <span>Quelmar</span>
        <span>Vilarém</span>
      </span>
    </RedField>
  </div>
)

const failed = { isOver: true, hasFailed: true, again: async () => {} }

const Texts = () => (
  <>
    <Part name="Lista">
      <List of={{ state: 'ready', rows: ['Duarte Selas renova até 2030', 'Bilhetes para a meia-final'] }} empty="">
        {title => (
          <Row key={title} title={title} detail="Há 2 horas" end={<Picture address={photo} />} onTap={nothing} />
        )}
      </List>
      <Row
        start="67′"
        title="Golo de Tomé Varela"
        detail="Remate cruzado, à entrada da área"
        end={<Icon name="ball" />}
      />
      <Row title="Padaria Molhe" detail="Ontem" end="€ 0,18" />
      <Row title="Pontos" end={<Plate>Expiram hoje</Plate>} />
      <Row title="Idioma" detail="Português" end={<Icon name="forward" />} onTap={nothing} />
    </Part>
    <Part name="Lista à espera, falhada, vazia, não chegada, incompleta">
      <List of={{ state: 'waiting', rows: [] }} empty="">
        {nobody}
      </List>
      <List of={{ state: 'failed', rows: [] }} empty="">
        {nobody}
      </List>
      <List of={{ state: 'ready', rows: [] }} empty="Sem jogos marcados">
        {nobody}
      </List>
      <List of={{ state: 'ready', rows: [] }} refresh={failed} empty="">
        {nobody}
      </List>
      <List of={{ state: 'ready', rows: ['Duarte Selas renova até 2030'] }} refresh={failed} empty="">
        {title => <Row key={title} title={title} />}
      </List>
      <Empty title="O carrinho está vazio" detail="A camisola principal já chegou à loja.">
        <Button onTap={nothing}>Ver a loja</Button>
      </Empty>
      <Placeholder height={200} />
    </Part>
    <Part name="Secção">
      <Expandable heading="Guarda-redes" isOpen>
        <Row title="Ivo Lameira" end="1" />
      </Expandable>
      <Expandable heading="Defesas">
        <Row title="Rui Penedo" end="4" />
      </Expandable>
    </Part>
  </>
)

const Controls = () => (
  <>
    <Part name="Botões">
      <Button onTap={() => tell('Adicionado ao carrinho.', 'success')}>Adicionar ao carrinho</Button>
      <Button kind="quiet" icon="share" onTap={() => tell('Não foi possível partilhar.', 'error')}>
        Partilhar
      </Button>
      <Button kind="final" onTap={() => (isAsking.value = true)}>
        Vender por 22,00 €
      </Button>
      <Button disabled>Guardar</Button>
      <Button busy>A guardar</Button>
    </Part>
    <Part name="Campos">
      <Field label="Nome" value={name.value} onInput={value => (name.value = value)} />
      <Field label="Data de nascimento" value="14 de março de 1991" locked="Só a secretaria pode alterar." />
      <Field
        label="Email"
        value={email.value}
        inputMode="email"
        error={/@\w/.test(email.value) ? undefined : 'O email está incompleto.'}
        onInput={value => (email.value = value)}
      />
      <Select
        label="País"
        value={country.value}
        options={[
          { value: 'PT', label: 'Portugal' },
          { value: 'ES', label: 'Espanha' },
        ]}
        onChange={value => (country.value = value)}
      />
      <TextArea label="Comentário" value="" onInput={nothing} />
      <Chips label="Tamanho">
        {['S', 'M', 'L', 'XL', 'XXL'].map(each => (
          <Chip key={each} selected={each === size.value} soldOut={each === 'XXL'} onTap={() => (size.value = each)}>
            {each}
          </Chip>
        ))}
      </Chips>
      <Switch label="Receber notícias por email" on={newsletters.value} onChange={on => (newsletters.value = on)} />
      <Switch label="Notificações" on={false} disabled onChange={nothing} />
    </Part>
  </>
)

const Groups = () => (
  <>
    <Part name="Separadores">
      <Tabs
        active={tab.value}
        onTabChange={active => (tab.value = active)}
        tabs={[
          {
            title: 'Ao minuto',
            content: <Row start="46′" title="Começa a segunda parte" end={<Icon name="play" />} />,
          },
          { title: 'Equipas', content: <Row title="Quelmar" detail="4-3-3" /> },
          { title: 'Números', content: <Row title="Remates" end="12" /> },
          { title: 'Classificação', content: <Row start="1" title="Quelmar" end="35" /> },
        ]}
      />
    </Part>
    <Part name="Barras">
      <SwipeHeader
        title={competitions[competition.value]}
        onPrevious={competition.value > 0 ? () => competition.value-- : undefined}
        onNext={competition.value < 2 ? () => competition.value++ : undefined}
        tabs={{ titles: ['Vídeos', 'Notícias'], active: feed.value, onTabChange: active => (feed.value = active) }}
      />
      <div class="edge-to-edge">
        <ReturnBar title="Comentários" right={<IconButton icon="close" label="Fechar" onTap={nothing} />} />
      </div>
    </Part>
    <Part name="Carteira">
      <div class="edge-to-edge">
        <Card name="Cartão de sócio" detail="N.º 18 442" onTap={nothing} />
        <Card name="Vantix" detail="Lugar N12, Q, 14" onTap={nothing} />
        <Card name="Bilhetes" detail="Vilarém, hoje 20:30" isLit onTap={nothing}>
          <FullLine>Porta 7</FullLine>
          <Button kind="onRed" icon="tag">
            Vender lugar
          </Button>
        </Card>
      </div>
    </Part>
    <Part name="Quadro">
      <Tile picture={photo} title="Vota até domingo, às 20h" detail="Assembleia geral" onTap={nothing} />
      <Picture address="" />
      <PrintedShirt address="/produtos/shirt-home-back.webp" name="Barrocas" number="8" />
    </Part>
  </>
)

const Signs = () => (
  <Part name="Sinais">
    <p class="showcase-signs">
      <Crest /> <Plate>71′</Plate> <Badge count={2} /> <Badge count={120} /> <SocialIcon sourceName="YoutubeVideos" />{' '}
      <span style={{ width: '84px' }}>
        <ProgressCircleCustom Progress={74} gameTime={67} halfGame={false} resultHome={2} resultAway={1} />
      </span>
    </p>
    <p class="showcase-signs">
      {Object.keys(drawings).map(each => (
        <span key={each}>
          <Icon name={each as IconName} /> {each}
        </span>
      ))}
    </p>
  </Part>
)

const Showcase = () => (
  <>
    <Layout
      heading="Componentes"
      actions={<IconButton icon="search" label="Pesquisar" onTap={nothing} />}
      footer={<Button>Adicionar ao carrinho</Button>}
      onPullToRefresh={() => pause(1000)}
      overlay={
        isAsking.value && (
          <Sheet
            heading="Vender o lugar?"
            detail="Deixa de poder entrar com ele."
            onClose={() => (isAsking.value = false)}
          >
            <Button kind="final" onTap={() => (isAsking.value = false)}>
              Vender por 22,00 €
            </Button>
            <Button kind="quiet" onTap={() => (isAsking.value = false)}>
              Ficar com o lugar
            </Button>
          </Sheet>
        )
      }
    >
      <Match isLive score="2 - 1" />
      <Match isLive={false} score="10 - 2" />
      <Texts />
      <Controls />
      <Groups />
      <Part name="Com o dedo">
        <TouchExamples />
      </Part>
      <Signs />
    </Layout>
    <Messages />
  </>
)

const page = document.getElementById('app')
if (page) render(<Showcase />, page)
