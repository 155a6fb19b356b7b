import './Step_Autentication.css'
import { useState } from 'preact/hooks'
import { isOnline } from '../common/connectivity'
import { t } from '../runtime/texts'
import { Button } from '../widgets/buttons/Button'
import { Field } from '../widgets/fields/Field'
import { Icon, type IconName } from '../widgets/pictures/Icon'
import { ReCaptcha } from './ReCaptcha'
import { Refusal, Wizzard } from './Wizzard'
import type { Wizard } from './wizard'

/** The same in every language. */
const information: Readonly<Record<'vote' | 'registration', readonly (readonly [IconName, string])[]>> = {
  vote: [
    ['information', 'Encontra-se a decorrer a votação da Assembleia Geral.'],
    ['memberCard', 'Votação só disponível só para os Sócios que fizeram a inscrição.'],
  ],
  registration: [['ticket', 'Para efectuar a inscrição é necessário ter as quotas em dia.']],
}

interface StepAutenticationProps {
  readonly wizard: Wizard
  readonly IsVoting: boolean
  readonly isOpening: boolean
  readonly onBack: () => void
}

/** The member shows who they are. */
export function Step_Autentication({ wizard, IsVoting, isOpening, onBack }: StepAutenticationProps) {
  const { NumSocio, DocIdentificacao } = wizard.typed
  /** What the last tap on the button lacked, and how many taps there were: each is told. */
  const [tried, setTried] = useState<{ lacks?: 'typed' | 'check'; taps: number }>({ taps: 0 })
  const missing = (value: string, text: string) => (tried.lacks === 'typed' && !value.trim() ? text : undefined)
  // Without a connection there is no check to do.
  const isUnchecked = wizard.ShowReCaptcha.value && isOnline.value
  const type = (field: typeof NumSocio) => (value: string) => {
    field.value = value
    wizard.refusal.value = ''
  }
  return (
    <Wizzard
      Number={1}
      Description={t('ASSEMBLY-3-1', 'Quem és?')}
      isOpening={isOpening}
      onBack={onBack}
      footer={
        <Button
          busy={wizard.isWaiting.value}
          onTap={() => {
            const isTyped = NumSocio.value.trim() && DocIdentificacao.value.trim()
            const lacks = isTyped ? (isUnchecked ? 'check' : undefined) : 'typed'
            setTried({ lacks, taps: tried.taps + 1 })
            if (!lacks) wizard.identify()
          }}
        >
          {t('ASSEMBLY-3-2', 'Continuar')}
        </Button>
      }
    >
      <Field
        label={t('ASSEMBLY-3-3', 'Número de sócio')}
        inputMode="numeric"
        autoComplete="off"
        value={NumSocio.value}
        error={missing(NumSocio.value, t('ASSEMBLY-3-4', 'Escreve o número que está no teu cartão.'))}
        onInput={type(NumSocio)}
      />
      <Field
        label={t('ASSEMBLY-3-5', 'Número do documento de identificação')}
        autoComplete="off"
        value={DocIdentificacao.value}
        error={missing(DocIdentificacao.value, t('ASSEMBLY-3-6', 'Escreve o número do documento que deste ao clube.'))}
        onInput={type(DocIdentificacao)}
      />
      <Refusal text={wizard.refusal.value} />
      <ReCaptcha ShowCaptcha={wizard.ShowReCaptcha.value} onVerificationFinish={wizard.ReCaptchaVerificationFinish} />
      {tried.lacks === 'check' && isUnchecked && (
        <Refusal key={tried.taps} text={t('ASSEMBLY-3-7', 'Falta esta verificação.')} />
      )}
      <div class="step-autentication-information" lang="pt-PT">
        {information[IsVoting ? 'vote' : 'registration'].map(([icon, text]) => (
          <p key={text}>
            <Icon name={icon} />
            {text}
          </p>
        ))}
      </div>
    </Wizzard>
  )
}
