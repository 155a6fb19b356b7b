import { useEffect, useState } from 'preact/hooks'
import { kickOffText } from '../common/formats'
import { t } from '../runtime/texts'
import { Plate } from '../widgets/surfaces/Plate'
import { timeLeft } from './promotion'

interface PromotionCountdownProps {
  readonly end: Date
  /** The promotion has just run out. */
  readonly onEnd: () => void
}

/** Counts a promotion's last days, hours, minutes and seconds. */
export function PromotionCountdown({ end, onEnd }: PromotionCountdownProps) {
  const [time, setTime] = useState(() => timeLeft(end))
  const ends = end.getTime()
  useEffect(() => {
    const UpdateCounter = () => {
      setTime(timeLeft(end))
      if (Date.now() < ends) return
      clearInterval(interval)
      onEnd()
    }
    const interval = setInterval(UpdateCounter, 1000)
    return () => clearInterval(interval)
  }, [ends])
  return (
    <Plate>
      <span aria-hidden="true">{t('STORE-1-3', 'Acaba em {time}', { time })}</span>
      {/* What is read out must not change with each second. */}
      <span class="heard">{t('STORE-1-8', 'Acaba: {date}', { date: kickOffText(end) })}</span>
    </Plate>
  )
}
