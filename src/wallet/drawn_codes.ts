/**
 * The last codes as they were drawn, kept beside the database like the remembered rows: at the gate a code is on the
 * screen before its encoder has loaded. They go when the member signs out.
 */
import { log } from '../runtime/errors'

const name = 'drawn-codes'
const most = 10

type DrawnCode = readonly [text: string, drawing: string]

const kept = (): DrawnCode[] => JSON.parse(localStorage.getItem(name) ?? '[]')

export const drawnBefore = (text: string): string | undefined => kept().find(([known]) => known === text)?.[1]

export function keepDrawn(text: string, drawing: string): void {
  try {
    localStorage.setItem(name, JSON.stringify([...kept().slice(1 - most), [text, drawing]]))
  } catch (error) {
    // Without room for it, it is drawn anew at the next start.
    log('DrawnCodes.keepDrawn', error)
  }
}
