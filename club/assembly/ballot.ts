/** The general assembly's books: when one can register and vote, who has done so, and how many votes each list has. */
import { lists } from '../../src/assembly/lists'
import type { Member } from '../common/members'
import { hasOverdueQuotas } from '../wallet/cards'

export type Period = 'before' | 'open' | 'over'

export const periods: { registration: Period; vote: Period } = { registration: 'open', vote: 'open' }

/** Member numbers. */
export const registered = new Set(['24605'])

/**
 * Who has voted, and the votes of each list. Nothing ties the two together, neither an order nor an hour, so nobody can
 * find out how somebody has voted.
 */
export const ballot = { voted: new Set<string>(), votes: new Map<string, number>() }

const year = 365.25 * 24 * 3_600_000

/** One, and another one for every five years of membership, up to five. */
export const votesOf = ({ admittedOn }: Member): number =>
  Math.min(5, 1 + Math.floor((Date.now() - admittedOn.getTime()) / (5 * year)))

/** What is wrong with a period that isn't open. */
const notOpen = (period: Period) => (period === 'over' ? 'já terminou' : 'ainda não abriu')

/** Why a member can take no part in the assembly; empty if they can. */
export function objectionTo({ memberNumber }: Member): string {
  if (hasOverdueQuotas(memberNumber)) return 'Tens quotas em atraso. Paga-as e volta a tentar.'
  if (registered.has(memberNumber) || periods.registration === 'open') return ''
  return `Não te inscreveste, e a inscrição ${notOpen(periods.registration)}.`
}

/** What members do in the assembly. `objection` tells why one can't; it is asked right before `record`. */
export interface Deed {
  readonly objection: (member: Member) => string
  readonly record: (member: Member) => void
}

export const registration: Deed = {
  objection(member) {
    if (periods.registration !== 'open') return `A inscrição ${notOpen(periods.registration)}.`
    if (registered.has(member.memberNumber)) return 'Já estás inscrito na assembleia.'
    return objectionTo(member)
  },
  record: ({ memberNumber }) => registered.add(memberNumber),
}

export const voteFor = (list: string): Deed => ({
  objection(member) {
    if (periods.vote !== 'open') return `A votação ${notOpen(periods.vote)}.`
    if (ballot.voted.has(member.memberNumber)) return 'Já votaste nesta assembleia.'
    if (!registered.has(member.memberNumber)) return 'Só votam os sócios que se inscreveram.'
    if (!lists.some(({ number }) => String(number) === list)) return 'Essa lista não existe.'
    return objectionTo(member)
  },
  record(member) {
    ballot.voted.add(member.memberNumber)
    ballot.votes.set(list, (ballot.votes.get(list) ?? 0) + votesOf(member))
  },
})
