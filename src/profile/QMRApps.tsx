import './QMRApps.css'
import { InAppBrowserOpen } from '../common/browser'
import { Homescreen } from '../common/routes'
import { device } from '../phone/device'
import { back } from '../runtime/router'
import { t } from '../runtime/texts'
import { Layout } from '../widgets/frame/Layout'
import { Row } from '../widgets/lists/Row'
import { Icon, type IconName } from '../widgets/pictures/Icon'

const playStore = 'https://play.google.com/store/apps/details?id=pt.quelmar.'
const appStore = 'https://apps.apple.com/app/id'

interface App {
  readonly icon: IconName
  readonly title: string
  readonly detail: string
  readonly android: string
  /** Empty where there is none for iPhones. */
  readonly ios: string
}

const apps = (): readonly App[] => [
  {
    icon: 'tv',
    title: t('APP-1-1', 'Quelmar TV'),
    detail: t('APP-1-2', 'Jogos da formação em direto'),
    android: 'tv',
    ios: '1540019121',
  },
  {
    icon: 'people',
    title: t('APP-2-1', 'Quelmar Júnior'),
    detail: t('APP-2-2', 'Passatempos para os mais novos'),
    android: 'junior',
    ios: '1540019122',
  },
  {
    icon: 'gallery',
    title: t('APP-3-1', 'Museu Quelmar'),
    detail: t('APP-3-2', 'Uma visita guiada desde 1912'),
    android: 'museu',
    ios: '1540019123',
  },
  {
    icon: 'statistics',
    title: t('APP-4-1', 'Quelmar Onze'),
    detail: t('APP-4-2', 'Escolhe a equipa de cada jornada'),
    android: 'onze',
    ios: '1540019124',
  },
  {
    icon: 'card',
    title: t('APP-7-1', 'Zolten Balcão'),
    detail: t('APP-7-2', 'Para as lojas que aceitam o cartão'),
    android: 'balcao',
    ios: '',
  },
  {
    icon: 'handball',
    title: t('APP-5-1', 'Quelmar Modalidades'),
    detail: t('APP-5-2', 'Andebol, basquetebol e voleibol'),
    android: 'modalidades',
    ios: '1540019125',
  },
  {
    icon: 'calendar',
    title: t('APP-6-1', 'Campo de férias'),
    detail: t('APP-6-2', 'Inscrições e notícias para os pais'),
    android: 'ferias',
    ios: '1540019126',
  },
]

/** The club's other apps, each with its page in the store of this phone. */
export default function QMRApps() {
  const isApple = device.system() === 'iOS'
  return (
    <Layout heading={t('APP-0-1', 'Outras aplicações')} onBack={() => back(Homescreen)}>
      <div class="list">
        {apps()
          .filter(({ ios }) => ios || !isApple)
          .map(({ icon, title, detail, android, ios }) => (
            <Row
              key={android}
              start={
                <span class="qmr-apps-picture">
                  <Icon name={icon} />
                </span>
              }
              title={title}
              detail={detail}
              end={<Icon name="external" />}
              onTap={() => InAppBrowserOpen({ Link: isApple ? appStore + ios : playStore + android })}
            />
          ))}
      </div>
    </Layout>
  )
}
