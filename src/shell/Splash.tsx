import { Crest } from '../widgets/pictures/Crest'

/** The start, for as long as it takes: the crest, and its light sweeping once around. */
export const Splash = () => (
  <div class="splash">
    <Crest height={120} />
  </div>
)
