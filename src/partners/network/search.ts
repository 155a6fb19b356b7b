/** What the search among the partners finds, and how it is called. */
import { holds } from '../../common/search'
import { t } from '../../runtime/texts'
import type { PartnerFilter, PartnerRow } from './queries'

const alphabet = new Intl.Collator('pt')

/** The partners with what was typed in their name, from A to Z. */
export const searchPartners = (rows: readonly PartnerRow[], typed: string): PartnerRow[] =>
  rows
    .filter(({ PARTNER }) => holds(PARTNER.Name, typed))
    .sort((one, other) => alphabet.compare(one.PARTNER.Name, other.PARTNER.Name))

interface Named {
  readonly ExternalId: string
  readonly Name: string
}

interface Lists {
  readonly categories: readonly Named[]
  readonly discountTypes: readonly Named[]
  readonly regions: readonly Named[]
}

/** The search is called by the first that was chosen: category, kind of discount, region. */
export function LoadAdvSearchTitle(filter: PartnerFilter, lists: Lists): string {
  const nameIn = (list: readonly Named[], id: string) => list.find(({ ExternalId }) => ExternalId === id)?.Name
  return (
    nameIn(lists.categories, filter.CategoryExtId) ??
    nameIn(lists.discountTypes, filter.DiscountTypeExtId) ??
    nameIn(lists.regions, filter.RegionExtId) ??
    t('PARTNERS-2-1', 'Todos os Descontos')
  )
}
