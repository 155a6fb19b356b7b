/** The club's members, and which of them an authorization value stands for. */
import { Refusal } from './answers'

export interface Member {
  readonly id: string
  readonly memberNumber: string
  readonly email: string
  password: string
  readonly firstName: string
  readonly lastName: string
  readonly gender: 'F' | 'M'
  /** With its prefix, without "+". */
  readonly mobile: string
  readonly identityNumber: string
  readonly birthDate: Date
  readonly admittedOn: Date
}

/** Two members, so that a seat lent by one can be seen by the other. */
export const members: readonly Member[] = [
  {
    id: 'u-18442',
    memberNumber: '18442',
    email: 'ines@quelmar.example',
    password: 'Farol-1912',
    firstName: 'Inês',
    lastName: 'Barrocas',
    gender: 'F',
    mobile: '351900000018',
    identityNumber: '13579246',
    birthDate: new Date(1991, 2, 14),
    admittedOn: new Date(2004, 7, 30),
  },
  {
    id: 'u-20917',
    memberNumber: '20917',
    email: 'tomas@quelmar.example',
    password: 'Farol-1912',
    firstName: 'Tomás',
    lastName: 'Quintela',
    gender: 'M',
    mobile: '351900000027',
    identityNumber: '24681357',
    birthDate: new Date(1987, 10, 2),
    admittedOn: new Date(2011, 1, 5),
  },
]

interface Session {
  readonly member: Member
  readonly expiresOn: Date
}

/** The access tokens that are in force. */
export const sessions = new Map<string, Session>()

/** The member whose authorization value this is; anybody else is turned away. */
export function memberOf(authorization: string): Member {
  const [type, token = ''] = authorization.split(' ')
  const session = sessions.get(token)
  if (type !== 'Bearer' || !session || session.expiresOn < new Date()) throw new Refusal(401)
  return session.member
}
