import { t } from '../../i18n/t.ts'

export const formTitle = t('screen:live:ScheduleNewLiveTitlePart1') + t('screen:live:ScheduleNewLiveTitlePart2')
/** As upright as the cards of shows. */
export const photoSize = { width: 126, height: 190 }
