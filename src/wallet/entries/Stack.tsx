import './Stack.css'
import type { VNode } from 'preact'
import { useEffect, useLayoutEffect, useRef, useState } from 'preact/hooks'
import { useViewFocus } from '../../common/use_view_focus'
import { useBackKey } from '../../runtime/back_key'
import { t } from '../../runtime/texts'
import { Icon } from '../../widgets/pictures/Icon'
import type { Str_Wallet } from '../card_records'
import { head, stackLayout } from './stack_layout'

/** "front": the last entry of the fan, whose face is in view; "closed" shows the head alone. */
type EntryState = 'closed' | 'front' | 'open'

/** What each entry is drawn from. */
export interface EntryProps {
  /** One at least; the one that is needed next comes first. */
  readonly cards: readonly Str_Wallet[]
  readonly state: EntryState
  /** Opens the entry, or closes it. */
  readonly onTap: () => void
}

export interface Entry {
  readonly type: string
  readonly name: string
  draw(state: EntryState): VNode
}

interface StackProps {
  readonly entries: readonly Entry[]
  readonly opened: Entry | undefined
  readonly onClose: () => void
}

/** As long as the entries take to move. */
const motion = 300

/** The entry that was open stays as it is until the others have covered it. */
function useClosing(opened: string | undefined): string | undefined {
  const [last, setLast] = useState(opened)
  useEffect(() => {
    if (opened) return setLast(opened)
    const covered = setTimeout(() => setLast(undefined), motion)
    return () => clearTimeout(covered)
  }, [opened])
  return opened ? undefined : last
}

/** The other entries, under one name while one is open. */
function Strip({ others, onTap }: { readonly others: readonly Entry[]; readonly onTap: () => void }) {
  useBackKey(onTap)
  const [other, ...more] = others
  if (!other) return null
  return (
    <button type="button" class="stack-strip" onClick={onTap}>
      {more.length ? t('WALLET-STACK-1', 'Mais {count} na carteira', { count: others.length }) : other.name}
      <Icon name="up" />
    </button>
  )
}

/** Entries that lie fanned one above the other. One can be open at the top; then the others share the strip below. */
export function Stack({ entries, opened, onClose }: StackProps) {
  const stack = useRef<HTMLDivElement>(null)
  const [height, setHeight] = useState(Number.POSITIVE_INFINITY)
  const closing = useClosing(opened?.type)
  useViewFocus(opened !== undefined, motion)
  useLayoutEffect(() => {
    const observer = new ResizeObserver(([entry]) => entry && setHeight(entry.contentRect.height))
    if (stack.current) observer.observe(stack.current)
    return () => observer.disconnect()
  }, [])
  // Fanned, they lie as far apart as their heads are high.
  const topOf = (top = 0) => (opened ? `${top}px` : `calc(${top / head} * var(--card-head))`)
  const tops = stackLayout(entries.length, height, opened && entries.indexOf(opened))
  const stateOf = (entry: Entry): EntryState => {
    if (entry === opened || entry.type === closing) return 'open'
    return entry === entries.at(-1) ? 'front' : 'closed'
  }
  return (
    <div ref={stack} class="wallet-stack" style={{ '--heads': entries.length }}>
      {entries.map((entry, index) => (
        <div
          key={entry.type}
          class="stack-entry"
          style={{ '--top': topOf(tops[index]) }}
          inert={opened && entry !== opened}
        >
          {entry.draw(stateOf(entry))}
        </div>
      ))}
      {opened && <Strip others={entries.filter(entry => entry !== opened)} onTap={onClose} />}
    </div>
  )
}
