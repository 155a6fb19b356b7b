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
}

const untilChange = 5000

/** How far a match has gone: a ring that fills, and in it by turns the minute and the score. */
export function ProgressCircleCustom({ Progress, gameTime, halfGame, resultHome, resultAway }: ProgressCircleProps) {
  const [isTimesTurn, take] = useState(true)
  useEffect(() => {
    const timer = setInterval(() => take(before => !before), untilChange)
    return () => clearInterval(timer)
  }, [])
  const showsTime = isTimesTurn && gameTime > 0
  return (
    <span class="progress-circle">
      <svg viewBox="0 0 100 100" aria-hidden="true">
        <circle cx="50" cy="50" r="46" />
        <circle cx="50" cy="50" r="46" pathLength="100" stroke-dasharray={`${Math.min(Progress, 100)} 100`} />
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
