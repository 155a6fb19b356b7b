/** What members do with the seats of their season passes. The club decides; the app only asks. */
import {
  ApiV_AddSecondaryMarket,
  ApiV_CancelSecondaryMarket,
  ApiV_VantixRecall,
  ApiV_VantixRelease,
  ApiV_VantixShare,
  ApiV_VantixShareByTlm,
  limitReached,
} from '../../src/wallet/endpoints'
import { type Member, memberOf, members, memberWithPhone } from '../common/members'
import { answer } from '../server/answers'
import { mustWait, tried } from '../server/attempts'
import { hasOverdueQuotas } from './cards'
import { type SeatOfMatch, saleEnds, seatFor } from './passes'

const mostRequests = 2

/** Why something is not done, in words for the member. */
class No extends Error {
  constructor(
    message: string,
    readonly code = 1,
  ) {
    super(message)
  }
}

/** Does what a member asks, unless something speaks against it, which must be found before anything is changed. */
function response(work: () => void) {
  try {
    work()
    return { Response: { Success: true, ErrorMsg: '', ErrorCode: 0 } }
  } catch (error) {
    if (!(error instanceof No)) throw error
    return { Response: { Success: false, ErrorMsg: error.message, ErrorCode: error.code } }
  }
}

function seatBeforeMatch(passId: number, eventId: number): SeatOfMatch {
  const seat = seatFor(passId, eventId)
  if (!seat) throw new No('Não encontrámos este lugar.')
  if (seat.match.kickOff < new Date()) throw new No('O jogo já começou.')
  return seat
}

function ownSeat(member: Member, passId: number, eventId: number): SeatOfMatch {
  const seat = seatBeforeMatch(passId, eventId)
  if (seat.pass.owner !== member.memberNumber) throw new No('Este lugar não é teu.')
  return seat
}

/** The member's seat if nothing has become of it yet for this match. */
function freeSeat(member: Member, passId: number, eventId: number): SeatOfMatch {
  const seat = ownSeat(member, passId, eventId)
  const { pass, match, use } = seat
  if (match === pass.sold) throw new No('O teu lugar já foi vendido.')
  if (use.isOnSale) throw new No('O teu lugar está à venda. Recupera-o primeiro.')
  if (use.lentTo) throw new No('O teu lugar já está partilhado. Recupera-o primeiro.')
  if (pass.frozenUntil > new Date()) {
    const date = pass.frozenUntil.toLocaleString('pt-PT', { dateStyle: 'short', timeStyle: 'short' })
    throw new No(`O teu lugar está bloqueado até ${date}.`)
  }
  return seat
}

function countRequest({ use }: SeatOfMatch): void {
  if (use.requests >= mostRequests) throw new No('Já fizeste os 2 pedidos permitidos para este jogo.', limitReached)
  use.requests++
}

function lend(owner: Member, passId: number, eventId: number, receiver: Member | undefined, lentAs: string): void {
  const seat = freeSeat(owner, passId, eventId)
  const search = `receiver ${owner.id}`
  if (mustWait(search)) throw new No('Demasiadas tentativas. Tenta de novo daqui a 15 minutos.')
  if (!tried(search, receiver !== undefined)) throw new No('Não encontrámos ninguém com esse contacto no clube.')
  if (receiver === owner) throw new No('Não podes partilhar o lugar contigo.')
  countRequest(seat)
  Object.assign(seat.use, { lentTo: receiver, lentAs })
}

const giveBack = ({ use }: SeatOfMatch) => Object.assign(use, { lentTo: undefined, lentAs: '' })

answer(ApiV_VantixShare, ({ Authorization, vantixID, eventID, identifier }) =>
  response(() => {
    const named = identifier.trim().toLowerCase()
    const receiver = members.find(({ memberNumber, email }) => named && (named === memberNumber || named === email))
    lend(memberOf(Authorization), vantixID, eventID, receiver, identifier)
  }),
)

answer(ApiV_VantixShareByTlm, ({ Authorization, vantixID, eventID, phone }) =>
  response(() => lend(memberOf(Authorization), Number(vantixID), Number(eventID), memberWithPhone(phone), phone)),
)

answer(ApiV_VantixRecall, ({ Authorization, vantixID, eventID }) =>
  response(() => {
    const seat = ownSeat(memberOf(Authorization), vantixID, eventID)
    if (!seat.use.lentTo) throw new No('O teu lugar não está partilhado.')
    giveBack(seat)
  }),
)

answer(ApiV_VantixRelease, ({ Authorization, vantixId, eventId }) =>
  response(() => {
    const seat = seatBeforeMatch(vantixId, eventId)
    if (seat.use.lentTo !== memberOf(Authorization)) throw new No('Este lugar já não está emprestado a ti.')
    giveBack(seat)
  }),
)

answer(ApiV_AddSecondaryMarket, ({ Authorization, titleId, eventId }) =>
  response(() => {
    const seat = freeSeat(memberOf(Authorization), titleId, eventId)
    if (hasOverdueQuotas(seat.pass.owner)) throw new No('Regulariza as tuas quotas para poderes vender o lugar.')
    if (saleEnds(seat.match) < new Date()) throw new No('O prazo para vender o lugar já terminou.')
    countRequest(seat)
    seat.use.isOnSale = true
  }),
)

answer(ApiV_CancelSecondaryMarket, ({ Authorization, titleId, eventId }) =>
  response(() => {
    const seat = ownSeat(memberOf(Authorization), titleId, eventId)
    if (!seat.use.isOnSale) throw new No('O teu lugar não está à venda.')
    countRequest(seat)
    seat.use.isOnSale = false
  }),
)
