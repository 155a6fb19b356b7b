import { t } from '../runtime/texts'
import { isOver, type Listed } from './match_state'

/** Why a match whose day has passed, or that the club has closed, has no score. */
export const noScoreText = ({ state }: Listed): string =>
  isOver(state) ? t('MATCH_CENTER-3-9', 'Adiado ou cancelado') : t('MATCH_CENTER-3-10', 'Resultado por confirmar')
