import './Wizzard.css'
import type { ComponentChildren } from 'preact'
import { useLayoutEffect, useRef } from 'preact/hooks'
import { t } from '../runtime/texts'
import { Layout } from '../widgets/frame/Layout'
import { Icon } from '../widgets/pictures/Icon'

/** The heading that all of the assembly has. */
export const Card_Header = () => <span class="wizzard-heading">{t('ASSEMBLY-2-1', 'Assembleia geral')}</span>

interface WizzardProps {
  readonly Number: number
  readonly Description: string
  /** The screen's own heading is read out then; from then on, each step's. */
  readonly isOpening?: boolean
  /** One sentence below it. */
  readonly detail?: ComponentChildren
  readonly onBack: () => void
  readonly footer?: ComponentChildren
  readonly children: ComponentChildren
}

/** A step of the wizard: its number stands in the header. */
export function Wizzard(props: WizzardProps) {
  const { Number: number, Description, isOpening, detail, onBack, footer, children } = props
  const title = useRef<HTMLHeadingElement>(null)
  useLayoutEffect(() => {
    if (!isOpening) title.current?.focus()
    scrollTo(0, 0)
  }, [])
  return (
    <Layout
      heading={<Card_Header />}
      onBack={onBack}
      actions={<span class="wizzard-number">{t('ASSEMBLY-2-2', '{number} de 3', { number })}</span>}
      footer={footer}
    >
      <div class="wizzard-head">
        <h2 ref={title} tabIndex={-1}>
          {Description}
        </h2>
        {detail && <p class="soft">{detail}</p>}
      </div>
      {children}
    </Layout>
  )
}

interface StepValidationProps {
  readonly Step: number
  readonly StepDescription: string
  readonly Message: string
  readonly onBack: () => void
  /** One `Button`, where something can be done about it. */
  readonly children?: ComponentChildren
}

/** A step at which the road ends. */
export const Step_Validation = ({ Step, StepDescription, Message, onBack, children }: StepValidationProps) => (
  <Wizzard Number={Step} Description={StepDescription} onBack={onBack}>
    <p>{Message}</p>
    {children}
  </Wizzard>
)

/** Why the last request came to nothing. */
export const Refusal = ({ text }: { readonly text: string }) => (
  <p class="wizzard-refusal" role="alert" hidden={!text}>
    <Icon name="warning" size={20} />
    {text}
  </p>
)
