import { useState } from 'preact/hooks'
import { useLive } from '../../core_service/live'
import { t } from '../../runtime/texts'
import { Button } from '../../widgets/buttons/Button'
import { Chips } from '../../widgets/buttons/Chip'
import { Select } from '../../widgets/fields/Select'
import { Sheet } from '../../widgets/frame/Sheet'
import { ChoiceChips } from './ChoiceChips'
import { categories, discountTypes, noFilter, type PartnerFilter, regions } from './queries'
import { fromAToZ } from './search'

interface PartnerFiltersProps {
  readonly filter: PartnerFilter
  readonly onSearch: (filter: PartnerFilter) => void
  readonly onClose: () => void
}

/** What partners are sought by. Nothing changes in the list before the search is asked for. */
export function PartnerFilters({ filter, onSearch, onClose }: PartnerFiltersProps) {
  const [chosen, choose] = useState(filter)
  const change = (changes: Partial<PartnerFilter>) => choose({ ...chosen, ...changes })
  return (
    <Sheet heading={t('PARTNERS-2-2', 'Que parceiros procuras?')} onClose={onClose}>
      <Chips label={t('PARTNERS-1-2', 'Categoria')}>
        <ChoiceChips
          options={useLive(categories).rows}
          selected={chosen.CategoryExtId}
          onSelect={CategoryExtId => change({ CategoryExtId })}
        />
      </Chips>
      <Chips label={t('PARTNERS-2-3', 'Tipo de desconto')}>
        <ChoiceChips
          options={useLive(discountTypes).rows}
          selected={chosen.DiscountTypeExtId}
          onSelect={DiscountTypeExtId => change({ DiscountTypeExtId })}
        />
      </Chips>
      <Select
        label={t('PARTNERS-2-4', 'Região')}
        value={chosen.RegionExtId}
        options={[
          { value: '', label: t('PARTNERS-2-5', 'Todas') },
          ...fromAToZ(useLive(regions).rows).map(({ ExternalId, Name }) => ({ value: ExternalId, label: Name })),
        ]}
        onChange={RegionExtId => change({ RegionExtId })}
      />
      <Button onTap={() => onSearch(chosen)}>{t('PARTNERS-2-6', 'Procurar')}</Button>
      <Button kind="quiet" onTap={() => onSearch(noFilter)}>
        {t('PARTNERS-2-7', 'Ver todos os parceiros')}
      </Button>
    </Sheet>
  )
}
