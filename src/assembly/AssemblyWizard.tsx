import type { ComponentType } from 'preact'
import { useEffect, useState } from 'preact/hooks'
import { Homescreen } from '../common/routes'
import { useSync } from '../common/use_sync'
import { BackStep } from '../runtime/back_key'
import { back } from '../runtime/router'
import { t } from '../runtime/texts'
import { Button } from '../widgets/buttons/Button'
import { Messages, type MessagesProps } from './Messages'
import { Step_Autentication } from './Step_Autentication'
import { Step_ConfirmationCode } from './Step_ConfirmationCode'
import { useStepMotion } from './step_motion'
import { Step_Validation } from './Wizzard'
import { openWizard, type Purpose, type Wizard } from './wizard'

/** What tells the screen of the vote from that of the registration. */
export interface AssemblyScreen extends Purpose {
  readonly IsVoting: boolean
  /** The step between the identification and the code. */
  readonly Choice: ComponentType<{ readonly wizard: Wizard }>
  /** What stands there before the period begins, and after it, when one can still ask what became of one's part. */
  readonly closed: () => MessagesProps
  readonly ended: () => MessagesProps
  readonly ask: () => string
}

const leave = () => back(Homescreen)

const NotElegible = ({ reason, onBack }: { readonly reason: string; readonly onBack: () => void }) => (
  <Step_Validation
    Step={2}
    StepDescription={t('ASSEMBLY-2-3', 'Não podes participar')}
    Message={reason}
    onBack={onBack}
  />
)

export function AssemblyWizard({ screen }: { readonly screen: AssemblyScreen }) {
  const [wizard] = useState(() => openWizard(screen))
  const [isAsking, setAsking] = useState(false)
  useSync(wizard.refresh)
  useEffect(() => wizard.leave, [])

  const step = wizard.step.value
  const voter = wizard.voter.value
  const isRecorded = step > 1 && voter?.[screen.done]
  const isMissed = step > 1 && voter && wizard.isOver() && !wizard.isUnsure.value
  useStepMotion(isRecorded || isMissed ? 4 : step)
  if (isRecorded) return <Messages {...screen.recorded(voter)} />
  if (isMissed) return <Messages {...screen.missed()} />
  if (wizard.isOver() && step === 1 && !isAsking) {
    return (
      <Messages {...screen.ended()}>
        <Button kind="quiet" onTap={() => setAsking(true)}>
          {screen.ask()}
        </Button>
      </Messages>
    )
  }
  const { IsClosed, IsOpen } = wizard.period.value
  if (IsClosed && !IsOpen) return <Messages {...screen.closed()} />
  if (!voter || step === 1) {
    const isOpening = !voter && !isAsking
    return <Step_Autentication wizard={wizard} IsVoting={screen.IsVoting} isOpening={isOpening} onBack={leave} />
  }
  return (
    <>
      {!voter.IsElegible && <NotElegible reason={voter.MsgNotElegible} onBack={wizard.back} />}
      {voter.IsElegible && step === 2 && <screen.Choice wizard={wizard} />}
      {step === 3 && <Step_ConfirmationCode wizard={wizard} />}
      <BackStep key={2} onBack={wizard.back} />
      {step === 3 && <BackStep key={3} onBack={wizard.back} />}
    </>
  )
}
