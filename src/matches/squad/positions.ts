import type { PLAYERRec } from '../../core_service/tables'
import { t } from '../../runtime/texts'
import type { Rank } from '../sports_records'

/** The parts of the team from the goal on, in the words that the names of its positions begin with. */
const parts = [
  () => t('PLANTEL-1-1', 'Guarda-Redes'),
  () => t('PLANTEL-1-2', 'Defesa'),
  () => t('PLANTEL-1-3', 'Médio'),
  () => t('PLANTEL-1-4', 'Avançado'),
]
const elsewhere = 99

/** The place of a position in the squad: from 1 for the goalkeepers to 4, and 99 for those who don't play. */
export function PositionOrder(PositionName: string): number {
  const name = PositionName.toLowerCase()
  const part = parts.findIndex(word => name.includes(word().toLowerCase()))
  return part < 0 ? elsewhere : part + 1
}

/** What one player is: the club names the position after the whole group. */
export const positionOf = ({ PositionOrder, PositionDescription }: PLAYERRec): string =>
  parts[PositionOrder - 1]?.() ?? PositionDescription

/** The name of a position and its place in the squad; an unknown one has no name. */
export function GetPosition(PositionExternalId: string, RankList: readonly Rank[]) {
  const PositionName = RankList.find(({ id }) => id === PositionExternalId)?.description ?? ''
  return { PositionName, Order: PositionOrder(PositionName) }
}
