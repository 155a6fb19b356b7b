/** What members do with the seats of their season passes. The club decides; the app only asks. */
import {
  ApiV_AddSecondaryMarket,
  ApiV_CancelSecondaryMarket,
  ApiV_VantixRecall,
  ApiV_VantixRelease,
  ApiV_VantixShare,
  ApiV_VantixShareByTlm,
  limitReached,
  mostRequests,
} from '../../src/wallet/endpoints'
import { inLanguage, type Titles } from '../common/in_language'
import { type Member, memberOf, members, memberWithPhone } from '../common/members'
import { answer, type Caller } from '../server/answers'
import { mustWait, tried } from '../server/attempts'
import { hasOverdueQuotas } from './cards'
import { type SeatOfMatch, saleEnds, seatFor } from './passes'
import { isSold } from './sold_seats'

/** Why something is not done, in words for the member. */
class No extends Error {
  constructor(
    readonly reason: Titles,
    readonly code = 1,
  ) {
    super(reason[0])
  }
}

/** Does what a member asks, unless something speaks against it, which must be found before anything is changed. */
function response({ language }: Caller, work: () => void) {
  const done = { Success: true, ErrorMsg: '', ErrorCode: 0, ErrorParameters: [] }
  try {
    work()
    return { Response: done }
  } catch (error) {
    if (!(error instanceof No)) throw error
    const ErrorMsg = inLanguage(error.reason, language)
    return { Response: { ...done, Success: false, ErrorMsg, ErrorCode: error.code } }
  }
}

function seatBeforeMatch(passId: number, eventId: number): SeatOfMatch {
  const seat = seatFor(passId, eventId)
  if (!seat) {
    throw new No(['Não encontrámos este lugar.', 'We couldn’t find this seat.', 'No hemos encontrado este asiento.'])
  }
  if (seat.match.kickOff < new Date()) {
    throw new No(['O jogo já começou.', 'The match has already started.', 'El partido ya ha empezado.'])
  }
  return seat
}

function ownSeat(member: Member, passId: number, eventId: number): SeatOfMatch {
  const seat = seatBeforeMatch(passId, eventId)
  if (seat.pass.owner !== member.memberNumber) {
    throw new No(['Este lugar não é teu.', 'This seat isn’t yours.', 'Este asiento no es tuyo.'])
  }
  return seat
}

/** The member's seat if nothing has become of it yet for this match. */
function freeSeat(member: Member, passId: number, eventId: number): SeatOfMatch {
  const seat = ownSeat(member, passId, eventId)
  const { pass, match, use } = seat
  if (isSold(pass.id, match)) {
    throw new No(['O teu lugar já foi vendido.', 'Your seat has already been sold.', 'Tu asiento ya se ha vendido.'])
  }
  if (use.isOnSale) {
    throw new No([
      'O teu lugar está à venda. Recupera-o primeiro.',
      'Your seat is on sale. Take it back first.',
      'Tu asiento está a la venta. Recupéralo primero.',
    ])
  }
  if (use.lentTo) {
    throw new No([
      'O teu lugar já está partilhado. Recupera-o primeiro.',
      'You’ve already shared your seat. Take it back first.',
      'Ya has compartido tu asiento. Recupéralo primero.',
    ])
  }
  if (pass.frozenUntil > new Date()) {
    const until = (locale: string) =>
      pass.frozenUntil.toLocaleString(locale, { dateStyle: 'short', timeStyle: 'short' })
    throw new No([
      `O teu lugar está bloqueado até ${until('pt-PT')}.`,
      `Your seat is blocked until ${until('en-GB')}.`,
      `Tu asiento está bloqueado hasta el ${until('es-ES')}.`,
    ])
  }
  return seat
}

function countRequest({ use }: SeatOfMatch): void {
  if (use.requests >= mostRequests) {
    throw new No(
      [
        `Já fizeste os ${mostRequests} pedidos permitidos para este jogo.`,
        `You’ve already made the ${mostRequests} requests allowed for this match.`,
        `Ya has hecho las ${mostRequests} solicitudes permitidas para este partido.`,
      ],
      limitReached,
    )
  }
  use.requests++
}

