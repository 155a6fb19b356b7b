import './ScoreLine.css'
import { useRef } from 'preact/hooks'
import { spaceAfter, spaceBefore } from '../widgets/texts/FullLine'
import type { Score } from './match_state'

interface FigureProps {
  readonly goals: number
  /** The margin that it reaches. */
  readonly side: 'Left' | 'Right'
}

/** As in the style, in parts of the size. */
const letterSpacing = -0.04

/** A goal changes its figure in place: the old one leaves upwards, the new one comes from below. */
function Figure({ goals, side }: FigureProps) {
  const shown = useRef<{ readonly goals: number; readonly before?: number }>({ goals })
  if (shown.current.goals !== goals) shown.current = { goals, before: shown.current.goals }
  const { before } = shown.current
  const digits = String(goals)
  const space = side === 'Left' ? spaceBefore(digits[0]) : spaceAfter(digits.at(-1)) + letterSpacing
  return (
    <span class="score-line-figure" style={{ [`margin${side}`]: `${-space}em` }}>
      {before !== undefined && (
        <span key={`after ${before}`} class="score-line-leaving">
          {before}
        </span>
      )}
      <span key={goals} class={before === undefined ? undefined : 'score-line-arriving'}>
        {goals}
      </span>
    </span>
  )
}

/** The score from margin to margin. Screen readers are told it in words beside it. */
export const ScoreLine = ({ score: [home, away] }: { readonly score: Score }) => (
  <span class={home > 9 || away > 9 ? 'score-line narrow' : 'score-line'} aria-hidden="true">
    <Figure goals={home} side="Left" />
    <span>-</span>
    <Figure goals={away} side="Right" />
  </span>
)
