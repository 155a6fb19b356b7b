/** The lists that stand for election. Their numbers begin at 1. */
export const lists = [
  { number: 1, letter: 'A', name: 'Casa cheia', head: 'Amélia Torrado' },
  { number: 2, letter: 'B', name: 'Do cais ao estádio', head: 'Jacinto Reboredo' },
  { number: 3, letter: 'C', name: 'Contas à vista', head: 'Leonor Vasqueiro' },
] as const
