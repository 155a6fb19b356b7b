import { InAppBrowserOpen, webAddress } from '../common/browser'
import { Homescreen, type ScreenBrowser as route } from '../common/routes'
import { openShop } from '../common/shop'
import { back, type InputsOf } from '../runtime/router'
import { t } from '../runtime/texts'
import { Button } from '../widgets/buttons/Button'
import { Layout } from '../widgets/frame/Layout'
import { Empty } from '../widgets/lists/Empty'

/**
 * Leads to a web page. The address may come from a link that anybody has made, so the person sees where it goes, and
 * decides; a path alone is a page of the club's own site.
 */
export default function ScreenBrowser({ url }: InputsOf<typeof route>) {
  const isClubs = /^\/(?!\/)/.test(url)
  const site = isClubs ? 'Quelmar' : url && webAddress(url)?.host
  return (
    <Layout heading={site ?? ''} onBack={() => back(Homescreen)}>
      {site ? (
        <Empty title={t('BROWSER-2-1', 'Esta página abre por cima da aplicação.')}>
          <Button onTap={() => (isClubs ? openShop(url) : InAppBrowserOpen({ Link: url }))}>
            {t('BROWSER-2-2', 'Abrir {site}', { site })}
          </Button>
        </Empty>
      ) : (
        <Empty title={t('BROWSER-2-3', 'Este endereço não é de uma página na Internet.')} />
      )}
    </Layout>
  )
}
