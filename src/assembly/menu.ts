import { signal } from '@preact/signals'
import { CheckOnline } from '../common/connectivity'
import { guarded } from '../runtime/errors'

/** Which of the assembly's screens the menu offers now; the club decides, and without a connection it is none. */
export const assemblyMenu = signal({ ShowRegistrationMenu: false, ShowVotingMenu: false })

export const AssemblyMenus = (): Promise<void> =>
  guarded('Assembly.AssemblyMenus', undefined, async () => {
    const { AssemblyShowMenu } = await import('./actions')
    const answer = await AssemblyShowMenu({})
    // One that was lost on the way says nothing new.
    if (answer.IsAnswered || !CheckOnline()) assemblyMenu.value = answer
  })
