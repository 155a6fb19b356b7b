/**
 * The last codes as they were drawn, kept beside the database like the remembered rows: at the gate a code is on the
 * screen before its encoder has loaded. They go when the member signs out.
 */
import { holdsMember } from '../../common/sign_in'
import { keep } from '../../runtime/keep'

const name = 'drawn-codes'
const most = 10

type DrawnCode = readonly [text: string, drawing: string]

const kept = (): DrawnCode[] => JSON.parse(localStorage.getItem(name) ?? '[]')

export const drawnBefore = (text: string): string | undefined => kept().find(([known]) => known === text)?.[1]

export function keepDrawn(text: string, drawing: string): void {
  // The wallet may be drawn once more after the member has left.
  if (holdsMember.value) keep(name, JSON.stringify([...kept().slice(1 - most), [text, drawing]]))
}
