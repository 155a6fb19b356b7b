import './ProgressCircleCustom.css'
import { useEffect, useState } from 'preact/hooks'

interface ProgressCircleProps {
  /** How much of the ring is filled, in percent. */
  readonly Progress: number
  /** The minute; 0 while there is none to show. */
  readonly gameTime: number
  readonly halfGame: boolean
  readonly resultHome: number
  readonly resultAway: number
  /** What it begins with: the minute, or else the score. */
  readonly ShowGameTime?: boolean
  readonly ProgressColor?: string
  readonly TrailColor?: string
  readonly TextColor?: string
  /** In parts of a hundred of the ring's width. */
  readonly CircleThickness?: number
  /** The first fill begins empty. */
  readonly AnimateInitialProgress?: boolean
}

const untilChange = 5000

/** How far a match has gone: a ring as wide as its place, and in it by turns the minute and the score. */
export function ProgressCircleCustom({
  Progress,
  gameTime,
  halfGame,
  resultHome,
  resultAway,
  ShowGameTime = true,
  ProgressColor = 'currentColor',
  TrailColor = 'color-mix(in srgb, currentColor 30%, transparent)',
  TextColor = 'inherit',
  CircleThickness = 8,
  AnimateInitialProgress = false,
}: ProgressCircleProps) {
  const [isTimesTurn, take] = useState(ShowGameTime)
  const [isEmpty, setEmpty] = useState(AnimateInitialProgress)
  useEffect(() => take(ShowGameTime), [ShowGameTime])
  useEffect(() => setEmpty(false), [])
  useEffect(() => {
    const timer = setInterval(() => take(before => !before), untilChange)
    return () => clearInterval(timer)
  }, [])
  const showsTime = isTimesTurn && gameTime > 0
  const circle = { cx: 50, cy: 50, r: 50 - CircleThickness / 2, 'stroke-width': CircleThickness }
  const filled = isEmpty ? 0 : Math.min(Progress, 100)
  return (
    <span class="progress-circle-custom" style={{ color: TextColor }}>
      <svg viewBox="0 0 100 100" aria-hidden="true">
        <circle {...circle} style={{ stroke: TrailColor }} />
        <circle {...circle} style={{ stroke: ProgressColor }} pathLength="100" stroke-dasharray={`${filled} 100`} />
      </svg>
      {showsTime ? (
        <span key="time">{halfGame ? 'HT' : `${gameTime}'`}</span>
      ) : (
        <span key="score">
          {resultHome}
          <small> x </small>
          {resultAway}
        </span>
      )}
    </span>
  )
}
