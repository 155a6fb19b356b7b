import type { ComponentChildren } from 'preact'
import { Homescreen } from '../../common/routes'
import { go } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { IconButton } from '../../widgets/buttons/IconButton'
import { ReturnBar } from '../../widgets/frame/ReturnBar'

interface Layout_StoreCartProps {
  readonly children: ComponentChildren
  /** What it costs, and the way on. */
  readonly footer: ComponentChildren
  /** What lies over the basket: a question, or the search for a country. */
  readonly overlay: ComponentChildren
}

/** The basket stands for itself: a cross closes it, wherever it was opened from. */
export const Layout_StoreCart = ({ children, footer, overlay }: Layout_StoreCartProps) => (
  <div class="layout">
    <header class="layout-header">
      <ReturnBar
        title={<h1>{t('SHOP-2-7-2', 'Carrinho')}</h1>}
        right={<IconButton icon="close" label={t('MENU-3-3', 'Fechar')} onTap={() => go(Homescreen)} />}
        borderBottom={false}
      />
    </header>
    <main class="layout-content">{children}</main>
    {footer && <footer class="layout-footer">{footer}</footer>}
    {overlay}
  </div>
)
