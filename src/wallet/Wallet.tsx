import './Wallet.css'
import { useEffect, useState } from 'preact/hooks'
import { memberWithContact } from '../common/account/member_row'
import { isLit } from '../common/match_day'
import { usePresentMinute } from '../common/present_time'
import { useNoted } from '../common/use_noted'
import { useSync } from '../common/use_sync'
import { hasDatabase } from '../core_service/connection'
import { type Live, stateOfAll, useLive } from '../core_service/live'
import type { TICKETRec } from '../core_service/tables'
import { nullDate } from '../runtime/dates'
import { t } from '../runtime/texts'
import { Layout } from '../widgets/frame/Layout'
import { KeepCodes } from './codes/KeepCodes'
import { MissingCodes } from './codes/MissingCodes'
import { memberCard, ticketCard } from './entries/cards'
import { innerView } from './entries/inner_view'
import { type Entry, Stack } from './entries/Stack'
import { Wallet_Item_Card } from './entries/Wallet_Item_Card'
import { Wallet_Item_Ticket } from './entries/Wallet_Item_Ticket'
import { Wallet_Item_Vantix_New } from './entries/Wallet_Item_Vantix_New'
import { openedAfterTap, stackOf } from './entries/wallet_stack'
import { NoEntries } from './NoEntries'
import { PassPanel } from './pass/PassPanel'
import { passDesk } from './pass/pass_steps'
import { coming, matches, opensOn, overMatches, passCards, passes, tickets } from './queries'
import { LoadSync_MemberBalanceWallet, refreshEntries, toldMark } from './sync'

/** Answers of card, passes and tickets whether the club has told of them. */
async function refreshAll(): Promise<boolean[]> {
  const told = await refreshEntries()
  await LoadSync_MemberBalanceWallet()
  return told
}

/** In milliseconds. Somebody may be standing at the gate: a code that the phone remembers waits no longer for the rest. */
const longestWait = 1000

/** Without its matches a pass would say that it has none any more, and what came later would push the entries away. */
function useAllRead(read: Live<unknown>['state']): boolean {
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), longestWait)
    return () => clearTimeout(timer)
  }, [])
  return read !== 'waiting' || isLate || !hasDatabase.value
}

/** The member card, the season passes and the tickets, each with the code that opens the gate. */
export default function Wallet() {
  const memberRows = useLive(memberWithContact)
  const passRows = useLive(passes)
  const matchRows = useLive(matches)
  const ticketRows = useLive(tickets)
  const over = useLive(overMatches)
  /** Once the club has told, a later refresh that fails makes it no less certain. */
  const [isTold, setTold] = useState<boolean>()
  const [answered, setAnswered] = useState<readonly boolean[]>([])
  const refresh = useSync(async () => {
    setTold(before => before || undefined)
    const told = await refreshAll()
    setAnswered(told)
    const isComplete = !told.includes(false)
    setTold(before => before || isComplete)
    return isComplete
  })
  // Who comes back from the rules, or from the card's movements, finds open what was open.
  const [opened, setOpened] = useNoted('opened', '')
  const [desk] = useState(passDesk)
  useEffect(() => desk.close, [])
  useEffect(() => {
    if (!hasDatabase.value) desk.close()
  }, [hasDatabase.value])

  const now = usePresentMinute()
  // Right after the sign-in the member's name is there before the code.
  const card = memberRows.rows.filter(({ MEMBER }) => MEMBER.Barcode || isTold).map(({ MEMBER }) => memberCard(MEMBER))
  const isOver = (EventId: string) => over.rows.some(match => match.EventId === EventId)
  const toCome = matchRows.rows.filter(({ ExternalId }) => !isOver(ExternalId))
  const vantix = passCards(passRows.rows, toCome)
  // A ticket stays for a while when its match is over, but last.
  const opensAt = ({ EventId, EventDate }: TICKETRec) => (isOver(EventId) ? nullDate : EventDate)
  const comingTickets = coming(
    coming(ticketRows.rows, ({ EventDate }) => EventDate),
    opensAt,
  )
  const ticket = comingTickets.map(ticketCard)
  const stack = stackOf(card[0], vantix, ticket, opened)
  const tap = (type: string) => {
    setOpened(openedAfterTap(stack, type))
    scrollTo(0, 0)
  }
  const passOpens = vantix[0] ? opensOn(vantix[0]) : nullDate
  const ticketOpens = comingTickets[0] ? opensAt(comingTickets[0]) : nullDate
  const isMatchDay = isLit(passOpens, now) || isLit(ticketOpens, now)
  const entries: (Entry & { readonly opens: Date })[] = [
    {
      type: 'Vantix',
      name: 'Vantix',
      opens: passOpens,
      draw: state => <Wallet_Item_Vantix_New cards={vantix} state={state} onTap={() => tap('Vantix')} desk={desk} />,
    },
    {
      type: 'Ticket',
      name: t('WALLET-TICKET-1', 'Bilhetes'),
      opens: ticketOpens,
      draw: state => <Wallet_Item_Ticket cards={ticket} state={state} onTap={() => tap('Ticket')} />,
    },
    {
      type: 'Card',
      name: t('WALLET-CARD-3', 'Cartão de sócio'),
      opens: nullDate,
      draw: state => <Wallet_Item_Card cards={card} state={state} onTap={() => tap('Card')} isMatchDay={isMatchDay} />,
    },
  ]
  // A season that is over opens no gate: its pass lies behind the member card.
  if (vantix[0]?.Vantix_Games_List.length === 0) entries.reverse()
  // In front lies what opens the next gate; for the same match, the member's own seat before a ticket.
  const filled = entries.filter(({ type }) => stack.some(entry => entry.type === type))
  const shown = coming(filled, ({ opens }) => opens, now).reverse()
  const open = shown.find(({ type }) => stack.some(entry => entry.type === type && entry.active))
  const close = () => tap('')

  const subject = desk.subject.value?.seat
  const isThere = vantix.some(
    ({ Vantix_structure, Vantix_Games_List }) =>
      String(Vantix_structure.Vantix_ID) === subject?.VantixExtId &&
      Vantix_Games_List.some(({ ExternalId }) => ExternalId === subject.EventId),
  )
  useEffect(() => {
    if (!isThere) desk.leave()
  }, [isThere])

  const held = [card, passRows.rows, ticketRows.rows]
  const mayMiss =
    !localStorage.getItem(toldMark) && held.some((rows, kind) => rows.length === 0 && answered[kind] === false)
  const read = stateOfAll(memberRows, passRows, matchRows, ticketRows)
  const isAllRead = useAllRead(read)
  const isCertain = read === 'waiting' ? undefined : isTold && read === 'ready'
  return (
    <Layout
      heading={innerView.value?.title ?? open?.name ?? t('MENU-1-7', 'Carteira')}
      onBack={innerView.value?.onBack ?? (open && close)}
      onPullToRefresh={refresh.again}
      overlay={<PassPanel desk={desk} />}
    >
      {shown.length > 0 && isAllRead ? (
        <>
          <Stack entries={shown} opened={open} onClose={close} />
          {!open && (mayMiss ? <MissingCodes onRetry={refresh.again} /> : <KeepCodes />)}
        </>
      ) : (
        <NoEntries isCertain={isCertain} onRetry={refresh.again} />
      )}
    </Layout>
  )
}
