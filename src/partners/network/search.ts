/** In which order the search among the partners shows what it finds, and how it is called. */
import { t } from '../../runtime/texts'
import type { PartnerFilter, PartnerRow } from './queries'

const alphabet = new Intl.Collator('pt')

/** From A to Z. */
export const byName = (rows: readonly PartnerRow[]): PartnerRow[] =>
  rows.toSorted((one, other) => alphabet.compare(one.PARTNER.Name, other.PARTNER.Name))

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
