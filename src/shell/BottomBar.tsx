import './BottomBar.css'
import { useRef, useState } from 'preact/hooks'
import { onTheWay } from '../runtime/router'
import { t } from '../runtime/texts'
import { Icon, type IconName } from '../widgets/pictures/Icon'
import { isChosen, isMenuOpen, visit } from './frame_state'
import { barItems, shownOf } from './navigation'

interface ItemProps {
  readonly icon: IconName
  readonly label: string
  readonly isActive: boolean
  /** For the one that opens the menu: whether it is open. */
  readonly isExpanded?: boolean
  readonly count?: number | undefined
  readonly onTap: () => void
}

/** How many things wait behind an item. It shakes when that changes, not when it is first known. */
function Count({ of: count }: { readonly of: number }) {
  const [first] = useState(count)
  const hasChanged = useRef(false)
  hasChanged.current ||= count !== first
  return count > 0 ? (
    <span key={count} class={hasChanged.current ? 'bottom-bar-count changed' : 'bottom-bar-count'}>
      {count}
    </span>
  ) : null
}

const Item = ({ icon, label, isActive, isExpanded, count, onTap }: ItemProps) => (
  <button
    type="button"
    class={isActive ? 'bottom-bar-item active' : 'bottom-bar-item'}
    aria-current={isExpanded === undefined && isActive && 'page'}
    aria-expanded={isExpanded}
    onClick={onTap}
  >
    <Icon name={icon} />
    {label}
    {count !== undefined && <Count of={count} />}
  </button>
)

/** The main areas, under the thumb on every screen. */
export function BottomBar() {
  const isOpen = isMenuOpen.value
  return (
    <nav class="bottom-bar" data-stays aria-label={t('MENU-3-1', 'Principal')}>
      <Item
        icon={isOpen ? 'close' : 'menu'}
        label={isOpen ? t('MENU-3-3', 'Fechar') : t('MENU-3-2', 'Menu')}
        isActive={isOpen}
        isExpanded={isOpen}
        onTap={() => {
          isMenuOpen.value = !isOpen
        }}
      />
      {shownOf(barItems).map(({ icon, text, to, inner = [], count }) => (
        <Item
          key={to.name}
          icon={icon}
          label={text()}
          isActive={(!isOpen || onTheWay.value !== undefined) && [to, ...inner].some(isChosen)}
          count={count?.()}
          onTap={() => visit(to)}
        />
      ))}
    </nav>
  )
}
