import './Menu.css'
import { useEffect, useRef } from 'preact/hooks'
import { AssemblyMenus } from '../assembly/menu'
import { isClubMember, member } from '../common/account/member_row'
import { isOnline } from '../common/connectivity'
import { Login, Settings } from '../common/routes'
import { holdsMember, isSignedIn } from '../common/sign_in'
import { useFirst } from '../core_service/live'
import { askToSignOut } from '../profile/SignOut'
import { UserMenu } from '../profile/UserMenu'
import { useBackKey } from '../runtime/back_key'
import { giveFocus, useWayBack } from '../runtime/focus'
import { t } from '../runtime/texts'
import { buyForWallet } from '../wallet/buy'
import { Crest } from '../widgets/pictures/Crest'
import { isChosen, isMenuOpen, visit } from './frame_state'
import { menuEntries, purchaseLinks, shownOf, smallEntries } from './navigation'

function buy(path: string): void {
  isMenuOpen.value = false
  buyForWallet(path)
}

const Person = () => (
  <header class="menu-person">
    {isSignedIn.value ? (
      <UserMenu onSettings={() => visit(Settings)} />
    ) : (
      <>
        <Crest />
        <button type="button" class="menu-small" onClick={() => visit(Login)}>
          {t('MENU-4-2', 'Entrar')}
        </button>
      </>
    )}
  </header>
)

function signOut(): void {
  isMenuOpen.value = false
  askToSignOut()
}

/** Everything that the app leads to, between the header and the bottom bar. */
function OpenMenu() {
  const menu = useRef<HTMLElement>(null)
  const close = () => {
    isMenuOpen.value = false
  }
  useBackKey(close)
  const isMember = isClubMember(useFirst(member)?.MemberNumber)
  const shownLinks = purchaseLinks.filter(({ isJoining }) => !(isJoining && isMember))
  useWayBack(menu)
  // Whoever goes by keyboard or by ear goes on inside the menu.
  useEffect(() => {
    giveFocus(menu.current)
    const leave = ({ key }: KeyboardEvent) => key === 'Escape' && close()
    addEventListener('keydown', leave)
    return () => removeEventListener('keydown', leave)
  }, [])
  return (
    <nav ref={menu} class="menu" tabIndex={-1} aria-label={t('MENU-3-2', 'Menu')}>
      <Person />
      <ul class="menu-entries">
        {shownOf(menuEntries).map(({ text, to }) => (
          <li key={to.name}>
            <button type="button" aria-current={isChosen(to) && 'page'} onClick={() => visit(to)}>
              {text()}
            </button>
          </li>
        ))}
      </ul>
      <ul class="menu-shop">
        {shownLinks.map(({ text, detail, path }) => (
          <li key={path}>
            <button type="button" class="menu-small" disabled={!isOnline.value} onClick={() => buy(path)}>
              {text()}
              {detail && <small>{detail()}</small>}
            </button>
          </li>
        ))}
      </ul>
      <ul class="menu-others">
        {shownOf(smallEntries).map(({ text, to }) => (
          <li key={to.name}>
            <button type="button" class="menu-small" onClick={() => visit(to)}>
              {text()}
            </button>
          </li>
        ))}
        {holdsMember.value && (
          <li>
            <button type="button" class="menu-small" onClick={signOut}>
              {t('MENU-4-3', 'Terminar sessão')}
            </button>
          </li>
        )}
      </ul>
    </nav>
  )
}

export function Menu() {
  // Asked before it opens, too, so that its entries stand still.
  useEffect(() => {
    AssemblyMenus()
  }, [isMenuOpen.value])
  return isMenuOpen.value ? <OpenMenu /> : null
}
