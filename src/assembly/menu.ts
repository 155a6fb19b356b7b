import { signal } from '@preact/signals'
import { CheckOnline } from '../common/connectivity'

/** Which of the assembly's screens the menu offers now; the club decides, and without a connection it is none. */
export const assemblyMenu = signal({ ShowRegistrationMenu: false, ShowVotingMenu: false })

export async function AssemblyMenus(): Promise<void> {
  const { AssemblyShowMenu } = await import('./actions')
  const answer = await AssemblyShowMenu({})
  // One that was lost on the way says nothing new.
  if (answer.IsAnswered || !CheckOnline()) assemblyMenu.value = answer
}
