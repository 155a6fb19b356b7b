import { Wallet } from '../../common/routes'
import { back } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { Layout } from '../../widgets/frame/Layout'
import { VantixRules } from './VantixRules'

export default function Wallet_Item_VantixRules() {
  return (
    <Layout heading={t('WALLET-RULES-1', 'Regras do Vantix')} onBack={() => back(Wallet)}>
      <VantixRules />
    </Layout>
  )
}
