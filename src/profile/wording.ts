import { t } from '../runtime/texts'

export const officeOnly = () => t('PROFILE-2-1', 'Só a secretaria pode alterar.')
