import { materialTheme } from '../../components/ui/theme.ts'

export const idle = materialTheme.COLORS.ICON
export const chosen = materialTheme.COLORS.SECONDARY
