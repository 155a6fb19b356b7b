import { signal } from '@preact/signals'

/** Which of the assembly's screens the menu offers now; the club decides, and without a connection it is none. */
export const assemblyMenu = signal({ ShowRegistrationMenu: false, ShowVotingMenu: false })

export async function AssemblyMenus(): Promise<void> {
  const { AssemblyShowMenu } = await import('./actions')
  assemblyMenu.value = await AssemblyShowMenu({})
}
