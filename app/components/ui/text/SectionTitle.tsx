import { lineHeightOf, materialTheme } from '../theme.ts'
import { type AppTextProps, AppText } from './AppText.tsx'

/** Above a part of a page. */
export const SectionTitle = ({ style, ...rest }: AppTextProps) => (
  <AppText bold size={20} color={materialTheme.COLORS.PRIMARY} role="heading" {...rest} style={[room, style]} />
)

/** A title that is not known yet keeps its place. */
const room = { minHeight: lineHeightOf(20) }
