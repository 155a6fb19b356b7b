import { Chip } from '../../widgets/buttons/Chip'

interface ChoiceChipsProps {
  readonly options: readonly { readonly Id: number; readonly ExternalId: string; readonly Name: string }[]
  /** The club's number of the chosen one; '' for none. */
  readonly selected: string
  readonly onSelect: (ExternalId: string) => void
}

/** One of several, or none: a second tap takes the choice back. */
export const ChoiceChips = ({ options, selected, onSelect }: ChoiceChipsProps) => (
  <>
    {options.map(({ Id, ExternalId, Name }) => (
      <Chip
        key={Id}
        selected={ExternalId === selected}
        onTap={() => onSelect(ExternalId === selected ? '' : ExternalId)}
      >
        {Name}
      </Chip>
    ))}
  </>
)
