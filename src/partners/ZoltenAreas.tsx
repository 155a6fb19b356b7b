import './ZoltenAreas.css'
import { useLayoutEffect, useRef } from 'preact/hooks'
import { Campaigns, Opt_Movements, Partners } from '../common/routes'
import { go, type Route } from '../runtime/router'
import { t } from '../runtime/texts'
import { useSwipe } from '../widgets/touch/swipe'

const areas = [
  { to: Opt_Movements, name: () => t('Transaccoes-1-3', 'Movimentos') },
  { to: Partners, name: () => t('Zolten-1-3-1', 'Parceiros') },
  { to: Campaigns, name: () => t('Zolten-1-3-2', 'Campanhas') },
]

/** The three screens of the loyalty card lie side by side: a tap or a swipe leads from one to the next. */
export function ZoltenAreas({ current }: { readonly current: Route }) {
  const here = areas.findIndex(({ to }) => to === current)
  const visit = (place: number) => {
    const area = areas[place]
    // The way back leads out of the card's screens, not through them again.
    if (area && place !== here) {
      go(area.to, {}, { transition: place > here ? 'slideFromRight' : 'slideFromLeft', replace: true })
    }
  }
  const row = useRef<HTMLElement>(null)
  useLayoutEffect(() => {
    const name = row.current?.children[here]
    if (name instanceof HTMLElement) row.current?.scrollTo({ left: name.offsetLeft - name.offsetWidth / 2 })
  }, [])
  const swipes = useSwipe({ onLeft: () => visit(here + 1), onRight: () => visit(here - 1) })
  return (
    <nav ref={row} class="zolten-areas edge-to-edge" aria-label="Zolten" {...swipes}>
      {areas.map(({ to, name }, place) => (
        <button key={to.name} type="button" aria-current={place === here && 'page'} onClick={() => visit(place)}>
          {name()}
        </button>
      ))}
    </nav>
  )
}
