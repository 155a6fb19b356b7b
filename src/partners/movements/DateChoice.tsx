import './DateChoice.css'
import { dayOptions, GetDaysOfMonth, GetMonths, type Str_Date } from '../../common/date_parts'
import { locale, t } from '../../runtime/texts'
import { Select } from '../../widgets/fields/Select'

interface DateChoiceProps {
  readonly label: string
  readonly value: Str_Date
  readonly onChange: (value: Str_Date) => void
}

/** The card is younger than the club: nobody looks further back. */
const years = 5

/** A date in three choices; a month offers the days that it has. */
export function DateChoice({ label, value, onChange }: DateChoiceProps) {
  const count = GetDaysOfMonth(value.Month, value.Year)
  const change = (changes: Partial<Str_Date>) => {
    const next = { ...value, ...changes }
    onChange({ ...next, Day: Math.min(next.Day, GetDaysOfMonth(next.Month, next.Year)) })
  }
  const thisYear = new Date().getFullYear()
  const numbered = (number: number) => ({ value: String(number), label: String(number) })
  return (
    <fieldset class="date-choice">
      <legend>{label}</legend>
      <Select
        label={t('MOVEMENTS-3-1', 'Dia')}
        value={String(value.Day)}
        options={dayOptions(count).map(({ Day }) => numbered(Day))}
        onChange={day => change({ Day: Number(day) })}
      />
      <Select
        label={t('MOVEMENTS-3-2', 'Mês')}
        value={value.Month}
        options={GetMonths(locale.value).map(({ MonthNr, MonthName }) => ({ value: MonthNr, label: MonthName }))}
        onChange={Month => change({ Month })}
      />
      <Select
        label={t('MOVEMENTS-3-3', 'Ano')}
        value={String(value.Year)}
        options={Array.from({ length: years }, (_, past) => numbered(thisYear - past))}
        onChange={year => change({ Year: Number(year) })}
      />
    </fieldset>
  )
}
