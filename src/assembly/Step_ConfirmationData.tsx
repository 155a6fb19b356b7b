import { isOnline } from '../common/connectivity'
import { t } from '../runtime/texts'
import { Button } from '../widgets/buttons/Button'
import { Field } from '../widgets/fields/Field'
import { Refusal, Wizzard } from './Wizzard'
import type { Wizard } from './wizard'

/** Under the number that the codes go to, whatever the member's profile says now. */
export const notMine = () =>
  t('ASSEMBLY-4-5', 'É o que o clube tinha quando a inscrição abriu. Se já não é o teu, fala com a secretaria.')

/** The member sees which phone the code goes to. */
export const Step_ConfirmationData = ({ wizard }: { readonly wizard: Wizard }) => (
  <Wizzard
    Number={2}
    Description={t('ASSEMBLY-4-1', 'Confirma o telemóvel')}
    detail={t('ASSEMBLY-4-2', '{name}, o código segue por SMS.', { name: wizard.voter.value?.NomeSocio ?? '' })}
    onBack={wizard.back}
    footer={
      <Button busy={wizard.isWaiting.value} disabled={!isOnline.value} onTap={wizard.goToCode}>
        {t('ASSEMBLY-4-3', 'Receber o código por SMS')}
      </Button>
    }
  >
    <Field label={t('ASSEMBLY-4-4', 'Telemóvel')} value={wizard.voter.value?.Phone ?? ''} locked={notMine()} />
    <Refusal text={wizard.refusal.value} />
  </Wizzard>
)
