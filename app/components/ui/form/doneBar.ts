import { t } from '../../../i18n/t.ts'
import { materialTheme } from '../theme.ts'

/** Closes an iPhone's keyboard whose own keys do not: those of numbers, and of texts with many lines. */
export const doneBar = {
  text: t('screen:form:Done'),
  color: materialTheme.COLORS.PRIMARY,
  background: materialTheme.COLORS.WHITE,
}
