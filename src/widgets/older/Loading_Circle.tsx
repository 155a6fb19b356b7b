/** Nothing shows it yet: a `Placeholder` keeps the place of what is coming. */
import './Loading_Circle.css'

interface LoadingCircleProps {
  /** On a white disc, over other content. */
  readonly Round_Loading?: boolean
  /** On a dark ground. */
  readonly WhiteColor?: boolean
  /** In pixels; without them it is as large as its place, between 20 and 100. */
  readonly Width?: number
  readonly Height?: number
}

/** Turns while something is on its way whose size nobody knows. Where it is known, a `Placeholder` keeps its place. */
export const Loading_Circle = ({ Round_Loading, WhiteColor, Width, Height }: LoadingCircleProps) => (
  <span
    class={['loading-circle', Round_Loading && 'loading-circle-round', WhiteColor && 'loading-circle-white']
      .filter(Boolean)
      .join(' ')}
    style={{ ...(Width && { width: `${Width}px` }), ...(Height && { height: `${Height}px` }) }}
    aria-hidden
  />
)
