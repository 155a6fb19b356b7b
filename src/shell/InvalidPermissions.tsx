import { Homescreen } from '../common/routes'
import { back, go } from '../runtime/router'
import { t } from '../runtime/texts'
import { Button } from '../widgets/buttons/Button'
import { Layout } from '../widgets/frame/Layout'
import { Empty } from '../widgets/lists/Empty'

/** Tells a signed-in member that what was asked for is not open to them. */
export default function InvalidPermissions() {
  return (
    <Layout heading={t('PERMISSIONS-1-1', 'Sem acesso')} onBack={() => back(Homescreen)}>
      <Empty
        title={t('PERMISSIONS-1-2', 'A tua conta não tem acesso a esta página.')}
        detail={t('PERMISSIONS-1-3', 'Se achas que devias ter, fala com a secretaria do clube.')}
      >
        <Button onTap={() => go(Homescreen)}>{t('PERMISSIONS-1-4', 'Voltar ao início')}</Button>
      </Empty>
    </Layout>
  )
}
