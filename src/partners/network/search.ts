/** In which order the search among the partners shows what it finds, and how it is called. */
import { t } from '../../runtime/texts'
import { cardCredit } from './discount_kinds'
import type { PartnerFilter, PartnerRow } from './queries'

const alphabet = new Intl.Collator('pt')

const byName = (one: Named, other: Named) => alphabet.compare(one.Name, other.Name)

/** From A to Z; what goes to the card is always a percentage, so then the highest comes first. */
export const inOrder = (rows: readonly PartnerRow[], { DiscountTypeExtId }: PartnerFilter): PartnerRow[] =>
  rows.toSorted((one, other) => {
    const more = Number.parseFloat(other.DISCOUNT.Value) - Number.parseFloat(one.DISCOUNT.Value)
    return (DiscountTypeExtId === cardCredit && more) || byName(one.PARTNER, other.PARTNER)
  })

/** Regions, as a person looks for them. */
export const fromAToZ = <T extends Named>(rows: readonly T[]): T[] => rows.toSorted(byName)

interface Named {
  readonly ExternalId: string
  readonly Name: string
}

interface Lists {
  readonly categories: readonly Named[]
  readonly discountTypes: readonly Named[]
  readonly regions: readonly Named[]
}

/** What was chosen, by name: category, kind of discount, region. */
export function namesOf(filter: PartnerFilter, lists: Lists): string[] {
  const nameIn = (list: readonly Named[], id: string) => list.find(({ ExternalId }) => ExternalId === id)?.Name ?? []
  return [
    nameIn(lists.categories, filter.CategoryExtId),
    nameIn(lists.discountTypes, filter.DiscountTypeExtId),
    nameIn(lists.regions, filter.RegionExtId),
  ].flat()
}

/** The search is called by the first that was chosen. */
export const LoadAdvSearchTitle = ([first]: readonly string[]): string =>
  first ?? t('PARTNERS-2-1', 'Todos os Descontos')
