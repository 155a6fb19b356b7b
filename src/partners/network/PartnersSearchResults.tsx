import { useEffect, useMemo, useState } from 'preact/hooks'
import { useToday } from '../../common/present_time'
import { Partners, type PartnersSearchResults as route } from '../../common/routes'
import { holds } from '../../common/search'
import { useSync } from '../../common/use_sync'
import { useLive } from '../../core_service/live'
import { back, type InputsOf, note, noted } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { IconButton } from '../../widgets/buttons/IconButton'
import { Field } from '../../widgets/fields/Field'
import { Layout } from '../../widgets/frame/Layout'
import { Empty } from '../../widgets/lists/Empty'
import { Incomplete } from '../../widgets/lists/NotLoaded'
import { Pending } from '../../widgets/lists/Pending'
import { ScrollEnd } from '../../widgets/lists/ScrollEnd'
import { unlessFresh } from '../units'
import { PartnerFilters } from './PartnerFilters'
import { PartnerTiles } from './PartnerTile'
import { categories, discountTypes, noFilter, type PartnerFilter, partnersBy, regions } from './queries'
import { inOrder, LoadAdvSearchTitle, namesOf } from './search'
import { LoadSearchPartner } from './sync'

/** As many tiles as a slow phone draws between two pictures of a movement. */
const atOnce = 4

/** What the person finds again on the way back from a partner. */
interface Search {
  readonly filter: PartnerFilter
  readonly typed: string
  /** How many of the partners are drawn. */
  readonly length: number
}

interface ResultsProps extends Search {
  readonly onMore: () => void
  readonly onLeave: () => void
}

/** Tells those who don't see the list how long it is, once it keeps its length. */
function FoundCount({ count }: { readonly count: number | undefined }) {
  const [told, tell] = useState(count)
  useEffect(() => {
    const timer = setTimeout(tell, 1000, count)
    return () => clearTimeout(timer)
  }, [count])
  return (
    <p class="heard" role="status">
      {told !== undefined && t('PARTNERS-2-11', 'Parceiros encontrados: {count}', { count: told })}
    </p>
  )
}

/** All that the filter lets through; the club is asked for each, unless all partners have just come. */
function Results({ filter, typed, length, onMore, onLeave }: ResultsProps) {
  const refresh = useSync(() => unlessFresh(() => LoadSearchPartner(filter)))
  const { state, rows } = useLive(useMemo(() => partnersBy(filter), [filter, useToday().getTime()]))
  const sorted = useMemo(() => inOrder(rows, filter), [rows])
  const found = useMemo(() => sorted.filter(({ PARTNER }) => holds(PARTNER.Name, typed)), [sorted, typed])
  // Somebody may still come who fits.
  const isOpen = found.length === 0 && (state === 'waiting' || !refresh.isOver || refresh.hasFailed)
  const count = <FoundCount count={isOpen ? undefined : found.length} />
  if (found.length === 0) {
    return (
      <>
        {count}
        {isOpen ? (
          <Pending refresh={refresh} height={180} />
        ) : (
          <Empty title={t('PARTNERS-2-8', 'Nenhum parceiro encontrado')} />
        )}
      </>
    )
  }
  return (
    <>
      {count}
      <PartnerTiles rows={found.slice(0, length)} isFromSearchResults onLeave={onLeave} />
      {found.length > length && <ScrollEnd key={length} ahead={300} onReach={onMore} />}
      {found.length <= length && refresh.hasFailed && <Incomplete onAgain={refresh.again} />}
    </>
  )
}

/** The partners of a category, a kind of discount and a region; what is typed narrows them further. */
export default function PartnersSearchResults({ CategoryExtId }: InputsOf<typeof route>) {
  const [search, setSearch] = useState<Search>(() =>
    noted('search', { filter: { ...noFilter, CategoryExtId }, typed: '', length: atOnce }),
  )
  const [isShowAdvSearch, setShowAdvSearch] = useState(false)
  const names = namesOf(search.filter, {
    categories: useLive(categories).rows,
    discountTypes: useLive(discountTypes).rows,
    regions: useLive(regions).rows,
  })
  return (
    <Layout
      heading={LoadAdvSearchTitle(names)}
      onBack={() => back(Partners)}
      actions={<IconButton icon="filters" label={t('PARTNERS-2-9', 'Filtrar')} onTap={() => setShowAdvSearch(true)} />}
      overlay={
        isShowAdvSearch && (
          <PartnerFilters
            filter={search.filter}
            onSearch={filter => {
              // Who asks for everybody means it.
              setSearch(({ typed }) => ({ filter, typed: filter === noFilter ? '' : typed, length: atOnce }))
              setShowAdvSearch(false)
            }}
            onClose={() => setShowAdvSearch(false)}
          />
        )
      }
    >
      <Field
        label={t('PARTNERS-2-10', 'Nome do parceiro')}
        inputMode="search"
        value={search.typed}
        onInput={typed => setSearch(before => ({ ...before, typed }))}
      />
      {names.length > 1 && <p class="small soft">{names.join(', ')}</p>}
      <Results
        key={JSON.stringify(search.filter)}
        {...search}
        onMore={() => setSearch(before => ({ ...before, length: before.length + atOnce }))}
        onLeave={() => note('search', search)}
      />
    </Layout>
  )
}
