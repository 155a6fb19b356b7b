import { t } from '../runtime/texts'
import { type AssemblyScreen, AssemblyWizard } from './AssemblyWizard'
import { Assembly_AddVote, Assembly_StatusVote } from './actions'
import { Step_Voting } from './Step_Voting'

const vote: AssemblyScreen = {
  IsVoting: true,
  status: Assembly_StatusVote,
  Choice: Step_Voting,
  done: 'IsAlreadyVote',
  record: (request, Vote, proof) => Assembly_AddVote({ Request: { ...request, Lista: String(Vote) }, ...proof }),
  closed: () => ({
    Msg: t('ASSEMBLY-7-1', 'Em breve'),
    Description: t('ASSEMBLY-7-2', 'A votação ainda não abriu.\nO clube avisa nas notícias.'),
  }),
  ended: () => ({
    Msg: t('ASSEMBLY-7-3', 'Terminou'),
    Description: t('ASSEMBLY-7-4', 'Já não se pode votar.\nO resultado sai nas notícias.'),
  }),
  ask: () => t('ASSEMBLY-7-8', 'Ver se o meu voto chegou'),
  lost: () => t('ASSEMBLY-7-9', 'O teu voto não chegou ao clube. Tenta de novo.'),
  missed: () => ({
    Msg: t('ASSEMBLY-7-3', 'Terminou'),
    Description: t('ASSEMBLY-7-10', 'O teu voto não chegou ao clube antes do fim.'),
  }),
  recorded: ({ NomeSocio: name, TotalVotos: votes }) => ({
    Msg: t('ASSEMBLY-7-5', 'Votaste'),
    Description:
      votes === 1
        ? t('ASSEMBLY-7-6', 'O teu voto está na urna.\nObrigado, {name}.', { name })
        : t('ASSEMBLY-7-7', 'Os teus {votes} votos estão na urna.\nObrigado, {name}.', { votes, name }),
  }),
}

export default function AssemblyVoting() {
  return <AssemblyWizard screen={vote} />
}
