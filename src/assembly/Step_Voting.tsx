import { isOnline } from '../common/connectivity'
import { AssemblyRegistration } from '../common/routes'
import { go } from '../runtime/router'
import { t } from '../runtime/texts'
import { Button } from '../widgets/buttons/Button'
import { ListCard } from './ListCard'
import { lists } from './lists'
import { Refusal, Step_Validation, Wizzard } from './Wizzard'
import type { Wizard } from './wizard'

/** The member chooses whom to vote for. */
export function Step_Voting({ wizard }: { readonly wizard: Wizard }) {
  const { NomeSocio: name = '', TotalVotos: votes = 0, IsRegistered } = wizard.voter.value ?? {}
  if (!IsRegistered) {
    return (
      <Step_Validation
        Step={2}
        StepDescription={t('ASSEMBLY-5-4', 'Falta a inscrição')}
        Message={t('ASSEMBLY-5-5', 'Só vota quem se inscreveu na assembleia.')}
        onBack={wizard.back}
      >
        <Button onTap={() => go(AssemblyRegistration)}>{t('ASSEMBLY-5-6', 'Fazer a inscrição')}</Button>
      </Step_Validation>
    )
  }
  const description = t('ASSEMBLY-5-1', 'Escolhe uma lista')
  return (
    <Wizzard
      Number={2}
      Description={description}
      detail={
        votes === 1
          ? t('ASSEMBLY-5-2', '{name}, tens um voto.', { name })
          : t('ASSEMBLY-5-3', '{name}, os teus {votes} votos vão para a mesma lista.', { name, votes })
      }
      onBack={wizard.back}
      footer={
        <Button
          busy={wizard.isWaiting.value}
          disabled={!isOnline.value || wizard.Vote.value === 0}
          onTap={wizard.goToCode}
        >
          {t('ASSEMBLY-4-3', 'Receber o código por SMS')}
        </Button>
      }
    >
      <div class="stack" role="radiogroup" aria-label={description}>
        {lists.map(list => (
          <ListCard
            key={list.number}
            list={list}
            isChosen={wizard.Vote.value === list.number}
            onChoose={() => {
              wizard.Vote.value = list.number
            }}
          />
        ))}
      </div>
      <Refusal text={wizard.refusal.value} />
    </Wizzard>
  )
}
