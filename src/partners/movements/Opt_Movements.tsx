import { useMemo, useState } from 'preact/hooks'
import { memberWithContact } from '../../common/account/member_row'
import { isOnline } from '../../common/connectivity'
import { Opt_Movements as route, Wallet } from '../../common/routes'
import { useSync } from '../../common/use_sync'
import { useFirst, useLive } from '../../core_service/live'
import { go, type InputsOf } from '../../runtime/router'
import { t } from '../../runtime/texts'
import { memberCard } from '../../wallet/entries/cards'
import { OverdueFees } from '../../wallet/OverdueFees'
import { balance } from '../../wallet/queries'
import { LoadSync_MemberBalanceWallet } from '../../wallet/sync'
import { memberNumberText } from '../../wallet/wording'
import { Button } from '../../widgets/buttons/Button'
import { Layout } from '../../widgets/frame/Layout'
import { NotLoaded } from '../../widgets/lists/NotLoaded'
import { Placeholder } from '../../widgets/lists/Placeholder'
import { discountTypes } from '../network/queries'
import { Async_LoadCategory, Async_LoadDiscountType } from '../network/sync'
import { ZoltenAreas } from '../ZoltenAreas'
import { ZoltenBalance } from '../ZoltenBalance'
import { type Filter_OptMovement, lastMonth, type Str_Movement } from './filter'
import { MovementFilter } from './MovementFilter'
import { Movements_Expand } from './Movements_Expand'
import { movementsBy, searchMovements } from './queries'
import { LoadMovement } from './sync'
import { filterText, monthText } from './wording'

interface MovementsProps {
  readonly filter: Filter_OptMovement
  readonly isOverdue: boolean
}

function byMonth(movements: readonly Str_Movement[]): Map<string, Str_Movement[]> {
  const months = new Map<string, Str_Movement[]>()
  for (const movement of movements) {
    const month = monthText(movement.Date)
    months.set(month, [...(months.get(month) ?? []), movement])
  }
  return months
}

/** The movements that the filter lets through; the club is asked once more for each filter. */
function Movements({ filter, isOverdue }: MovementsProps) {
  const { isOver, hasFailed, again } = useSync(() => LoadMovement(filter))
  const { state, rows } = useLive(movementsBy(filter))
  const months = useMemo(() => byMonth(searchMovements(rows, filter.Search)), [rows, filter])
  if (months.size === 0) {
    if (state === 'waiting' || !isOver) return <Placeholder rows={4} />
    if (hasFailed && isOnline.value) return <NotLoaded onAgain={again} />
    return (
      <p>
        {isOnline.value ? t('MOVEMENTS-5-1', 'Sem movimentos') : t('MOVEMENTS-5-2', 'Sem movimentos neste telemóvel')}
      </p>
    )
  }
  return (
    <>
      {[...months].map(([month, movements]) => (
        <section key={month}>
          <h2>{month}</h2>
          {movements.map(movement => (
            <Movements_Expand key={movement.ExternalId} movement={movement} isOverdue={isOverdue} />
          ))}
        </section>
      ))}
    </>
  )
}

/** What the loyalty card holds, and where that has come from and gone to. */
export default function Opt_Movements({ OverdueInstalments }: InputsOf<typeof route>) {
  const [filter, setFilter] = useState(() => lastMonth(new Date()))
  const [isFiltering, setFiltering] = useState(false)
  const refresh = useSync(() =>
    Promise.all([LoadSync_MemberBalanceWallet(), Async_LoadCategory(), Async_LoadDiscountType()]),
  )
  const member = useFirst(memberWithContact)?.MEMBER
  const held = useFirst(balance)
  const kind = useLive(discountTypes).rows.find(({ ExternalId }) => ExternalId === filter.DiscountType)
  const user = member && memberCard(member).User_Info
  const isOverdue = OverdueInstalments || (user?.IsMissingPayment ?? false)
  return (
    <Layout
      heading="Zolten"
      onBack={() => go(Wallet, {}, { transition: 'none' })}
      onPullToRefresh={() => Promise.all([refresh.again(), LoadMovement(filter)])}
      overlay={
        isFiltering && (
          <MovementFilter
            filter={filter}
            onClose={() => setFiltering(false)}
            onSearch={next => {
              setFilter(next)
              setFiltering(false)
            }}
          />
        )
      }
    >
      {user && (
        <p class="small soft">
          {[user.Member_Name, memberNumberText(user.Member_Number), user.Member_Category].filter(Boolean).join(', ')}
        </p>
      )}
      {isOverdue && <OverdueFees />}
      {held && member && (
        <ZoltenBalance
          balance={held}
          AdmissionOn={member.AdmitionOn}
          isMovementsScreen
          isOverdueInstalments={isOverdue}
        />
      )}
      <Button onTap={() => setFiltering(true)}>{t('MOVEMENTS-5-3', 'Pesquisar movimentos')}</Button>
      <ZoltenAreas current={route} />
      <p class="small soft">{filterText(filter, kind?.Name)}</p>
      <Movements key={JSON.stringify(filter)} filter={filter} isOverdue={isOverdue} />
    </Layout>
  )
}
