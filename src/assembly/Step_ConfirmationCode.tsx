import './Step_ConfirmationCode.css'
import { isOnline } from '../common/connectivity'
import { unbroken } from '../common/formats'
import { t } from '../runtime/texts'
import { Button } from '../widgets/buttons/Button'
import { CodeField, isWhole } from './CodeField'
import { ListCard } from './ListCard'
import { lists } from './lists'
import { ReCaptcha } from './ReCaptcha'
import { notMine } from './Step_ConfirmationData'
import { Refusal, Wizzard } from './Wizzard'
import type { Wizard } from './wizard'

/** The member types the code from the text message, and registers or votes with it. */
export function Step_ConfirmationCode({ wizard }: { readonly wizard: Wizard }) {
  const { PIN } = wizard.typed
  const list = lists.find(({ number }) => number === wizard.Vote.value)
  const description = t('ASSEMBLY-6-1', 'Escreve o código do SMS')
  const sentTo = t('ASSEMBLY-6-2', 'Foi para o {phone}.', { phone: unbroken(wizard.voter.value?.Phone ?? '') })
  return (
    <Wizzard
      Number={3}
      Description={description}
      detail={list ? `${sentTo} ${notMine()}` : sentTo}
      onBack={wizard.back}
      footer={
        <Button
          kind={list ? 'final' : 'main'}
          busy={wizard.isWaiting.value}
          disabled={!isOnline.value || !isWhole(PIN.value) || wizard.ShowReCaptcha.value}
          onTap={wizard.confirm}
        >
          {list
            ? t('ASSEMBLY-6-3', 'Votar na lista {letter}', { letter: list.letter })
            : t('ASSEMBLY-5-6', 'Fazer a inscrição')}
        </Button>
      }
    >
      <CodeField
        label={description}
        value={PIN.value}
        onInput={digits => {
          PIN.value = digits
          wizard.refusal.value = ''
        }}
      />
      <Refusal text={wizard.refusal.value} />
      <ReCaptcha ShowCaptcha={wizard.ShowReCaptcha.value} onVerificationFinish={wizard.ReCaptchaVerificationFinish} />
      <button type="button" class="text-link" disabled={!isOnline.value} onClick={wizard.resendCode}>
        {t('ASSEMBLY-6-5', 'Enviar outro código')}
      </button>
      {list && (
        <div class="step-confirmation-code-list">
          <ListCard list={list} isChosen />
        </div>
      )}
    </Wizzard>
  )
}
