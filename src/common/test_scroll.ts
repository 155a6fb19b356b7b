import type { endless } from './endless'

/** For tests: reads a list as a person does who scrolls to its end. */
export async function scrollToEnd(list: ReturnType<typeof endless>): Promise<void> {
  await list.ask()
  while (list.state.value === 'more') {
    list.more()
    await list.ask()
  }
}