function lend(owner: Member, passId: number, eventId: number, receiver: Member | undefined, lentAs: string): void {
  const seat = freeSeat(owner, passId, eventId)
  const search = `receiver ${owner.id}`
  if (mustWait(search)) {
    throw new No([
      'Demasiadas tentativas. Tenta de novo daqui a 15 minutos.',
      'Too many attempts. Try again in 15 minutes.',
      'Demasiados intentos. Inténtalo de nuevo dentro de 15 minutos.',
    ])
  }
  if (!tried(search, receiver !== undefined)) {
    throw new No([
      'Não encontrámos ninguém com esse contacto no clube. Confirma-o ou usa outro.',
      'Nobody at the club has that number or address. Check it or use another one.',
      'No hemos encontrado a nadie con ese contacto en el club. Compruébalo o usa otro.',
    ])
  }
  if (receiver === owner) {
    throw new No([
      'Não podes partilhar o lugar contigo.',
      'You can’t share your seat with yourself.',
      'No puedes compartir el asiento contigo.',
    ])
  }
  countRequest(seat)
  Object.assign(seat.use, { lentTo: receiver, lentAs })
}

const giveBack = ({ use }: SeatOfMatch) => Object.assign(use, { lentTo: undefined, lentAs: '' })

answer(ApiV_VantixShare, ({ Authorization, vantixID, eventID, identifier }, caller) =>
  response(caller, () => {
    const named = identifier.trim().toLowerCase()
    const receiver = members.find(({ memberNumber, email }) => named && (named === memberNumber || named === email))
    lend(memberOf(Authorization), vantixID, eventID, receiver, identifier)
  }),
)

answer(ApiV_VantixShareByTlm, ({ Authorization, vantixID, eventID, phone }, caller) =>
  response(caller, () =>
    lend(memberOf(Authorization), Number(vantixID), Number(eventID), memberWithPhone(phone), phone),
  ),
)

answer(ApiV_VantixRecall, ({ Authorization, vantixID, eventID }, caller) =>
  response(caller, () => {
    const seat = ownSeat(memberOf(Authorization), vantixID, eventID)
    if (!seat.use.lentTo) {
      throw new No([
        'O teu lugar não está partilhado.',
        'You haven’t shared your seat.',
        'Tu asiento no está compartido.',
      ])
    }
    giveBack(seat)
  }),
)

answer(ApiV_VantixRelease, ({ Authorization, vantixId, eventId }, caller) =>
  response(caller, () => {
    const seat = seatBeforeMatch(vantixId, eventId)
    if (seat.use.lentTo !== memberOf(Authorization)) {
      throw new No([
        'Este lugar já não está emprestado a ti.',
        'This seat is no longer lent to you.',
        'Ya no tienes prestado este asiento.',
      ])
    }
    giveBack(seat)
  }),
)

answer(ApiV_AddSecondaryMarket, ({ Authorization, titleId, eventId }, caller) =>
  response(caller, () => {
    const seat = freeSeat(memberOf(Authorization), titleId, eventId)
    if (hasOverdueQuotas(seat.pass.owner)) {
      throw new No([
        'Regulariza as tuas quotas para poderes vender o lugar.',
        'Pay your membership fees to be able to sell your seat.',
        'Ponte al día con tus cuotas para poder vender el asiento.',
      ])
    }
    if (saleEnds(seat.match) < new Date()) {
      throw new No([
        'O prazo para vender o lugar já terminou.',
        'It’s too late to sell your seat for this match.',
        'El plazo para vender el asiento ya ha terminado.',
      ])
    }
    countRequest(seat)
    seat.use.isOnSale = true
  }),
)

answer(ApiV_CancelSecondaryMarket, ({ Authorization, titleId, eventId }, caller) =>
  response(caller, () => {
    const seat = ownSeat(memberOf(Authorization), titleId, eventId)
    if (!seat.use.isOnSale) {
      throw new No(['O teu lugar não está à venda.', 'Your seat isn’t on sale.', 'Tu asiento no está a la venta.'])
    }
    countRequest(seat)
    seat.use.isOnSale = false
  }),
)
