import { useEffect, useMemo, useRef, useState } from 'preact/hooks'
import { isClubMember, memberWithContact } from '../../common/account/member_row'
import { useToday } from '../../common/present_time'
import { Opt_Movements as route, Wallet } from '../../common/routes'
import { openShop } from '../../common/shop'
import { type Again, useSync } from '../../common/use_sync'
import { useFirst, useLive } from '../../core_service/live'
import { go, type InputsOf } from '../../runtime/router'
import { TriggerOfflineDataSync } from '../../runtime/sync_queue'
import { t } from '../../runtime/texts'
import { memberCard } from '../../wallet/entries/cards'
import { OverdueFees } from '../../wallet/OverdueFees'
import { balance } from '../../wallet/queries'
import { refreshCard } from '../../wallet/sync'
import { memberNumberText } from '../../wallet/wording'
import { Button } from '../../widgets/buttons/Button'
import { Layout } from '../../widgets/frame/Layout'
import { Empty } from '../../widgets/lists/Empty'
import { List } from '../../widgets/lists/List'
import { Pending } from '../../widgets/lists/Pending'
import { allDiscountTypes } from '../network/queries'
import { ZoltenAreas } from '../ZoltenAreas'
import { ZoltenBalance } from '../ZoltenBalance'
import { chosenIn, type Filter_OptMovement, lastMonth, type Str_Movement } from './filter'
import { MovementFilter } from './MovementFilter'
import { Movements_Expand } from './Movements_Expand'
import { movementsBy, searchMovements } from './queries'
import { LoadMovement } from './sync'
import { filterText, monthText } from './wording'

interface MovementsProps {
  readonly filter: Filter_OptMovement
  readonly isOverdue: boolean
  readonly again: Again
}

function byMonth(movements: readonly Str_Movement[]): Map<string, Str_Movement[]> {
  const months = new Map<string, Str_Movement[]>()
  for (const movement of movements) {
    const month = monthText(movement.Date)
    months.set(month, [...(months.get(month) ?? []), movement])
  }
  return months
}

/** The movements that the filter lets through; the club is asked once for each period. */
function Movements({ filter, isOverdue, again }: MovementsProps) {
  const refresh = useSync(() => LoadMovement(filter))
  again.current = refresh.again
  const { state, rows } = useLive(movementsBy(filter))
  const months = useMemo(() => [...byMonth(searchMovements(rows, filter.Search))], [rows, filter])
  return (
    <List of={{ state, rows: months }} refresh={refresh} empty={<p>{t('MOVEMENTS-5-1', 'Sem movimentos')}</p>}>
      {([month, movements]) => (
        <section key={month} class="movements-expand-month">
          <h2>{month}</h2>
          {movements.map(movement => (
            <Movements_Expand key={movement.ExternalId} movement={movement} isOverdue={isOverdue} />
          ))}
        </section>
      )}
    </List>
  )
}

/** What the loyalty card holds, and where that has come from and gone to. */
export default function Opt_Movements({ OverdueInstalments }: InputsOf<typeof route>) {
  const [chosen, choose] = useState<Partial<Filter_OptMovement>>({})
  const [isFiltering, setFiltering] = useState(false)
  // A period that nobody chose ends today, also when that has become another day.
  const today = useToday()
  const filter = useMemo(() => ({ ...lastMonth(today), ...chosen }), [chosen, today.getTime()])
  const refresh = useSync(refreshCard)
  const movements = useRef(async () => {})
  const person = useFirst(memberWithContact)?.MEMBER
  const held = useFirst(balance)
  const kind = useLive(allDiscountTypes).rows.find(({ ExternalId }) => ExternalId === filter.DiscountType)
  useEffect(() => TriggerOfflineDataSync('Movements', true), [])
  const layout = {
    heading: t('Transaccoes-1-3', 'Movimentos'),
    // Always there, and with the card still open for who has come from it.
    onBack: () => go(Wallet, {}, { transition: 'none', replace: true }),
  }
  if (person && !isClubMember(person.MemberNumber)) {
    return (
      <Layout {...layout}>
        <ZoltenAreas current={route} />
        <Empty
          title={t('MOVEMENTS-5-4', 'Ainda não tens cartão Zolten')}
          detail={t('MOVEMENTS-5-5', 'Vem com o cartão de sócio.')}
        >
          <Button onTap={() => openShop('/loja/socios')}>{t('MENU-2-1', 'Ser sócio')}</Button>
        </Empty>
      </Layout>
    )
  }
  const user = person && memberCard(person).User_Info
  // What was so when the screen was opened may have been paid since.
  const isOverdue = user?.IsMissingPayment ?? OverdueInstalments
  return (
    <Layout
      {...layout}
      onPullToRefresh={() => Promise.all([refresh.again(), movements.current()])}
      overlay={
        isFiltering && (
          <MovementFilter
            filter={filter}
            onClose={() => setFiltering(false)}
            onSearch={next => {
              choose(chosenIn(next, lastMonth(today)))
              setFiltering(false)
            }}
          />
        )
      }
    >
      <ZoltenAreas current={route} />
      <p class="small soft">
        {user
          ? [user.Member_Name, memberNumberText(user.Member_Number), user.Member_Category].filter(Boolean).join(', ')
          : '\u00a0'}
      </p>
      {isOverdue && <OverdueFees />}
      {held && person ? (
        <ZoltenBalance
          balance={held}
          AdmissionOn={person.AdmitionOn}
          isMovementsScreen
          isOverdueInstalments={isOverdue}
        />
      ) : (
        <Pending refresh={refresh} rows={1} height={isOverdue ? 71 : 173} />
      )}
      <Button onTap={() => setFiltering(true)}>{t('MOVEMENTS-5-3', 'Pesquisar movimentos')}</Button>
      <p class="small soft">{filterText(filter, kind?.Name)}</p>
      <Movements
        key={JSON.stringify([filter.DateFrom, filter.DateTo])}
        filter={filter}
        isOverdue={isOverdue}
        again={movements}
      />
    </Layout>
  )
}
