import { t } from '../runtime/texts'
import { type AssemblyScreen, AssemblyWizard } from './AssemblyWizard'
import { Assembly_AddRegistration, Assembly_StatusRegistration } from './actions'
import { Step_ConfirmationData } from './Step_ConfirmationData'

const registration: AssemblyScreen = {
  IsVoting: false,
  status: Assembly_StatusRegistration,
  Choice: Step_ConfirmationData,
  done: 'IsRegistered',
  record: (Request, _, proof) => Assembly_AddRegistration({ Request, ...proof }),
  closed: () => ({
    Msg: t('ASSEMBLY-7-1', 'Em breve'),
    Description: t('ASSEMBLY-8-1', 'A inscrição ainda não abriu.\nO clube avisa nas notícias.'),
  }),
  ended: () => ({
    Msg: t('ASSEMBLY-7-3', 'Terminou'),
    Description: t('ASSEMBLY-8-2', 'A inscrição na assembleia já fechou.'),
  }),
  ask: () => t('ASSEMBLY-8-6', 'Ver se a minha inscrição chegou'),
  lost: () => t('ASSEMBLY-8-7', 'A tua inscrição não chegou ao clube. Tenta de novo.'),
  missed: () => ({
    Msg: t('ASSEMBLY-7-3', 'Terminou'),
    Description: t('ASSEMBLY-8-8', 'A tua inscrição não chegou ao clube antes do fim.'),
  }),
  recorded: ({ NomeSocio: name, TotalVotos: votes }) => ({
    Msg: t('ASSEMBLY-8-3', 'Já está'),
    Description:
      votes === 1
        ? t('ASSEMBLY-8-4', 'Tens lugar na assembleia, com um voto.\nAté lá, {name}.', { name })
        : t('ASSEMBLY-8-5', 'Tens lugar na assembleia, com {votes} votos.\nAté lá, {name}.', { votes, name }),
  }),
}

export default function AssemblyRegistration() {
  return <AssemblyWizard screen={registration} />
}
