import type { PARTNERRec } from '../../core_service/tables'
import { Picture } from '../../widgets/pictures/Picture'

/** A partner's sign; one that has sent none, or whose sign has not come, is its first letter. */
export const PartnerSign = ({ partner: { Logo, Name } }: { readonly partner: Pick<PARTNERRec, 'Logo' | 'Name'> }) => (
  <span class="partner-sign">
    <Picture key={Logo} address={Logo} ratio={1} fit="contain" otherwise={Name[0]} />
  </span>
)
