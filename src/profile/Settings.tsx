import { isClubMember, member } from '../common/account/member_row'
import { spaced } from '../common/formats'
import {
  Favorites,
  Homescreen,
  Language,
  Newsletters,
  Notification,
  Opt_Movements,
  PersonalData,
} from '../common/routes'
import { openShop } from '../common/shop'
import { useSync } from '../common/use_sync'
import { stateOfAll, useLive } from '../core_service/live'
import { MEMBER } from '../core_service/tables'
import { ZoltenBalance } from '../partners/ZoltenBalance'
import { blank } from '../runtime/record'
import { back, go } from '../runtime/router'
import { t } from '../runtime/texts'
import { memberCard } from '../wallet/entries/cards'
import { balance, passes } from '../wallet/queries'
import { refreshCard } from '../wallet/sync'
import { Layout } from '../widgets/frame/Layout'
import { Placeholder } from '../widgets/lists/Placeholder'
import { Row } from '../widgets/lists/Row'
import { Icon } from '../widgets/pictures/Icon'
import { FullLine } from '../widgets/texts/FullLine'
import { AboutApp } from './AboutApp'
import { ClearData } from './ClearData'
import { askToSignOut } from './SignOut'
import { UserProfilePicture } from './UserProfilePicture'

const forward = <Icon name="forward" />

const inner = [
  { text: () => t('PROFILE-1-1', 'Dados Pessoais'), to: PersonalData },
  { text: () => t('FAVORITES-1-1', 'Favoritos'), to: Favorites },
  { text: () => t('PROFILE-3-1', 'Newsletters'), to: Newsletters },
  { text: () => t('NOTIFICATION-1-1', 'Notificações'), to: Notification },
  { text: () => t('PROFILE-1-6-8', 'Idioma'), to: Language },
]

/** The member's number, picture and card, and what the member may do with the app on this phone. */
export default function Settings() {
  const found = useLive(member)
  const [person = blank(MEMBER)] = found.rows
  const cards = useLive(balance)
  const [card] = cards.rows
  const held = useLive(passes)
  // The card's own screen asks for the fees, too, before it tells the balance.
  const OverdueInstalments =
    memberCard(person).User_Info.IsMissingPayment || (held.rows[0]?.OverdueInstalments ?? false)
  const refresh = useSync(refreshCard)
  return (
    <Layout heading={t('SETTINGS-1-1', 'Definições')} onBack={() => back(Homescreen)}>
      {/* All at once: a card that came later would push the rows down, away from the finger. */}
      {stateOfAll(found, cards, held) === 'waiting' ? (
        <Placeholder rows={8} />
      ) : (
        <>
          {isClubMember(person.MemberNumber) && (
            <FullLine>{`${t('SETTINGS-1-1-1', 'Sócio Nº')} ${spaced(person.MemberNumber)}`}</FullLine>
          )}
          <div class="list">
            <UserProfilePicture />
            {card ? (
              <ZoltenBalance balance={card} AdmissionOn={person.AdmitionOn} isOverdueInstalments={OverdueInstalments} />
            ) : (
              isClubMember(person.MemberNumber) &&
              !refresh.isOver && <Placeholder height={OverdueInstalments ? 71 : 135} />
            )}
            <Row
              title={t('Transaccoes-1-3', 'Movimentos')}
              end={forward}
              onTap={() => go(Opt_Movements, { OverdueInstalments })}
            />
            {inner.map(({ text, to }) => (
              <Row key={to.name} title={text()} end={forward} onTap={() => go(to)} />
            ))}
            <Row
              title={t('SETTINGS-2-1', 'Consentimentos')}
              detail={t('SETTINGS-2-2', 'Abre a página do clube')}
              end={<Icon name="external" />}
              onTap={() => openShop('/perfil#tab-gdpr')}
            />
            <ClearData />
            <Row title={t('MENU-4-3', 'Terminar sessão')} end={<Icon name="logout" />} onTap={askToSignOut} />
          </div>
          <AboutApp />
        </>
      )}
    </Layout>
  )
}
