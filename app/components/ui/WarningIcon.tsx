import { Icon } from './Icon.tsx'
import { materialTheme } from './theme.ts'

/** Stands in the banner of whatever failed. Its family is loaded before the connection can be lost. */
export const WarningIcon = () => (
  <Icon family="Feather" name="alert-triangle" size={45} color={materialTheme.COLORS.ERROR} />
)
