import './Menu.css'
import { useEffect, useRef } from 'preact/hooks'
import { isOnline } from '../common/connectivity'
import { spaced } from '../common/formats'
import { Login } from '../common/routes'
import { openShop } from '../common/shop'
import { holdsMember, isSignedIn } from '../common/sign_in'
import { useFirst } from '../core_service/live'
import { select } from '../core_service/query'
import { MEMBER } from '../core_service/tables'
import { useBackKey } from '../runtime/back_key'
import { t } from '../runtime/texts'
import { Crest } from '../widgets/Crest'
import { isHere, isMenuOpen, visit } from './frame_state'
import { menuEntries, purchaseLinks, shownOf, smallEntries } from './navigation'
import { askToSignOut } from './SignOut'

function buy(path: string): void {
  isMenuOpen.value = false
  openShop(path)
}

function Person() {
  const member = useFirst(select(MEMBER), { remember: 'member' })
  return (
    <header class="menu-person">
      <Crest />
      {isSignedIn.value && member ? (
        <p>
          <strong>{`${member.FirstName} ${member.LastName}`}</strong>
          {Number(member.MemberNumber) > 0 &&
            t('MENU-4-1', 'Sócio n.º {number}', { number: spaced(member.MemberNumber) })}
        </p>
      ) : (
        <button type="button" class="menu-small" onClick={() => visit(Login)}>
          {t('MENU-4-2', 'Entrar')}
        </button>
      )}
    </header>
  )
}

/** Everything that the app leads to, between the header and the bottom bar. */
function OpenMenu() {
  const menu = useRef<HTMLDivElement>(null)
  const close = () => {
    isMenuOpen.value = false
  }
  useBackKey(close)
  // Whoever goes by keyboard or by ear goes on inside the menu, and comes back to the button that has opened it.
  useEffect(() => {
    const opener = document.activeElement
    menu.current?.focus()
    const leave = ({ key }: KeyboardEvent) => key === 'Escape' && close()
    addEventListener('keydown', leave)
    return () => {
      removeEventListener('keydown', leave)
      if (opener instanceof HTMLElement) opener.focus()
    }
  }, [])
  return (
    <div ref={menu} class="menu" tabIndex={-1}>
      <Person />
      <nav aria-label={t('MENU-3-2', 'Menu')}>
        <ul class="menu-entries">
          {shownOf(menuEntries).map(({ text, to }) => (
            <li key={to.name}>
              <button type="button" aria-current={isHere(to) && 'page'} onClick={() => visit(to)}>
                {text()}
              </button>
            </li>
          ))}
        </ul>
        <ul class="menu-shop">
          {purchaseLinks.map(({ text, path }) => (
            <li key={path}>
              <button type="button" class="menu-small" disabled={!isOnline.value} onClick={() => buy(path)}>
                {text()}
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
              <button type="button" class="menu-small" onClick={askToSignOut}>
                {t('MENU-4-3', 'Terminar sessão')}
              </button>
            </li>
          )}
        </ul>
      </nav>
    </div>
  )
}

export const Menu = () => (isMenuOpen.value ? <OpenMenu /> : null)
