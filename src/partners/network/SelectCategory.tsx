import './SelectCategory.css'
import { useLive } from '../../core_service/live'
import { t } from '../../runtime/texts'
import { Chip } from '../../widgets/buttons/Chip'
import { ChoiceChips } from './ChoiceChips'
import { categories } from './queries'

interface SelectCategoryProps {
  /** The club's number of the chosen one; '' for all. */
  readonly selected: string
  readonly onSelect: (CategoryExtId: string) => void
}

/** The kinds of partners in one line. A second tap on a kind brings all of them back. */
export function SelectCategory({ selected, onSelect }: SelectCategoryProps) {
  return (
    <div class="select-category edge-to-edge">
      <fieldset class="chip-group" aria-label={t('PARTNERS-1-2', 'Categoria')}>
        <Chip selected={selected === ''} onTap={() => onSelect('')}>
          {t('PARTNERS-1-3', 'Todos')}
        </Chip>
        <ChoiceChips options={useLive(categories).rows} selected={selected} onSelect={onSelect} />
      </fieldset>
    </div>
  )
}
