import './SelectCategory.css'
import { useLive } from '../../core_service/live'
import { t } from '../../runtime/texts'
import { Chip } from '../../widgets/Chip'
import { categories } from './queries'

interface SelectCategoryProps {
  /** The club's number of the chosen one; '' for all. */
  readonly selected: string
  readonly onSelect: (CategoryExtId: string) => void
}

/** The kinds of partners in one line. A second tap on a kind brings all of them back. */
export function SelectCategory({ selected, onSelect }: SelectCategoryProps) {
  const { rows } = useLive(categories)
  return (
    <div class="select-category edge-to-edge">
      <fieldset class="chips" aria-label={t('PARTNERS-1-2', 'Categoria')}>
        <Chip selected={selected === ''} onTap={() => onSelect('')}>
          {t('PARTNERS-1-3', 'Todos')}
        </Chip>
        {rows.map(({ Id, ExternalId, Name }) => (
          <Chip
            key={Id}
            selected={ExternalId === selected}
            onTap={() => onSelect(ExternalId === selected ? '' : ExternalId)}
          >
            {Name}
          </Chip>
        ))}
      </fieldset>
    </div>
  )
}
