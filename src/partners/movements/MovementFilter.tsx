import './MovementFilter.css'
import { useState } from 'preact/hooks'
import { RebuildDate } from '../../common/date_parts'
import { useLive } from '../../core_service/live'
import { t } from '../../runtime/texts'
import { Button } from '../../widgets/buttons/Button'
import { Field } from '../../widgets/fields/Field'
import { Select } from '../../widgets/fields/Select'
import { Sheet } from '../../widgets/frame/Sheet'
import { allCategories, allDiscountTypes } from '../network/queries'
import { DateChoice } from './DateChoice'
import { amountIn, type Filter_OptMovement } from './filter'

interface MovementFilterProps {
  readonly filter: Filter_OptMovement
  readonly onSearch: (filter: Filter_OptMovement) => void
  readonly onClose: () => void
}

/** Which movements the list shows. */
export function MovementFilter({ filter, onSearch, onClose }: MovementFilterProps) {
  const [form, setForm] = useState(filter)
  const [values, setValues] = useState({ from: String(filter.ValueFrom || ''), to: String(filter.ValueTo || '') })
  const change = (changes: Partial<Filter_OptMovement>) => setForm({ ...form, ...changes })
  const [isTried, setTried] = useState(false)
  const amounts = [amountIn(values.from), amountIn(values.to)] as const
  const errorOf = (amount: number | undefined) =>
    isTried && amount === undefined ? t('MOVEMENTS-4-8', 'Escreve um valor, como 12,50.') : ''
  const search = () => {
    setTried(true)
    const [low, high] = amounts
    if (low === undefined || high === undefined) return
    // Whichever way round they were typed; 0 is no bound.
    const [ValueFrom, ValueTo] = high !== 0 && low > high ? [high, low] : [low, high]
    const from = RebuildDate(form.DateFromComp)
    const to = RebuildDate(form.DateToComp)
    const [DateFrom, DateTo] = from <= to ? [from, to] : [to, from]
    onSearch({ ...form, DateFrom, DateTo, ValueFrom, ValueTo })
  }
  return (
    <Sheet heading={t('MOVEMENTS-4-2', 'Que movimentos procuras?')} onClose={onClose}>
      <Field
        label={t('MOVEMENTS-4-3', 'Palavra')}
        inputMode="search"
        value={form.Search}
        onInput={Search => change({ Search })}
      />
      <DateChoice
        label={t('MOVEMENTS-4-4', 'Desde')}
        value={form.DateFromComp}
        onChange={DateFromComp => change({ DateFromComp })}
      />
      <DateChoice
        label={t('MOVEMENTS-4-5', 'Até')}
        value={form.DateToComp}
        onChange={DateToComp => change({ DateToComp })}
      />
      <Select
        label={t('PARTNERS-1-2', 'Categoria')}
        value={form.Category}
        options={[
          { value: '', label: t('PARTNERS-2-5', 'Todas') },
          ...useLive(allCategories).rows.map(({ Name }) => ({ value: Name, label: Name })),
        ]}
        onChange={Category => change({ Category })}
      />
      <div class="movement-filter-values">
        <Field
          label={t('MOVEMENTS-4-6', 'DE (€)')}
          inputMode="decimal"
          error={errorOf(amounts[0])}
          value={values.from}
          onInput={from => setValues({ ...values, from })}
        />
        <Field
          label={t('MOVEMENTS-4-7', 'A (€)')}
          inputMode="decimal"
          error={errorOf(amounts[1])}
          value={values.to}
          onInput={to => setValues({ ...values, to })}
        />
      </div>
      <Select
        label={t('PARTNERS-2-3', 'Tipo de desconto')}
        value={form.DiscountType}
        options={[
          { value: '', label: t('MOVEMENTS-4-1', 'Todos') },
          ...useLive(allDiscountTypes).rows.map(({ ExternalId, Name }) => ({ value: ExternalId, label: Name })),
        ]}
        onChange={DiscountType => change({ DiscountType })}
      />
      <Button onTap={search}>{t('PARTNERS-2-6', 'Procurar')}</Button>
    </Sheet>
  )
}
