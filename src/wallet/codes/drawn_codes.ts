/**
 * The last codes as they were drawn, kept beside the database like the remembered rows: at the gate a code is on the
 * screen before its encoder has loaded. They go when the member signs out.
 */
import { holdsMember } from '../../common/sign_in'
import { privateTexts } from '../../phone/private_texts'
import { keep, kept } from '../../runtime/keep'

const name = 'codes-on-white'
/** Earlier versions drew them without a ground. */
const nameBefore = 'drawn-codes'
const most = 10

type DrawnCode = readonly [text: string, drawing: string]

const drawn = () => kept<DrawnCode[]>(name, privateTexts) ?? []

export const drawnBefore = (text: string): string | undefined => drawn().find(([known]) => known === text)?.[1]

export function keepDrawn(text: string, drawing: string): void {
  // The wallet may be drawn once more after the member has left.
  if (!holdsMember.value) return
  keep(name, JSON.stringify([...drawn().slice(1 - most), [text, drawing]]), privateTexts)
  if (privateTexts.getItem(nameBefore)) privateTexts.removeItem(nameBefore)
}
