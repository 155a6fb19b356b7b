import './ProductStarPoints.css'
import { t } from '../runtime/texts'
import { Icon } from '../widgets/pictures/Icon'
import { starSteps } from './ratings'

interface ProductStarPointsProps {
  /** One of the steps of a rating; without one, all stars are empty. */
  readonly Points: string
  readonly size?: number
  /** Lets the person choose: told the number of stars. */
  readonly OnChangeStar?: (stars: number) => void
}

const starsInWords = (count: number) =>
  count === 1 ? t('STARS-1-1', '1 estrela') : t('STARS-1-2', '{count} estrelas', { count })

/** A rating of one to five stars. */
export function ProductStarPoints({ Points, size = 14, OnChangeStar }: ProductStarPointsProps) {
  const given = starSteps.indexOf(Points) + 1
  if (!OnChangeStar) {
    // A shelf of the store has three hundred of them, which would be slow to draw one by one.
    return (
      <span
        class="product-star-points-row"
        role="img"
        aria-label={starsInWords(given)}
        style={{ '--star': `${size}px`, '--given': given }}
      />
    )
  }
  const numbers = starSteps.map((_, index) => index + 1)
  return (
    <span class="product-star-points">
      {numbers.map(number => (
        <button
          key={number}
          type="button"
          class="product-star-points-choice"
          aria-label={starsInWords(number)}
          aria-pressed={number === given}
          onClick={() => OnChangeStar(number)}
        >
          <Icon name={number <= given ? 'starFull' : 'star'} size={size} />
        </button>
      ))}
    </span>
  )
}
