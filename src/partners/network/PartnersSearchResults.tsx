import { useMemo, useState } from 'preact/hooks'
import { Partners, type PartnersSearchResults as route } from '../../common/routes'
import { holds } from '../../common/search'
import { useSync } from '../../common/use_sync'
import { useFirst, useLive } from '../../core_service/live'
import { back, type InputsOf, note, noted } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { IconButton } from '../../widgets/buttons/IconButton'
import { Field } from '../../widgets/fields/Field'
import { Layout } from '../../widgets/frame/Layout'
import { Empty } from '../../widgets/lists/Empty'
import { NotLoaded } from '../../widgets/lists/NotLoaded'
import { Placeholder } from '../../widgets/lists/Placeholder'
import { ScrollEnd } from '../../widgets/lists/ScrollEnd'
import { unlessFresh } from '../units'
import { PartnerFilters } from './PartnerFilters'
import { PartnerTiles } from './PartnerTile'
import { categories, countIn, discountTypes, noFilter, type PartnerFilter, partnersBy, regions } from './queries'
import { byName, LoadAdvSearchTitle } from './search'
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

/** All that the filter lets through; the club is asked for each, unless all partners have just come. */
function Results({ filter, typed, length, onMore, onLeave }: ResultsProps) {
  const { isOver, again } = useSync(() => unlessFresh(() => LoadSearchPartner(filter)))
  const count = useFirst(countIn(''))?.Partners
  const { state, rows } = useLive(useMemo(() => partnersBy(filter), [filter]))
  const sorted = useMemo(() => byName(rows), [rows])
  const found = useMemo(() => sorted.filter(({ PARTNER }) => holds(PARTNER.Name, typed)), [sorted, typed])
  if (found.length === 0) {
    if (state === 'waiting' || (rows.length === 0 && !isOver)) return <Placeholder rows={3} height={180} />
    if (count === 0) return <NotLoaded onAgain={again} />
    return <Empty title={t('PARTNERS-2-8', 'Nenhum parceiro encontrado')} />
  }
  return (
    <>
      <PartnerTiles rows={found.slice(0, length)} isFromSearchResults onLeave={onLeave} />
      {found.length > length && <ScrollEnd key={length} ahead={300} onReach={onMore} />}
    </>
  )
}

/** The partners of a category, a kind of discount and a region; what is typed narrows them further. */
export default function PartnersSearchResults({ CategoryExtId }: InputsOf<typeof route>) {
  const [search, setSearch] = useState<Search>(() =>
    noted('search', { filter: { ...noFilter, CategoryExtId }, typed: '', length: atOnce }),
  )
  const [isShowAdvSearch, setShowAdvSearch] = useState(false)
  const title = LoadAdvSearchTitle(search.filter, {
    categories: useLive(categories).rows,
    discountTypes: useLive(discountTypes).rows,
    regions: useLive(regions).rows,
  })
  return (
    <Layout
      heading={title}
      onBack={() => back(Partners)}
      actions={<IconButton icon="filters" label={t('PARTNERS-2-9', 'Filtrar')} onTap={() => setShowAdvSearch(true)} />}
      overlay={
        isShowAdvSearch && (
          <PartnerFilters
            filter={search.filter}
            onSearch={filter => {
              setSearch(before => ({ ...before, filter, length: atOnce }))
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
      <Results
        key={JSON.stringify(search.filter)}
        {...search}
        onMore={() => setSearch(before => ({ ...before, length: before.length + atOnce }))}
        onLeave={() => note('search', search)}
      />
    </Layout>
  )
}
