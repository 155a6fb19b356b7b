/** The general assembly's books: when one can register and vote, who has done so, and how many votes each list has. */
import { lists } from '../../src/assembly/lists'
import type { Titles } from '../common/in_language'
import { freeMemberships, type Member, members } from '../common/members'
import { hasOverdueQuotas } from '../wallet/cards'

export type Period = 'before' | 'open' | 'over'

export const periods: { registration: Period; vote: Period } = { registration: 'open', vote: 'open' }

/** Member numbers. */
export const registered = new Set(['24605'])

/** Each list has its place from the start: the order of their first votes would tell whom the first members voted for. */
const emptyUrn = () => new Map(lists.map(({ number }) => [String(number), 0]))

/**
 * Who has voted, and the votes of each list. Nothing ties the two together, neither an order nor an hour, so nobody can
 * find out how somebody has voted.
 */
export const ballot = { voted: new Set<string>(), votes: emptyUrn() }

/** The votes that have ended, the latest first. */
export const results: (typeof ballot)['votes'][] = []

const day = 24 * 3_600_000
let endedOn = 0

/** For a day after its end, members can still find out whether their vote has arrived. */
export const showsVote = (): boolean =>
  periods.vote === 'open' || (periods.vote === 'over' && endedOn + day > Date.now())

const phonesNow = () =>
  new Map([
    ...[...freeMemberships].map(([memberNumber, { mobile }]) => [memberNumber, mobile] as const),
    ...members.map(({ memberNumber, mobile }) => [memberNumber, mobile] as const),
  ])

let phones = phonesNow()

/**
 * Where a member's codes go: to the number that the club had when the registration opened, until the vote has ended. Who
 * knows the password of an account can write another number into it, and would vote in the member's place.
 */
export const phoneOf = ({ memberNumber }: Member): string => phones.get(memberNumber) ?? ''

/** Opens and ends the registration and the vote. */
export function decide(next: typeof periods): void {
  const isReopened = periods.vote === 'open' || (periods.registration === 'over' && periods.vote === 'before')
  if (next.registration === 'open' && periods.registration !== 'open' && !isReopened) phones = phonesNow()
  if (next.vote === 'over' && periods.vote !== 'over') {
    results.unshift(ballot.votes)
    endedOn = Date.now()
  }
  // With one more ballot among those of a result that was shown, everybody would see whom it was for.
  if (next.vote !== 'over' && periods.vote === 'over') {
    ballot.voted.clear()
    ballot.votes = emptyUrn()
  }
  Object.assign(periods, next)
}

const year = 365.25 * day

/** One, and another one for every five years of membership, up to five. */
export const votesOf = ({ admittedOn }: Member): number =>
  Math.min(5, 1 + Math.floor((Date.now() - admittedOn.getTime()) / (5 * year)))

/** What is wrong with a period that isn't open. */
const notOpen = (period: Period, [portuguese, english, spanish]: Titles): Titles =>
  period === 'over'
    ? [`${portuguese} já terminou.`, `${english} is over.`, `${spanish} ya ha terminado.`]
    : [`${portuguese} ainda não abriu.`, `${english} hasn’t opened yet.`, `${spanish} aún no ha abierto.`]

const voteNotOpen = () => notOpen(periods.vote, ['A votação', 'The vote', 'La votación'])
const registrationNotOpen = () => notOpen(periods.registration, ['A inscrição', 'Registration', 'La inscripción'])

/** Why a member can take no part in the assembly, or no more; nothing if they can. */
export function objectionTo(member: Member): Titles | undefined {
  const { memberNumber } = member
  if (ballot.voted.has(memberNumber)) {
    return ['Já votaste nesta assembleia.', 'You’ve already voted in this assembly.', 'Ya has votado en esta asamblea.']
  }
  // Nothing is left to do for who has registered, so no code is sent either.
  if (registered.has(memberNumber) && periods.vote === 'over') return voteNotOpen()
  if (hasOverdueQuotas(memberNumber)) {
    return [
      'Tens quotas em atraso. Paga-as e volta a tentar.',
      'Your membership fees are overdue. Pay them and try again.',
      'Tienes cuotas pendientes. Págalas e inténtalo de nuevo.',
    ]
  }
  if (!registered.has(memberNumber) && periods.registration !== 'open') {
    return periods.registration === 'over'
      ? [
          'Não te inscreveste, e a inscrição já terminou.',
          'You haven’t registered, and registration is over.',
          'No te has inscrito, y la inscripción ya ha terminado.',
        ]
      : registrationNotOpen()
  }
  if (phoneOf(member)) return undefined
  return [
    'O clube não tinha o teu telemóvel quando a inscrição abriu. Fala com a secretaria.',
    'The club didn’t have your phone number when registration opened. Talk to the club’s office.',
    'El club no tenía tu móvil cuando se abrió la inscripción. Habla con la secretaría.',
  ]
}

/** What members do in the assembly. `objection` tells why one can't; it is asked right before `record`. */
export interface Deed {
  readonly objection: (member: Member) => Titles | undefined
  readonly record: (member: Member) => void
}

export const registration: Deed = {
  objection(member) {
    if (periods.registration !== 'open') {
      return registrationNotOpen()
    }
    if (registered.has(member.memberNumber)) {
      return [
        'Já te inscreveste na assembleia.',
        'You’ve already registered for the assembly.',
        'Ya te has inscrito en la asamblea.',
      ]
    }
    return objectionTo(member)
  },
  record: ({ memberNumber }) => registered.add(memberNumber),
}

export const voteFor = (list: string): Deed => ({
  objection(member) {
    if (periods.vote !== 'open') return voteNotOpen()
    if (!registered.has(member.memberNumber)) {
      return [
        'Só votam os sócios que se inscreveram.',
        'Only members who have registered can vote.',
        'Solo votan los socios que se han inscrito.',
      ]
    }
    if (!ballot.votes.has(list)) {
      return ['Essa lista não existe.', 'There is no such list.', 'Esa lista no existe.']
    }
    return objectionTo(member)
  },
  record(member) {
    ballot.voted.add(member.memberNumber)
    ballot.votes.set(list, (ballot.votes.get(list) ?? 0) + votesOf(member))
  },
})
