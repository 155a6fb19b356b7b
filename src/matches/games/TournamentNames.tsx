import './TournamentNames.css'
import { useLayoutEffect, useRef } from 'preact/hooks'
import type { TOURNAMENT_NEWRec } from '../../core_service/tables'
import type { Transition } from '../../runtime/motion'
import { t } from '../../runtime/texts'
import { useSwipe } from '../../widgets/touch/swipe'
import { tournamentsBeside } from './list'

interface TournamentNamesProps {
  readonly tournaments: readonly TOURNAMENT_NEWRec[]
  /** The id of the one whose matches show. */
  readonly current: string
  /** The next one comes from the side on which its name stands. */
  readonly onChoose: (Id: string, transition: Transition) => void
}

/** The tournaments side by side in the header. A tap on a name or a swipe leads to another one. */
export function TournamentNames({ tournaments, current, onChoose }: TournamentNamesProps) {
  const row = useRef<HTMLElement>(null)
  const position = tournaments.findIndex(({ Id }) => Id === current)
  const { previous, next } = tournamentsBeside(tournaments, current)
  const swipes = useSwipe({
    onLeft: () => next && onChoose(next, 'slideFromRight'),
    onRight: () => previous && onChoose(previous, 'slideFromLeft'),
  })
  useLayoutEffect(() => {
    const name = row.current?.children[position]
    if (name instanceof HTMLElement) row.current?.scrollTo({ left: name.offsetLeft - name.offsetWidth / 2 })
  }, [position])
  return (
    <nav ref={row} class="tournament-names" aria-label={t('MATCH_CENTER-2-6', 'Provas')} {...swipes}>
      {tournaments.map(({ Id, Name }, index) => (
        <button
          key={Id}
          type="button"
          aria-current={Id === current}
          onClick={() => Id !== current && onChoose(Id, index < position ? 'slideFromLeft' : 'slideFromRight')}
        >
          {Name}
        </button>
      ))}
    </nav>
  )
}
