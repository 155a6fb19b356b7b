import { Plate } from '../../widgets/surfaces/Plate'

/** Why the last request came to nothing, where no field can say it; read out as soon as it stands there. */
export const Refusal = ({ why }: { readonly why: string | undefined }) =>
  why ? (
    <p role="alert">
      <Plate>{why}</Plate>
    </p>
  ) : null
