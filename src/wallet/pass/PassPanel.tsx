import type { VNode } from 'preact'
import { isSignedIn } from '../../common/sign_in'
import { BackStep } from '../../runtime/back_key'
import { t } from '../../runtime/texts'
import { Button } from '../../widgets/buttons/Button'
import { SignInButton } from '../../widgets/buttons/SignIn'
import { marketPanels } from '../market/market_panels'
import { sharePanels } from '../sharing/share_panels'
import { PassSheet } from './PassSheet'
import { type PanelProps, type PassDesk, panelsBehind } from './pass_steps'

const panels = {
  ...sharePanels,
  ...marketPanels,
  news: ({ desk, standing: { news = '' } }: PanelProps) => (
    <PassSheet desk={desk} heading={news} isCapitals={isSignedIn.value}>
      {!isSignedIn.value && <SignInButton />}
      <Button kind={isSignedIn.value ? 'main' : 'quiet'} onTap={desk.back}>
        {t('VenderMercadoSecundario-1-1-11', 'FECHAR')}
      </Button>
    </PassSheet>
  ),
}

/** What the member is asked, or told, about the seat of a match. */
export function PassPanel({ desk }: { readonly desk: PassDesk }): VNode | null {
  const standing = desk.standing.value
  const subject = desk.subject.value
  if (!standing.panel || !subject) return null
  return (
    <>
      {/* Called, not drawn as a component of its own: the sheet stays where it is from one panel to the next. */}
      {panels[standing.panel]({ desk, subject, standing })}
      {panelsBehind(standing.panel).map(panel => (
        <BackStep key={panel} onBack={desk.back} />
      ))}
    </>
  )
}
