import type { LiveModerator } from '../../domain/records/showData.ts'
import { t } from '../../i18n/t.ts'

/** The open room names people before it knows who they are. */
export const moderatorName = ({ label, key }: LiveModerator) => label || key || t('screen:live:Moderator')
