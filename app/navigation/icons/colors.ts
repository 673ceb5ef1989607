import { materialTheme } from '../../components/theme.ts'

export const idle = materialTheme.COLORS.ICON
export const chosen = materialTheme.COLORS.SECONDARY
